/*
 * Counts the character among the house's workers from Tie to Release. Step ignores the time and
 * returns false, so sleep doesn't finish by itself and has to be ended from outside.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <summary>A pet sleeps in its house until something wakes it.</summary>
public sealed class SleepAction(CharacterModel character, LocationModel location, MurvelHouseBuildingModel house, World world)
    : BuildingAction<MurvelHouseBuildingModel>("sleep", character, location, house, world)
{
    protected override void Tie() => Building.AddWorker(Character);
    protected override void Release() => Building.RemoveWorker(Character);
    protected override bool Step(double dt) => false;
}
