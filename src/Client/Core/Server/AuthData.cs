namespace Murvel.Client.Core;

/// <summary>The account under which the server keeps the progress, and its key.</summary>
public sealed record AuthData(string Uid, string Auth);
