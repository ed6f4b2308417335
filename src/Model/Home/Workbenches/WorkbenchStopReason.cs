namespace Murvel.Model.Home;

/// <summary>Why a workbench doesn't produce.</summary>
public enum WorkbenchStopReason
{
    None,
    Broken,
    UnderConstruction,
    NoFreeSpace,
    NoRecipe,
    WaitingForCollect,
    NoElectricity,
}
