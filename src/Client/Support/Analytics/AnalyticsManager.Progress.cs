/*
 * Turns game progress into named analytics events. Most methods map their arguments to fields and
 * pass them to Send, while the Murvel events let a context object add its own fields to those from
 * Collect and go straight to the AppsFlyer channel. A few milestones are also passed to Adjust,
 * which is skipped when it is null. Field names are shared between events, so "wave", "amount" or
 * "round" mean something different in each one. Equipment events all end in one private SendEquip,
 * which decides whether anything is sent.
 */
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Model.Support;
using Murvel.Platform.Stages;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Fields = System.Collections.Generic.IReadOnlyDictionary<string, string>;

namespace Murvel.Client.Support;

/// <content>Levels, quests, crafts, pets and fights.</content>
public sealed partial class AnalyticsManager
{
    public void HeroLevelUp(int oldLevel, int newLevel)
    {
        // Sends one event for each level gained: from 3 to 5 it reports 4 and 5. Equal levels send
        // nothing.
        for (var level = oldLevel + 1; level <= newLevel; level++)
        {
            Send("af_level_achieved", ("level", level));
            Adjust?.HeroLevelUp(level);
        }
    }

    public void SendExpGained(int amount, bool isLevelUp, string? place, string? subPlace) =>
        Send("experience_gained", ("exp_earned", amount), Field.Flag("is_lvl_achieved", isLevelUp), ("place", place), ("sub_place", subPlace));

    public void SendQuest(string state, string questId, string? subjectId, int subjectIndex)
    {
        // The log names the subject, or the quest when there is no subject; the event carries
        // both.
        Stage.Log.Info($"Quest: {state} {(string.IsNullOrEmpty(subjectId) ? questId : subjectId)}");
        Send("quest", ("quest_id", questId), ("subject_id", subjectId), ("subject_index", subjectIndex), ("status", state));
    }

    /// <summary>
    /// Achievements share the "quest" event, with the stage as subject and a fixed status.
    /// </summary>
    public void SendAchievement(string achievementId, string stageName) =>
        Send("quest", ("quest_id", achievementId), ("subject_id", stageName), ("status", "subject_completed"));

    /// <summary>
    /// Pass tasks share the "quest" event too: the pass stands as the quest, the task as its
    /// subject and the level as the subject's index.
    /// </summary>
    public void SendTaskStatus(string status, string passId, string? variantId, string taskId, int level) =>
        Send("quest", ("quest_id", passId), ("sub_item", variantId), ("subject_id", taskId), ("subject_index", level), ("status", status));

    /// <param name="currentScore">Within the level, where the caller knows it.</param>
    public void SendBattlepassProgressAchieved(
        string passId, string? source, string? subSource, string? variantId, long score, long scoreChange, long level, long? currentScore = null) =>
        Send(
            "bp_progress_achieved", ("item", passId), ("source", source), ("sub_source", subSource), ("sub_item", variantId),
            ("count", score.ToStringLookup()), ("amount", scoreChange.ToStringLookup()), ("round", level.ToStringLookup()),
            ("wave", currentScore?.ToStringLookup()));

    /// <summary>
    /// Uses the same event name as the progress report but leaves out "count", "amount" and "wave",
    /// so the two differ only by their fields.
    /// </summary>
    public void SendBattlepassPremiumUnlocked(string passId, string? source, string? subSource, string? variantId, int level) =>
        Send("bp_progress_achieved", ("item", passId), ("sub_item", variantId), ("source", source), ("sub_source", subSource), ("round", level));

    /// <summary>
    /// The rarity is sent as its enum name in lower case, so renaming a member of Rarity changes
    /// the reported value.
    /// </summary>
    public void SendRecipeLearned(string resultId, string resource, int level, Rarity rarity, int workbenchLevel, int wave) => Send(
        "blueprint_gained", ("resource", resource), ("blueprint_type", rarity.ToString().ToLowerInvariant()), ("blueprint_level", level),
        ("item", resultId), ("workbench_level", workbenchLevel), ("wave", wave));

    public void SendCraft(string recipeId) => Send("craft", ("item", recipeId));

    public void SendProduction(string recipeId) => Send("wb_production", ("item", recipeId), ("amount", 1));

    /// <summary>
    /// A new building is reported at level 0; later grades come through SendBuildingUpgrade.
    /// </summary>
    public void SendBuilding(string buildingId) => Send("building", ("building", buildingId), ("building_level", 0));

    public void SendBuildingUpgrade(string buildingId, int grade) => Send("building_upgrade", ("building", buildingId), ("building_level", grade));

    /// <summary>
    /// Here "wave" holds the number of activations.
    /// </summary>
    public void SendBonusActivation(string moduleId, int tier, int activationCount) =>
        Send("bonus_activation", ("building", moduleId), ("building_level", tier), ("wave", activationCount));

    public void SendTutorialStart() => Adjust?.SendTutorialStart();

    /// <summary>
    /// Adjust is told of the finish whether the tutorial was skipped or completed; only the status
    /// field tells these apart.
    /// </summary>
    public void SendHardTutorialFinish(bool isSkip)
    {
        Send("tutorial_complete_hard", ("amount", 1), ("status", isSkip ? "skip" : "complete"));
        Adjust?.SendHardTutorialFinish();
    }

    public void SendSoftTutorialFinish() => Send("tutorial_complete_soft", ("amount", 1));

    public void SendTutorialSkip() => Send("tutorial_skip");

    public void SendMurvelGained(AnalyticsMurvelGainedContext context) =>
        Channel.SendAppsFlyerEvent(context.EventName, context.CollectAfFields(Collect()));

    public void SendMurvelStatus(AnalyticsMurvelStatusContext context) =>
        Channel.SendAppsFlyerEvent(context.EventName, context.CollectAfFields(Collect()));

    public void SendMurvelSpecies(AnalyticsMurvelSpeciesContext context) =>
        Channel.SendAppsFlyerEvent(context.EventName, context.CollectAfFields(Collect()));

    public void SendInvasionStart(AnalyticsMurvelAttackContext context) =>
        Channel.SendAppsFlyerEvent(AnalyticsMurvelAttackContext.EventName, context.CollectAfFields(Collect()));

    /// <summary>
    /// Adds the battery reading to the caller's fields.
    /// </summary>
    public void SendBattleArea(Fields fields) => Send("af_area", fields, ReadBattery());

    public void SendBattlePlayerDeath(Fields fields) => Send("player_death", fields);

    public void SendArenaComplete(Fields fields) => Send("arena_complete", fields);

    /// <summary>
    /// Reports a swap as "out" for the old stack and then "in" for the new one. A null side is left
    /// out, so putting an item into an empty slot sends only "in".
    /// </summary>
    public void SendEquip(IInventoryStack? stackBefore, IInventoryStack? stackAfter)
    {
        if (stackBefore is not null)
            SendEquipOut(stackBefore.GetDescription(), DurabilityOf(stackBefore));
        if (stackAfter is not null)
            SendEquipMerge(stackAfter.GetDescription(), DurabilityOf(stackAfter));
    }

    /// <summary>
    /// The durability goes into "durability_out", with 0 for "durability_in"; SendEquipMerge does
    /// the reverse.
    /// </summary>
    public void SendEquipOut(InventoryStackDescription? item, double durability) => SendEquip(item, "out", 0, durability);

    public void SendEquipMerge(InventoryStackDescription? item, double durability) => SendEquip(item, "in", durability, 0);

    public void SendFullEquip()
    {
        if (_manager.Player is not { } player)
            return;

        // With null as the stack before, each filled cell is reported as "in" and empty cells send
        // nothing.
        foreach (var cell in player.Character.Equip.Cells)
            SendEquip(null, cell.Stack);
    }

    /// <summary>What is worn matters only in the canyon challenge.</summary>
    private void SendEquip(InventoryStackDescription? item, string status, double durabilityIn, double durabilityOut)
    {
        // Sends only for a known item while the player is at the challenge's location, the
        // challenge is active for their VIP state and its rewards are not yet calculated.
        if (item is null || _manager.Player is not { CanyonChallengeModel: { IsPlayerAtLocation: true } challenge } player
            || !challenge.IsChallengeActive(player.Vips.Global.IsActive) || challenge.IsRewardsCalculated())
            return;

        // The first match wins, so an item tagged both "weapon" and "armor" counts as a weapon.
        // Items of no listed type are not reported.
        var type = item.Tags.Contains("weapon") ? "weapon" : item.Tags.Contains("armor") ? "armor" : item.IsJewelry ? "jewelry" : null;
        if (type is not null)
        {
            // Between waves the change counts towards the next one: with WaveNumber 3, "wave" is 3
            // during the fight and 4 after it.
            Send(
                "equip", ("item_type", type), ("item", item.Id), ("status", status), ("durability_in", Invariant(durabilityIn)),
                ("durability_out", Invariant(durabilityOut)), ("wave", challenge.WaveNumber + (challenge.IsWaveActive ? 0 : 1)));
        }
    }
}
