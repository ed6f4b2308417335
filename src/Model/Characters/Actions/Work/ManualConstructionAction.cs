/*
 * Ties a character to a building site through its ManualConstructionActionApi: Tie sets the
 * building, each Step passes the time on and reports whether the work is finished, and Release
 * clears the building, which takes the worker off.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <summary>A character works at a building site until the building stands.</summary>
public sealed class ManualConstructionAction(CharacterModel character, LocationModel location, BuildingModel building, World world)
    : BuildingAction<BuildingModel>("manual_construction", character, location, building, world)
{
    private ManualConstructionActionApi Api => Character.ActionApi.ManualConstructionActionApi;

    protected override void Tie() => Api.Activate(Building, Location);
    protected override void Release() => Api.Finish();

    protected override bool Step(double dt)
    {
        Api.Step(dt, out var finished);
        return finished;
    }
}
