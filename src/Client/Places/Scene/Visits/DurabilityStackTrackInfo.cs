namespace Murvel.Client.Places;

/// <summary>Where a tracked item came from; the numbers are reported.</summary>
public enum StackSourceType
{
    None,
    InInventory,
    FindInLocation,
    GetFromInbox,
}

/// <summary>What became of a tracked item; the numbers are reported.</summary>
public enum StackStatus
{
    None,
    InLocation,
    Broken,
    RemovedByPlayer,
    TookFromLocation,
}

/// <summary>One item's way through a visit. Durabilities run from 0 to 1.</summary>
public sealed record DurabilityStackTrackInfo(string StackId, StackSourceType StackSource, double StartDurability)
{
    public double EndDurability { get; set; } = StartDurability;

    public StackStatus StackStatus { get; set; } = StackStatus.InLocation;
}

/// <summary>A murvel of the pocket. Its health runs from 0 to 1.</summary>
public sealed record PetTrackInfo(string ProtoPetId, double StartHealthRatio)
{
    public double EndHealthRatio { get; set; } = StartHealthRatio;
}
