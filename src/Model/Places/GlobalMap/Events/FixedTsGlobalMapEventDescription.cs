/*
 * Gives an event the seconds left until a set end, and none outside its dates.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Runs between two dates.</summary>
[TypeKey<GlobalMapEventDescription>("fixed_ts")]
public sealed class FixedTsGlobalMapEventDescription(string id, RawNode node, References references)
    : GlobalMapEventDescription(id, node, references)
{
    private readonly IAmount _startTs = node.GetRule<IAmount>("start_ts", references);
    private readonly IAmount _endTs = node.GetRule<IAmount>("end_ts", references);

    /// <summary>
    /// A pause would carry the end past its date.
    /// </summary>
    public override bool IsPausable => false;

    public override bool ShouldRecalculateTimer => true;

    public override double CalculateEventTime(GlobalMapLocationDescription location, World world)
    {
        var now = world.TsNow.Now;
        // With a start of 100 and an end of 160, this gives 0 at 90, 60 at 100, 10 at 150 and 0
        // from 160 on.
        return _startTs.Generate(world.Player, world) > now ? 0 : Math.Max(0, _endTs.Generate(world.Player, world) - now);
    }
}
