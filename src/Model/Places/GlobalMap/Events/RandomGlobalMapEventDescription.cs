/*
 * Rolls for its appearance: Check compares a fresh draw with the configured probability, and
 * CalculateEventTime draws a duration between the two ends of time_range.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Appears by chance, for a random time.</summary>
[TypeKey<GlobalMapEventDescription>("random")]
public sealed class RandomGlobalMapEventDescription(string id, RawNode node, References references)
    : GlobalMapEventDescription(id, node, references)
{
    private readonly float _probability = node.GetFloat("probability");
    private readonly (float Min, float Max) _timeRange = ReadRange(node, "time_range");

    /// <summary>
    /// The draw happens only after base.Check passes, and again on each call, so two calls in a row
    /// can disagree.
    /// </summary>
    public override bool Check(World world) => base.Check(world) && world.Randoms.EngineValue() <= _probability;

    public override double CalculateEventTime(GlobalMapLocationDescription location, World world) =>
        world.Randoms.EngineRange(_timeRange.Min, _timeRange.Max);
}
