/*
 * Defines a task objective that is met once each listed quest is complete. The description reads
 * the quest ids from its node, and the counter asks the quest system afresh in IsMet, with the
 * completion event serving only as the signal to recount.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Have all of some quests complete.</summary>
[TypeKey<Objective>("quest_complete")]
public sealed class QuestCompleteObjective(RawNode node, References references) : Objective(node, references)
{
    public IReadOnlyList<string> QuestIds { get; } = node.GetIds<QuestDescription>("quest_ids");

    public override ObjectiveUse Use => ObjectiveUse.Task;

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    protected override void CollectArguments(ObjectiveArguments arguments)
    {
        // Only the first quest lends its name to the text; with no ids the term is not added.
        if (QuestIds is [var id, ..])
            arguments.AddTerm("quest_name", arguments.References.QuestDescriptions[id].Header);
    }

    private sealed class Counter(QuestCompleteObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        /// <summary>
        /// All holds for an empty list, so an objective without ids is met at once.
        /// </summary>
        public override bool IsMet => objective.QuestIds.All(World.QuestSystem.IsComplete);

        public override void Subscribe(WorldEventBus bus) => World.QuestSystem.OnQuestCompleted += OnQuestCompleted;

        public override void Unsubscribe(WorldEventBus bus) => World.QuestSystem.OnQuestCompleted -= OnQuestCompleted;

        private void OnQuestCompleted(Quest quest) => Recount();
    }
}
