/*
 * Decides which quest a slot offers next. PopulateQuest counts the occupied places, GetValidQuests
 * filters the slot's quests in their listed order, and one is taken by weight or by order and
 * handed to AddQuestOnBoard. The filters answer with a reason as text, or null for a pass. A false
 * result makes the board drop the slot from its current round of filling.
 */
using Murvel.Shared.Data;

namespace Murvel.Model.Story;

public sealed partial class QuestPoolSlotModel
{
    /// <summary>A quest is shown this many levels before it can be taken.</summary>
    private const int MaxLevelDifference = 5;

    /// <summary>Whether the slot could offer anything if it were empty.</summary>
    public bool HasQuestsAfterNextUpdate() => GetValidQuests(occupied: 0).Count > 0;

    /// <summary>Offers one more quest, if there is room and a quest to offer.</summary>
    public bool PopulateQuest(bool isVipLocked)
    {
        Log("Populate started with max quests 1");
        bool isAdded = TryPopulateQuest(isVipLocked);
        Log("Populate finished");
        return isAdded;
    }

    private bool TryPopulateQuest(bool isVipLocked)
    {
        // Ordinary and VIP quests are counted together here, because they share the slot's
        // MaxQuests.
        var selected = SelectQuestsToAddOnBoard(GetOccupiedQuestsCount(normalQuests: true, vipQuests: true));
        if (selected.Count == 0)
            return false;

        Log("Selected valid quests: " + string.Join(", ", selected.Select(quest => quest.Id)));
        // Just the first pick is listed. The board calls again for the next one, after weighing
        // its slots and checking its own limit anew.
        AddQuestOnBoard(selected[0].Id, new QuestData { IsVipLocked = isVipLocked }, init: true);
        NotifyChanged();
        return true;
    }

    /// <summary>As many as the slot has room for, in the order in which they are to be offered.</summary>
    private List<QuestDescription> SelectQuestsToAddOnBoard(int occupied)
    {
        var valid = GetValidQuests(occupied);
        // Chosen once from the full list, so the choice between main and fallback weights holds
        // while quests are removed from it below.
        var getWeight = GetWeights(valid);
        List<QuestDescription> selected = [];
        // With MaxQuests 3 and 1 occupied, this runs at most twice. It ends sooner when the
        // candidates run out or when Draw returns null because the remaining weights are 0.
        // Weights don't matter without RandomOrder: the first valid quest wins, even at weight 0.
        while (occupied + selected.Count < Description.MaxQuests
            && (Description.RandomOrder ? _pool.Draw(valid, getWeight) : valid.FirstOrDefault()) is { } next)
        {
            selected.Add(next);
            valid.Remove(next);
        }

        return selected;
    }

    /// <param name="occupied">How many quests the slot holds already; none is valid when it is full.</param>
    private List<QuestDescription> GetValidQuests(int occupied)
    {
        Log("Getting valid quests");
        List<QuestDescription> valid = [];
        foreach (var quest in Description.Quests.Select(id => _world.References.QuestDescriptions[id]))
        {
            // The count doesn't change inside the loop, so a full slot stops at its first quest
            // and yields an empty list.
            if (occupied >= Description.MaxQuests)
            {
                Log(
                    $"quest {quest.Id} failed check because Max quests limit = {Description.MaxQuests} reached. "
                    + "The rest of the quests are also skipped");
                break;
            }
            // The first reason found wins; requirements aren't evaluated for a quest that may not
            // be repeated.
            if ((FindReasonNotToRepeat(quest.Id) ?? FindUnmetRequirement(quest)) is { } reason)
                Log($"quest {quest.Id} failed check because {reason}");
            else
                valid.Add(quest);
        }
        if (IsLogEnabled)
            LogWeights(valid);
        return valid;
    }

    /// <summary>
    /// A quest that the player has never had is null and falls through to the last arm, which
    /// allows it. The reuse flags lift their own arms alone: with ReuseCompleted set, a quest that
    /// was listed and handed in today is still refused in a once-per-day slot.
    /// </summary>
    private string? FindReasonNotToRepeat(string questId) =>
        _questBoard.ContainsKey(questId) ? "already on board" : QuestSystem.GetQuest(questId) switch
        {
            { IsActive: true } => "is still active",
            { IsCanceled: true } when !Description.ReuseCanceled => "was canceled and reuse is disabled",
            { IsRewardCollected: true } when !Description.ReuseCompleted => "was completed and reuse is disabled",
            { IsComplete: true, IsRewardCollected: false } => "is complete but rewards are not collected",
            { IsLocationLocked: true } => "is location locked",
            { } quest when IsOncePerDay && IsToday(quest.ListedTs) => "is recently activated",
            _ => null,
        };

    /// <summary>
    /// CleanupQuests calls this as well, so a condition added here also withdraws quests that are
    /// already on offer.
    /// </summary>
    private string? FindUnmetRequirement(QuestDescription quest)
    {
        var player = _world.Player;
        if (quest.Requirement?.Check(player, _world) == false)
            return "requirement failed";
        // At player level 7, a quest for level 12 passes, since 7 + 5 is not below 12; one for
        // level 13 is refused.
        if (player.BattlepassLevel + MaxLevelDifference < quest.RequiredLevel)
            return $"player level {player.BattlepassLevel} + max difference {MaxLevelDifference} < required level {quest.RequiredLevel}";
        if (quest.RequiredQuestId.Length > 0 && !QuestSystem.IsRewardCollected(quest.RequiredQuestId))
            return $"required quest {quest.RequiredQuestId} is not completed";
        if (player.Resources.TryGetValue(quest.RequiredResource, out var resource) && resource.Amount == 0)
            return $"required resource {quest.RequiredResource} is not available";
        string locationId = _world.GlobalMapMovement.GlobalMapLocationDescription.Id;
        if (quest.RequiredCurrentGlobalMapLocationId is { Length: > 0 } required && required != locationId)
            return $"required location {required} is not current. current is {locationId}";
        return null;
    }

    private void LogWeights(List<QuestDescription> valid)
    {
        var getWeight = GetWeights(valid);
        Log(valid.Count > 0
            ? "Valid quests with weights:\n" + string.Join('\n', valid.Select(quest => $"{quest.Id} = {getWeight(quest)}"))
            : "No valid quests to add");
    }

    /// <summary>
    /// Without a distribution id, each quest brings its own PoolWeight. Otherwise the tier's weight
    /// is multiplied by the difficulty modifier, for example 4 * 0.5 = 2.
    /// </summary>
    private Func<QuestDescription, float> GetWeights(List<QuestDescription> valid)
    {
        if (Description.WeightDistributionId.Length == 0)
            return quest => quest.PoolWeight;
        var references = _world.References;
        int level = _world.Player.BattlepassLevel;
        var tiers = references.QuestWeightDistributionDescriptions[Description.WeightDistributionId];
        var difficulties = references.QuestWeightDifficultyDistributionDescriptions[Description.WeightDistributionId];
        // One quest with a weight above 0 is enough to keep the main table for the whole list.
        if (Description.FallbackWeightDistributionId.Length == 0 || valid.Exists(quest => GetWeight(quest) > 0))
            return GetWeight;
        var fallback = references.QuestWeightDistributionDescriptions[Description.FallbackWeightDistributionId];
        // The fallback weighs by level and tier alone, without the difficulty modifier. Tiers
        // count from 1 and the table from 0, so tier 1 asks for index 0.
        return quest => fallback.GetWeight(level, quest.Tier - 1);

        float GetWeight(QuestDescription quest) =>
            tiers.GetWeight(level, quest.Tier - 1)
            * difficulties.GetDifficultyWeightModifier(level, quest.Tier - 1, quest.GetMaxDifficulty());
    }
}
