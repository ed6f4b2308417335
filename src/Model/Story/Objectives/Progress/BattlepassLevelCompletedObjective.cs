/*
 * Adds one step of progress to a battle-pass task for each level event of a matching pass.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Gain levels in a pass; several at one go count once.</summary>
[TypeKey<Objective>("bp_level_completed")]
public sealed class BattlepassLevelCompletedObjective(RawNode node, References references) : BattlepassObjective(node, references)
{
    public override ObjectiveUse Use => ObjectiveUse.Task;

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(BattlepassLevelCompletedObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnBattlepassLevelCompleted += OnBattlepassLevelCompleted;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnBattlepassLevelCompleted -= OnBattlepassLevelCompleted;

        private void OnBattlepassLevelCompleted(BattlepassModel battlepass)
        {
            // Each event adds 1 whatever level was reached, so a jump from level 2 to 5 reported
            // by one event adds 1, not 3. An empty id list lets each pass through.
            if (objective.Matches(battlepass))
                AddProgressAmount(1);
        }
    }
}
