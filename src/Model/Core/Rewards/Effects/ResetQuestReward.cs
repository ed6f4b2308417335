using Murvel.Model.Story;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Puts a quest back to where it began; an active one is canceled first.</summary>
[TypeKey<IReward>("reset_quest")]
public sealed class ResetQuestReward(RawNode node) : ActionReward(node)
{
    private readonly string _questId = node.GetId<QuestDescription>("quest_id");

    protected override void Apply(IEntity entity, World world)
    {
        var quest = world.QuestSystem.GetQuest(_questId);
        if (quest is { IsActive: true })
            quest.Cancel(expire: false);
        quest?.Reset();
    }
}
