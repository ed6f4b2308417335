/*
 * Lets the models report events through the AnalyticsProvider base class without knowing the
 * client's AnalyticsManager. Each override makes one call to the manager and keeps no state, so
 * filtering, formatting and sending are not done here. The work lies in matching signatures:
 * several overrides lead to the same manager method, some fill an argument with null, and one
 * turns a number into an enum. A changed parameter order in the manager must be followed here with
 * care, since many neighbouring arguments share a type.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Model.Support;
using Murvel.Shared.Data;
using Fields = System.Collections.Generic.Dictionary<string, string>;

namespace Murvel.Client.Support;

/// <summary>Passes what the models report on to the analytics manager.</summary>
public sealed class GameAnalyticsProvider(AnalyticsManager analytics) : AnalyticsProvider
{
    /// <summary>
    /// Read from the manager each time, so the models see its present value and not the one from
    /// when this object was made.
    /// </summary>
    public override ShopV2ConversionType ConversionType => analytics.ConversionType;

    public override string Mediasource => analytics.Mediasource;

    public override void SendAchievement(string achievementId, string achievementStageName) =>
        analytics.SendAchievement(achievementId, achievementStageName);

    public override void SendInvasionStart(AnalyticsMurvelAttackContext context) => analytics.SendInvasionStart(context);

    /// <summary>
    /// The models give the rarity as a number. The cast doesn't check it: a number without a Rarity
    /// member goes on as that bare number.
    /// </summary>
    public override void SendRecipeLearned(string resultId, string resource, int level, int rarity, int workbenchLevel, int wave) =>
        analytics.SendRecipeLearned(resultId, resource, level, (Rarity)rarity, workbenchLevel, wave);

    /// <summary>
    /// Gives no custom fields. SendResourceGainedCustom below takes the same reward and hands them
    /// over.
    /// </summary>
    public override void SendResourceGained(IRewardResult rewardResult, string? source, string? subSource) =>
        analytics.SendResourceGained(rewardResult, source, subSource);

    public override void SendResourceGainedCustom(IRewardResult rewardResult, string? source, string? subSource, Fields? customParams) =>
        analytics.SendResourceGained(rewardResult, source, subSource, customParams);

    /// <summary>
    /// The null stands where the manager takes custom fields, which come before subVia there.
    /// Without it, subVia would land in the wrong place. A caller that leaves out durability and
    /// level reports 0 and -1.
    /// </summary>
    public override void SendResourceGained(
        string resourceId, int count, string? source, string? subSource, double durability = 0, int itemLevel = -1, string? subVia = null) =>
        analytics.SendResourceGained(resourceId, count, source, subSource, durability, itemLevel, null, subVia);

    /// <summary>
    /// The context goes on whole, so a field added to it needs no change here.
    /// </summary>
    public override void SendResourceGained(AnalyticsResourcesGainedContext context) => analytics.SendResourceGained(context);

    /// <summary>
    /// For a stack at hand. The count is passed apart from it, so it can differ from what the stack
    /// holds.
    /// </summary>
    public override void SendResourceGained(IInventoryStack stack, int count, string? source, string? subSource, Fields? customParams = null) =>
        analytics.SendResourceGained(stack, count, source, subSource, customParams);

    /// <summary>
    /// Either stack may be null, and null is passed on as it is.
    /// </summary>
    public override void SendEquip(IInventoryStack? stackBefore, IInventoryStack? stackAfter) => analytics.SendEquip(stackBefore, stackAfter);

    /// <summary>
    /// Ends in the same manager call as the overload with subVia above, but with the caller's
    /// fields in place of null. Durability and level have no defaults here, so the caller must
    /// state them.
    /// </summary>
    public override void SendResourceGainedCustom(
        string resourceId, int count, string? source, string? subSource, double durability, int itemLevel, Fields? customParams,
        string? subVia = null) =>
        analytics.SendResourceGained(resourceId, count, source, subSource, durability, itemLevel, customParams, subVia);

    public override void SendResourceGainedFromBattlepassSoft(string resourceId, int count, string battlepassId, int battlepassLevel) =>
        analytics.SendResourceGainedFromBattlepassSoft(resourceId, count, battlepassId, battlepassLevel);

    /// <summary>
    /// As with gains, null fills the place of the custom fields so that subVia comes last.
    /// </summary>
    public override void SendResourceSpend(string resourceId, string? reason, int count, string? source, string? subSource, string? subVia = null) =>
        analytics.SendResourceSpend(resourceId, reason, count, source, subSource, null, subVia);

    public override void SendResourceSpend(AnalyticsResourcesSpendContext context) => analytics.SendResourceSpend(context);

    /// <summary>
    /// The counterpart that carries custom fields; it has no subVia to give.
    /// </summary>
    public override void SendResourceSpendCustom(
        string resourceId, string? reason, int count, string? source, string? subSource, Fields? customParams) =>
        analytics.SendResourceSpend(resourceId, reason, count, source, subSource, customParams);

    /// <summary>
    /// Amount and ability level are both whole numbers side by side, so swapping them would still
    /// compile.
    /// </summary>
    public override void SendResourceSpendFromMasteryTokens(string abilityId, string tokenId, int amount, int abilityLevel) =>
        analytics.SendResourceSpendFromMasteryTokens(abilityId, tokenId, amount, abilityLevel);

    /// <summary>
    /// The manager gets the place, the amount and the wave. A caller that names no wave reports 0.
    /// </summary>
    public override void SendGainGold(string? place, string? subPlace, int amount, int wave = 0, int round = 0) =>
        analytics.SendGainGold(place, subPlace, amount, wave);

    public override void SendSpendGold(string? item, string? subItem, int price) => analytics.SendSpendGold(item, subItem, price);

    /// <summary>
    /// The manager's method has another name, ending in Complete. The status is free text, passed
    /// on unchecked.
    /// </summary>
    public override void SendLadderQualificationDone(LadderModel ladder, string status) =>
        analytics.SendLadderQualificationComplete(ladder, status);

    /// <summary>
    /// The coin id follows the amount directly in the manager's call. Custom fields are null if the
    /// caller gives none.
    /// </summary>
    public override void SendInAppAccrual(
        string? place, string? subPlace, int amount, bool isPurchase, string? coinAnalyticsId, Fields? customParams = null) =>
        analytics.SendInAppAccrual(place, subPlace, amount, coinAnalyticsId, customParams);

    /// <summary>
    /// One call covers both cases: the flag tells whether this gain also raised the level.
    /// </summary>
    public override void SendExpGained(int amount, bool isLevelUp, string? place, string? subPlace) =>
        analytics.SendExpGained(amount, isLevelUp, place, subPlace);

    public override void SendBuilding(string buildingId) => analytics.SendBuilding(buildingId);

    public override void SendBuildingUpgrade(string buildingId, int grade) => analytics.SendBuildingUpgrade(buildingId, grade);

    /// <summary>
    /// The number of pets comes from the caller; it isn't counted here.
    /// </summary>
    public override void SendPetAdded(PetModel pet, int petsCount, string? source, string? subSource) =>
        analytics.SendPetAdded(pet, petsCount, source, subSource);

    public override void SendMurvelGained(AnalyticsMurvelGainedContext context) => analytics.SendMurvelGained(context);

    public override void SendMurvelStatus(AnalyticsMurvelStatusContext context) => analytics.SendMurvelStatus(context);

    public override void SendMurvelSpecies(AnalyticsMurvelSpeciesContext context) => analytics.SendMurvelSpecies(context);

    /// <summary>
    /// State and id are both texts, so their order has to match the manager's.
    /// </summary>
    public override void SendQuest(string state, string id, string? subjectId, int subjectIndex) =>
        analytics.SendQuest(state, id, subjectId, subjectIndex);

    public override void SendTaskStatus(string status, string battlepassId, string? variantId, string taskId, int level) =>
        analytics.SendTaskStatus(status, battlepassId, variantId, taskId, level);

    /// <summary>
    /// The last four numbers are all long: score, its change, level and current score. The compiler
    /// won't notice if two of them change places, so check the order against the manager when
    /// editing.
    /// </summary>
    public override void SendBattlepassProgressAchieved(
        string battlepassId, string? source, string? subSource, string? variantId, long score, long scoreChange, long level,
        long currentScore) =>
        analytics.SendBattlepassProgressAchieved(battlepassId, source, subSource, variantId, score, scoreChange, level, currentScore);

    /// <summary>
    /// Here the level is an int, while the progress event above takes a long.
    /// </summary>
    public override void SendBattlepassPremiumUnlocked(string battlepassId, string? source, string? subSource, string? variantId, int currentBpLevel) =>
        analytics.SendBattlepassPremiumUnlocked(battlepassId, source, subSource, variantId, currentBpLevel);

    public override void SendTutorialStart() => analytics.SendTutorialStart();

    public override void SendTutorialSkip() => analytics.SendTutorialSkip();

    /// <summary>
    /// A skipped tutorial is reported through this method too, with the flag set, apart from what
    /// SendTutorialSkip reports.
    /// </summary>
    public override void SendHardTutorialFinish(bool isSkip) => analytics.SendHardTutorialFinish(isSkip);

    public override void SendSoftTutorialFinish() => analytics.SendSoftTutorialFinish();

    public override void SendFreeVipTaken(string? source) => analytics.SendFreeVipTaken(source);

    public override void SendVipExtend() => analytics.SendVipExtend();

    /// <summary>
    /// The caller's own dictionary goes on, not a copy, so changes the manager made to it would
    /// show up at the caller.
    /// </summary>
    public override void SendServerOfferBuy(Fields data) => analytics.SendServerOfferBuy(data);

    public override void SendPayingConversionHighEvent() => analytics.SendPayingConversionHighEvent();
}
