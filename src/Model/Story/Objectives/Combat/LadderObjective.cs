/*
 * Turns the player's division on one ladder into progress. CatchUp reads the division from the
 * ladder model, which covers promotions made before the counter listened, and the promotion event
 * carries on from there. Both go through ToProgress, so tasks and quests keep their different
 * counts.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Climb a ladder. A task counts the division, a quest the promotions, which are one fewer.</summary>
[TypeKey<Objective>("ladder")]
public sealed class LadderObjective(RawNode node, References references) : Objective(node, references)
{
    public string LadderViewId { get; } = node.GetId<LadderViewDescription>("ladder_view_id");

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(LadderObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnLadderPromotion += OnLadderPromotion;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnLadderPromotion -= OnLadderPromotion;

        /// <summary>
        /// A ladder that is not found counts as division 0.
        /// </summary>
        public override void CatchUp() => RaiseTo(ToProgress(World.Ladders.GetLadderModelByViewId(objective.LadderViewId)?.Division ?? 0));

        /// <summary>
        /// Division 3 is 3 for a task but 2 for a quest, as the first division takes no promotion.
        /// </summary>
        private int ToProgress(int division) => IsTask ? division : division - 1;

        private void OnLadderPromotion(string ladderViewId, int division)
        {
            // Progress only moves up here: a task at 5 ignores a promotion to division 3 on the
            // same ladder.
            if (ladderViewId == objective.LadderViewId && ToProgress(division) > Progress)
                SetProgressAmount(ToProgress(division));
        }
    }
}
