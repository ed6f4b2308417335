namespace Murvel.Model.Home;

/// <summary>Whether a workbench needs power, and gets it.</summary>
public enum WorkbenchConnectionStatus
{
    Idle,
    Powered,
    Unpowered,
}

/// <summary>A workbench as a generator's window lists it.</summary>
public readonly record struct WorkbenchInZoneInfo(BuildingDescription Building, int PowerConsumption, WorkbenchConnectionStatus Status);
