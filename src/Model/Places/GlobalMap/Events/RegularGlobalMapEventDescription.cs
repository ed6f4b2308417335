/*
 * Ties an event to the player's energy in three steps that read the same movement state. Check
 * compares the energy left with a ceiling, GetPossibleLocations keeps the places in a band of
 * running distance, and CalculateEventTime draws a time that fits the chosen place. The easy
 * requirement is asked afresh in each step and switches the ceiling, the band and the time
 * formula.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Appears when the player's energy is low, a little further away than that energy would carry a run.</summary>
[TypeKey<GlobalMapEventDescription>("regular")]
public sealed class RegularGlobalMapEventDescription(string id, RawNode node, References references)
    : GlobalMapEventDescription(id, node, references)
{
    private readonly int _energyEps = node.GetInt("event_energy_eps");
    private readonly int _minTime = node.GetInt("event_min_time");
    private readonly (float Min, float Max) _easyRange = ReadRange(node, "event_easy_range");
    private readonly float _maxEnergyPercent = node.GetFloat("max_energy_percent");
    private readonly float _easyMaxEnergyPercent = node.GetFloat("easy_max_energy_percent");

    /// <summary>While this holds, the event appears within reach instead.</summary>
    private readonly IRequirement _easyRequirement = node.GetRule<IRequirement>("easy_requirement", references);

    /// <summary>
    /// The cast keeps the fraction: as integers, 30 of 100 would divide to 0 and pass under any
    /// ceiling from 0 up.
    /// </summary>
    public override bool Check(World world) =>
        base.Check(world) && CheckEnergyProportion((float)world.GlobalMapMovement.Energy / world.GlobalMapMovement.EnergyMax, world);

    public bool CheckEnergyProportion(float proportion, World world) =>
        proportion <= (IsEasy(world) ? _easyMaxEnergyPercent : _maxEnergyPercent);

    public override IEnumerable<GlobalMapLocationDescription> GetPossibleLocations(World world)
    {
        var movement = world.GlobalMapMovement;
        // The bounds are in energy and become distances below. With energy 10, margin 5, maximum
        // 100, speed 2 and 3 seconds per energy, the band runs from 90 to 600. If energy plus
        // margin exceeds the maximum, no place fits.
        var (least, most) = IsEasy(world) ? (0, movement.Energy) : (movement.Energy + _energyEps, movement.EnergyMax);
        var perEnergy = movement.SpeedCalculator.GetRunSpeed() * movement.GlobalMapDescription.SecondsPerEnergy;
        return Locations.Where(location => DistanceTo(location, movement) is var distance
            && least * perEnergy <= distance && distance <= most * perEnergy);
    }

    public override double CalculateEventTime(GlobalMapLocationDescription location, World world)
    {
        var movement = world.GlobalMapMovement;
        var distance = DistanceTo(location, movement);
        var (walkSpeed, secondsPerEnergy) = (movement.GlobalMapDescription.MinSpeed, movement.GlobalMapDescription.SecondsPerEnergy);
        if (IsEasy(world))
            return distance * world.Randoms.EngineRange(_easyRange.Min, _easyRange.Max) / walkSpeed;

        // Long enough to run there, too short to walk the rest of the way or to wait for the energy.
        var runSpeed = movement.SpeedCalculator.GetRunSpeed();
        var needed = MathF.Floor(distance / (runSpeed * secondsPerEnergy));
        // Time to run on the energy plus the margin, then walk what the energy can't cover.
        // Distance 180 with the numbers above needs 30, so at walking speed 1 this gives 3 * (15 +
        // 2 * 20 / 1) = 165, against 90 for running and 180 for walking.
        var runThenWalk = secondsPerEnergy * (movement.Energy + _energyEps + runSpeed * (needed - movement.Energy) / walkSpeed);
        var longest = Math.Min(world.Player.Energy.TsAtAmount(needed) - world.TsNow.Now, Math.Min(runThenWalk, distance / walkSpeed));
        var shortest = Math.Max(distance / runSpeed, _minTime);
        // 0 means that no time meets both limits, for instance when the energy refills before the
        // run could end.
        return longest < shortest ? 0 : world.Randoms.EngineRange(shortest, (float)longest);
    }

    private static float DistanceTo(GlobalMapLocationDescription location, GlobalMapMovement movement) =>
        movement.DistanceCalculator.GetDistance(movement.GlobalMapLocationDescription, location);

    private bool IsEasy(World world) => _easyRequirement.Check(world.Player, world);
}
