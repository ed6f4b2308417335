/*
 * Ties a character to a workbench through its ManualCraftActionApi, which keeps the workbench and
 * the visual-only mode between Tie and Release. In that mode the end of production doesn't finish
 * the action, so it has to be ended from outside.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <summary>A character works at a workbench for as long as it produces.</summary>
public sealed class ManualCraftAction(
    CharacterModel character, LocationModel location, WorkbenchBuildingModel workbench, World world, bool visualOnly)
    : BuildingAction<WorkbenchBuildingModel>("manual_craft", character, location, workbench, world)
{
    private ManualCraftActionApi Api => Character.ActionApi.ManualCraftActionApi;

    protected override void Tie() => Api.Activate(Building, visualOnly);
    protected override void Release() => Api.Finish();

    protected override bool Step(double dt)
    {
        Api.Step(dt, out var finished);
        return finished;
    }
}
