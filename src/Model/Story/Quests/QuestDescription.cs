using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Story;

/// <summary>A quest: its texts, its subjects, what it takes to get it and what it gives.</summary>
public sealed class QuestDescription(string id, RawNode node, References references) : TypedDescription(id, node)
{
    public Version Version { get; } = new(node.GetString("version"));

    public string Icon { get; } = node.GetAddress("icon");

    public string ActiveIcon { get; } = node.GetAddress(node.ContainsKey("active_icon") ? "active_icon" : "icon");

    public string Description { get; } = node.GetTerm("description");

    public string CompleteDescription { get; } = node.GetTerm("complete_description");

    public string Header { get; } = node.GetTerm("header");

    public string Hint { get; } = node.GetTerm("hint");

    public BehaviourDescription? Behaviour { get; } = references.Behaviours.GetByKeyIfContains(node, "behaviour_id");

    public BehaviourDescription? GlobalMapBehaviour { get; } = references.Behaviours.GetByKeyIfContains(node, "global_map_behaviour_id");

    public string ChapterId { get; } = node.GetId<QuestChapterDescription>("chapter_id");

    public string ChapterDescriptionOverride { get; } = node.GetTerm("chapter_description_override");

    /// <summary>Started when this quest's rewards are collected, each if its <see cref="Requirement"/> holds then.</summary>
    public IReadOnlyList<string> NextQuestIds { get; } = node.GetIds<QuestDescription>("next_quest_ids");

    public QuestCategory Category { get; } = node.GetEnum<QuestCategory>("category");

    /// <summary>The quest can be completed for this price.</summary>
    public CoinDefinitionDescription? AutoCompletePrice { get; } =
        references.CoinDefinitions.GetByKeyIfContains(node, "auto_complete_price");

    /// <summary>Seconds from activation to expiry; below 1 for never.</summary>
    public int ActivePeriod { get; } = node.GetInt("active_period");

    /// <summary>Seconds.</summary>
    public int ListedPeriod { get; } = node.GetInt("listed_period");

    public bool AwardWhenCompleted { get; } = node.GetBool("award_when_completed");

    public bool TrackOnStart { get; } = node.GetBool("track_on_start");

    public bool TrackingEnabled { get; } = node.GetBool("tracking_enabled");

    /// <summary>The quest fails when the player leaves its comeback location.</summary>
    public bool FailIfLocationChange { get; } = node.GetBool("fail_if_location_change");

    /// <summary>The quest expires when the location that it is locked to disappears.</summary>
    public bool FailIfLocationRemoved { get; } = node.GetBool("fail_if_location_removed");

    public bool ResetLocationWhenCanceled { get; } = node.GetBool("reset_location_when_canceled");

    /// <summary>A board binds the quest to the location that the board stands in.</summary>
    public bool IsLocationLocked { get; } = node.GetBool("is_location_locked");

    /// <summary>Item rewards are drawn once and saved with the quest.</summary>
    public bool StoreRewards { get; } = node.GetBool("store_rewards");

    public float PoolWeight { get; } = node.GetFloat("pool_weight", 1);

    /// <summary>From 1; selects the quest's weight on a board.</summary>
    public int Tier { get; } = node.GetInt("tier");

    public IRequirement? TakeRequirement { get; } = references.Requirements.GetByKeyIfContains(node, "take_requirement_id")?.Requirement;

    public string TakeRequiredQuestId { get; } = node.GetId<QuestDescription>("take_required_quest_id");

    public int TakeRequiredLevel { get; } = node.GetInt("take_required_level");

    public string TakeRequiredResource { get; } = node.GetId<ResourceDescription>("take_required_resource");

    public string TakeRequirementFailMessage { get; } = node.GetTerm("take_requirement_fail_message");

    public string AfterTakenTalkToAvatarViewId { get; } = node.GetId<AvatarViewDescription>("after_taken_talk_to_avatar_view_id");

    /// <summary>This and the "required" keys decide whether a board offers the quest; the "take" keys, whether it can be taken.</summary>
    public IRequirement? Requirement { get; } = references.Requirements.GetByKeyIfContains(node, "requirement_id")?.Requirement;

    public string RequiredQuestId { get; } = node.GetId<QuestDescription>("required_quest_id");

    public int RequiredLevel { get; } = node.GetInt("required_level");

    public string RequiredResource { get; } = node.GetId<ResourceDescription>("required_resource");

    public string RequiredCurrentGlobalMapLocationId { get; } =
        node.GetId<GlobalMapLocationDescription>("required_current_global_map_location_id");

    public IReward? StartReward { get; } = references.Rewards.GetByKeyIfContains(node, "start_reward_id")?.Reward;

    /// <summary>A quest gives one of these, drawn when it is created.</summary>
    public IReadOnlyList<StackCollectionDescription> StartStackRewards { get; } =
        references.StackCollections.GetAll(node, "start_stack_collections");

    public int StartRewardExp { get; } = node.GetInt("start_reward_exp");

    public string StartRewardResource { get; } = node.GetId<ResourceDescription>("start_reward_resource");

    public string StartRewardHint { get; } = node.GetTerm("start_reward_hint");

    public IReward? FinishReward { get; } = references.Rewards.GetByKeyIfContains(node, "finish_reward_id")?.Reward;

    /// <inheritdoc cref="StartStackRewards"/>
    public IReadOnlyList<StackCollectionDescription> FinishStackRewards { get; } =
        references.StackCollections.GetAll(node, "finish_stack_collections");

    /// <summary>Given as well once the extra reward is unlocked.</summary>
    public StackCollectionDescription? ExtraFinishStackReward { get; } =
        references.StackCollections.GetByKeyIfContains(node, "extra_finish_stack_collection");

    public int FinishRewardExp { get; } = node.GetInt("finish_reward_exp");

    public string FinishRewardResource { get; } = node.GetId<ResourceDescription>("finish_reward_resource");

    /// <summary>Who the quest is handed in to.</summary>
    public string FinishAvatarViewId { get; } = node.GetId<AvatarViewDescription>("finish_avatar_view_id");

    /// <summary>Saves know a subject only by its index here.</summary>
    public IReadOnlyList<QuestSubjectDescription> Subjects { get; } = references.QuestSubjectDescriptions.GetAll(node, "subjects");

    public string ComebackToGiverStr { get; } = node.GetTerm("comeback_to_giver_string");

    public string ComebackLocationId { get; } = node.GetId<GlobalMapLocationDescription>("comeback_location_id");

    /// <summary>The items of <see cref="Rewards"/> go into the backpack, not the inbox.</summary>
    public bool RewardToPlayerInventory { get; } = node.GetBool("reward_to_player_inventory");

    public bool IgnoreRewardDialog { get; } = node.GetBool("ignore_reward_dialog");

    public QuestRewardsDescription? Rewards { get; private set; }

    public int GetExpReward(bool isMaxLevel, bool isStart) => isMaxLevel ? 0 : isStart ? StartRewardExp : FinishRewardExp;

    public int GetMaxDifficulty() => Subjects.Aggregate(0, (max, subject) => Math.Max(max, subject.Difficulty));

    public bool NotifyWhenStarted() => Category is QuestCategory.Side or QuestCategory.Main or QuestCategory.Daily;

    /// <summary>The marker above the character who gives the quest (an exclamation) or takes it in (a question).</summary>
    public string GetMarkerId(bool isQuestion, bool isTracking) => (Category, isQuestion) switch
    {
        (QuestCategory.Daily, true) => CharacterMarkerView.DailyQuestQuestionMarkerId,
        (QuestCategory.Daily, false) => CharacterMarkerView.DailyQuestExclamationMarkerId,
        (_, true) when isTracking => CharacterMarkerView.CommonQuestQuestionTrackingMarkerId,
        (_, true) => CharacterMarkerView.CommonQuestQuestionMarkerId,
        _ => CharacterMarkerView.CommonQuestExclamationMarkerId,
    };

    /// <summary>Also tells the map events at the subjects' locations that this quest leads to them.</summary>
    internal void CacheDependencies(References references, ILookup<string, QuestSubjectGlobalMapEventDescription> locationToEvents)
    {
        foreach (var mapEvent in Subjects.SelectMany(subject => subject.LocationIds).SelectMany(id => locationToEvents[id]).Distinct())
            mapEvent.QuestIds.Add(Id);
        Rewards = references.QuestRewards.GetValueOrDefault(Id);
    }
}
