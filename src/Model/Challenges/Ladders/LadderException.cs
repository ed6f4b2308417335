namespace Murvel.Model.Challenges;

/// <summary>What the server says of a ladder can't be used.</summary>
public sealed class LadderException(string? message = null, Exception? inner = null) : Exception(message, inner);
