namespace Murvel.Client.Core;

/// <summary>What the server says of the save that it holds.</summary>
public sealed record ServerSaveMeta(string ProgressId, long Revision)
{
    /// <summary>It holds none.</summary>
    public bool NoData { get; private init; }

    public static ServerSaveMeta None { get; } = new(string.Empty, 0) { NoData = true };
}
