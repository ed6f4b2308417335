/*
 * Defines a quest objective that is met once the reward of each listed quest has been collected.
 * The counter holds no tally of its own: IsMet asks the quest system again at each reading, and
 * the reward event only prompts the recount.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Have collected the rewards of all of some quests.</summary>
[TypeKey<Objective>("sub_quest")]
public sealed class SubQuestObjective(RawNode node, References references) : Objective(node, references)
{
    public IReadOnlyList<string> SubQuestIds { get; } = node.GetIds<QuestDescription>("quest_ids");

    public override ObjectiveUse Use => ObjectiveUse.Quest;

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(SubQuestObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override bool IsMet => objective.SubQuestIds.All(World.QuestSystem.IsRewardCollected);

        public override void Subscribe(WorldEventBus bus) => World.QuestSystem.OnQuestRewardCollected += OnQuestRewardCollected;

        public override void Unsubscribe(WorldEventBus bus) => World.QuestSystem.OnQuestRewardCollected -= OnQuestRewardCollected;

        private void OnQuestRewardCollected(Quest quest)
        {
            // Other quests are skipped because IsMet reads only the listed ones, so their rewards
            // cannot change its answer.
            if (objective.SubQuestIds.Contains(quest.Id))
                Recount();
        }
    }
}
