namespace Murvel.Samples;

/// <summary>How far a sample's player has come.</summary>
internal sealed record SampleProgress
{
    /// <summary>Since the first launch.</summary>
    public required double Days { get; init; }

    public required double PlayingHours { get; init; }

    public required int Level { get; init; }

    /// <summary>Tier of what the player owns, from 1 to 4.</summary>
    public required int Tier { get; init; }

    /// <summary>Generated locations besides the home.</summary>
    public required int Locations { get; init; }

    public required int Pets { get; init; }

    public required int Quests { get; init; }

    public int Ladders { get; init; }

    public bool HasClan { get; init; }
}
