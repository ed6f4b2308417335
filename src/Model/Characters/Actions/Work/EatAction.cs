/*
 * Lets a pet eat by passing the tie, the steps and the release on to the character's EatActionApi,
 * which keeps the eating state; BuildingAction decides when each is called.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <summary>A pet eats at a feeder.</summary>
public sealed class EatAction(CharacterModel character, LocationModel location, FeederBuildingModel feeder, World world)
    : BuildingAction<FeederBuildingModel>("eat", character, location, feeder, world)
{
    private EatActionApi Api => Character.ActionApi.EatActionApi;

    protected override void Tie() => Api.Activate(Building);
    protected override void Release() => Api.Finish();

    protected override bool Step(double dt)
    {
        Api.Step(dt, out var finished);
        return finished;
    }
}
