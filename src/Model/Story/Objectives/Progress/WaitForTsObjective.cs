/*
 * Defines a quest objective that is met when the clock reaches a moment computed from a referenced
 * amount. The counter derives the remaining seconds from that amount and the world clock at each
 * reading, so nothing is stored that could go stale, and world updates drive the recounts.
 */
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Wait for a moment that an amount gives.</summary>
[TypeKey<Objective>("wait_for_ts")]
public sealed class WaitForTsObjective(RawNode node, References references) : Objective(node, references)
{
    /// <summary>Seconds since the Unix epoch; evaluated anew each time.</summary>
    public IAmount Timestamp { get; } = references.Amounts[node.GetString("amount_id")].Amount;

    public override ObjectiveUse Use => ObjectiveUse.Quest;

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(WaitForTsObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        private const int SecondsPerMinute = 60;
        private const int SecondsPerHour = 3600;

        public override bool IsTimer => true;

        /// <summary>
        /// The clamp turns a moment already past into 0, which is the value that IsMet tests for.
        /// </summary>
        public override int RemainingTime => Math.Max(0, (objective.Timestamp.Generate(Player, World) - World.TsNow.Now).ToIntOrMin());

        public override bool IsMet => RemainingTime == 0;

        public override void Subscribe(WorldEventBus bus) => bus.OnUpdate += OnUpdate;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnUpdate -= OnUpdate;

        /// <summary>The countdown shows seconds only in its last hour.</summary>
        private void OnUpdate()
        {
            // One reading serves both tests. 7380 seconds left is a whole minute and recounts,
            // 7381 does not, and below 3600 each update does, so reaching 0 is noticed.
            if (RemainingTime is var seconds && (seconds < SecondsPerHour || seconds % SecondsPerMinute == 0))
                Recount();
        }
    }
}
