namespace Murvel.Model.Workbenches;

/// <summary>How taking a workbench's results went.</summary>
public enum TakeCraftResultReason
{
    Ok,
    NoFreeSpace,
    NothingToTake,
}
