/*
 * Holds if a regular workbench has at least one stack to take; other buildings, other workbenches
 * and an empty variable don't.
 */
using Murvel.Model.Home;

namespace Murvel.Client.Characters;

/// <summary>Something finished waits at the workbench.</summary>
public sealed class BrkIsWorkbenchHasOutput : BrkConditional
{
    public SharedBrkBuildingVariable building = new();

    protected override bool Holds() =>
        building.Unwrap is WorkbenchBuildingModel { Workbench: RegularWorkbench workbench }
            && workbench.GetAvailableToTakeStacks().Length > 0;
}
