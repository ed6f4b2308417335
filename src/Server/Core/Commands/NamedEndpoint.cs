namespace Murvel.Server.Core;

/// <summary>An endpoint beside the commands that all servers of the game share.</summary>
public sealed record NamedEndpoint(string Name, IEndpoint Endpoint);
