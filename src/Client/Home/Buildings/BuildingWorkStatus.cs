namespace Murvel.Client.Home;

/// <summary>What the minimap tells of the work at a building.</summary>
public enum BuildingWorkStatus
{
    /// <summary>Also when there is nothing to do.</summary>
    Working,
    NoWorkers,
    NoElectricity,

    /// <summary>A site waits for the player's last touch.</summary>
    Done,
}
