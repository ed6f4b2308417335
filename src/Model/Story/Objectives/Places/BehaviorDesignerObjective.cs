/*
 * Completes a quest subject on request: the bus event carries a quest id and a subject id, and the
 * counter whose owner has both calls SetComplete instead of adding progress.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Completed by a behaviour tree that names the quest and the subject.</summary>
[TypeKey<Objective>("behavior_designer")]
public sealed class BehaviorDesignerObjective(RawNode node, References references) : Objective(node, references)
{
    public override ObjectiveUse Use => ObjectiveUse.Quest;

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(BehaviorDesignerObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnBehaviorCompleteSubjectRequested += OnRequested;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnBehaviorCompleteSubjectRequested -= OnRequested;

        private void OnRequested(string questId, string questSubjectId)
        {
            // Each subscribed counter hears the request, so both ids are needed to pick one
            // subject. An owner that isn't a quest subject doesn't react.
            if (Owner is QuestSubjectModel subject && subject.Quest.Id == questId && subject.Description.Id == questSubjectId)
                SetComplete();
        }
    }
}
