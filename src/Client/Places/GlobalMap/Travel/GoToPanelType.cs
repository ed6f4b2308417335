namespace Murvel.Client.Places;

/// <summary>What the travel window says of a place. Of those that are true, the first one is shown.</summary>
public enum GoToPanelType
{
    Unknown,
    Required,
    LocationRequired,
    WalkInfo,
    Moving,
    ClanPermission,
    ClanPvPUnavailable,
    Enter,
    Available,
    WalkTo,
}
