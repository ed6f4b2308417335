using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>What holds for the whole settler diary: what starts it, how long it runs and what it gives at the end.</summary>
public sealed class SettlerDiaryCommonDescription(RawNode node, References references)
{
    public string Version { get; } = node.GetString("version");

    /// <summary>Seconds from the moment that the diary is shown.</summary>
    public int TimeToComplete { get; } = node.GetInt("time_to_complete");

    public SettlerDiaryReward FinalReward { get; } = new(node, "final_stack_collection_reward", "final_donut_reward", references);

    public SettlerDiaryReward FinalRewardPremium { get; } =
        new(node, "final_stack_collection_reward_premium", "final_donut_reward_premium", references);

    /// <summary>Given when the premium line is unlocked.</summary>
    public IReward? InitialRewardPremium { get; } = references.Rewards.GetOptional(node, "initial_reward_premium")?.Reward;

    /// <summary>Collecting this quest's rewards starts the diary's quests.</summary>
    public string StartTriggerQuestId { get; } = node.GetId<QuestDescription>("start_trigger_quest_id");

    /// <summary>Collecting this quest's rewards shows the diary and starts its timer.</summary>
    public string ShowTriggerQuestId { get; } = node.GetId<QuestDescription>("show_trigger_quest_id");

    public string SelectionDialogHeader { get; } = node.GetTerm("selection_dialog_header");

    public string SelectionDialogBackground { get; } = node.GetAddress("selection_dialog_background");

    public string SelectionDialogIcon { get; } = node.GetAddress("selection_dialog_icon");

    public string BuyPremiumPackId { get; } = node.GetString("buy_premium_pack_id");

    public IReadOnlyList<IReward> BuyPremiumDialogStackRewards { get; } =
        references.StackCollections.GetAll(node, "buy_premium_dialog_stack_rewards")
            .ConvertAll(stacks => new StackCollectionReward(stacks));
}
