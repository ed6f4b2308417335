using System.Text.Json.Serialization;
using Murvel.Shared.Network;

namespace Murvel.Server.Core;

/// <summary>An uploaded save with what its upload said about it.</summary>
public sealed record StoredSave
{
    /// <summary>Bytes. A profile is at most 6 MiB of text, which shrinks to far less than half.</summary>
    public const int LargestArchive = 3 * 1024 * 1024;

    /// <summary>The progress that it belongs to; a reset starts another.</summary>
    public required string ProgressId { get; init; }

    /// <summary>Seconds of play.</summary>
    public required long Revision { get; init; }

    /// <summary>Seconds since the Unix epoch.</summary>
    public double Ts { get; init; }

    public int DataVersion { get; init; }

    public int BuildNumber { get; init; }

    public int SaveIndex { get; init; }

    public SaveFlags SaveFlags { get; init; }

    [JsonIgnore]
    public byte[] Archive { get; init; } = [];
}
