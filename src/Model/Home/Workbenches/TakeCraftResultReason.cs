namespace Murvel.Model.Home;

/// <summary>How taking a workbench's results went.</summary>
public enum TakeCraftResultReason
{
    Ok,
    NoFreeSpace,
    NothingToTake,
}
