/*
 * Defines the calls by which models report events, each with an empty body, so that a provider
 * overrides only what it wants to pass on. No method here forwards to another: overriding one
 * overload of SendResourceGained leaves the remaining ones silent. Events with many fields arrive
 * as context objects, the others as plain arguments. DummyAnalyticsProvider overrides nothing and
 * serves where reports should go nowhere.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Fields = System.Collections.Generic.Dictionary<string, string>;

namespace Murvel.Model.Support;

/// <summary>The port through which models report what happens to the player. As it is, it tells nobody.</summary>
public abstract class AnalyticsProvider
{
    /// <summary>
    /// Unknown, like the null of Mediasource, is the answer of a provider that has no attribution
    /// data; callers have to cope with both.
    /// </summary>
    public virtual ShopV2ConversionType ConversionType => ShopV2ConversionType.Unknown;

    public virtual string? Mediasource => null;

    public virtual void SendAchievement(string achievementId, string achievementStageName) { }

    public virtual void SendInvasionStart(AnalyticsMurvelAttackContext context) { }


    public virtual void SendRecipeLearned(string resultId, string resource, int level, int rarity, int workbenchLevel, int wave) { }

    public virtual void SendResourceGained(IRewardResult rewardResult, string? source, string? subSource) { }

    /// <summary>
    /// Separate from SendResourceGained by name, so an override of that one doesn't receive the
    /// reports with custom parameters.
    /// </summary>
    public virtual void SendResourceGainedCustom(IRewardResult rewardResult, string? source, string? subSource, Fields? customParams) { }

    /// <param name="durability">0 where it doesn't apply.</param>
    /// <param name="itemLevel">-1 where it doesn't apply.</param>
    public virtual void SendResourceGained(
        string resourceId, int count, string? source, string? subSource, double durability = 0, int itemLevel = -1,
        string? subVia = null)
    { }

    /// <summary>
    /// The context can still grow through UpdateAdditionalCount, so an override should collect its
    /// fields before it returns if it wants the count as reported.
    /// </summary>
    public virtual void SendResourceGained(AnalyticsResourcesGainedContext context) { }

    public virtual void SendResourceGained(
        IInventoryStack stack, int count, string? source, string? subSource, Fields? customParams = null)
    { }

    /// <summary>
    /// Either stack can be null, and an override has to check both before it reads them.
    /// </summary>
    public virtual void SendEquip(IInventoryStack? stackBefore, IInventoryStack? stackAfter) { }

    /// <summary>
    /// Durability and level have no defaults here, unlike in SendResourceGained; a caller without
    /// them passes 0 and -1 itself.
    /// </summary>
    public virtual void SendResourceGainedCustom(
        string resourceId, int count, string? source, string? subSource, double durability, int itemLevel, Fields? customParams,
        string? subVia = null)
    { }

    public virtual void SendResourceGainedFromBattlepassSoft(string resourceId, int count, string battlepassId, int battlepassLevel) { }

    public virtual void SendResourceSpend(
        string resourceId, string? reason, int count, string? source, string? subSource, string? subVia = null)
    { }

    /// <summary>
    /// As with gains, the context is mutable: reading it later could show a count or resource that
    /// was set after the report.
    /// </summary>
    public virtual void SendResourceSpend(AnalyticsResourcesSpendContext context) { }

    public virtual void SendResourceSpendCustom(
        string resourceId, string? reason, int count, string? source, string? subSource, Fields? customParams)
    { }

    public virtual void SendResourceSpendFromMasteryTokens(string abilityId, string tokenId, int amount, int abilityLevel) { }

    /// <summary>
    /// The compiler fills in omitted arguments from the declaration it sees at the call. Through
    /// this type wave and round become 0, even if an override declares other defaults.
    /// </summary>
    public virtual void SendGainGold(string? place, string? subPlace, int amount, int wave = 0, int round = 0) { }

    public virtual void SendSpendGold(string? item, string? subItem, int price) { }

    /// <param name="status">"stay", "increase" or "decrease": the division against that of the last season.</param>
    public virtual void SendLadderQualificationDone(LadderModel ladder, string status) { }

    /// <summary>Premium currency was gained.</summary>
    public virtual void SendInAppAccrual(
        string? place, string? subPlace, int amount, bool isPurchase, string? coinAnalyticsId, Fields? customParams = null)
    { }

    public virtual void SendExpGained(int amount, bool isLevelUp, string? place, string? subPlace) { }

    public virtual void SendBuilding(string buildingId) { }

    public virtual void SendBuildingUpgrade(string buildingId, int grade) { }

    public virtual void SendPetAdded(PetModel pet, int petsCount, string? source, string? subSource) { }

    public virtual void SendMurvelGained(AnalyticsMurvelGainedContext context) { }

    /// <summary>
    /// A pet reuses its context, so an override that queues events must copy the fields out during
    /// the call. If it kept the reference, the next update would change the event that is still
    /// waiting.
    /// </summary>
    public virtual void SendMurvelStatus(AnalyticsMurvelStatusContext context) { }

    public virtual void SendMurvelSpecies(AnalyticsMurvelSpeciesContext context) { }

    public virtual void SendQuest(string state, string id, string? subjectId, int subjectIndex) { }

    public virtual void SendTaskStatus(string status, string battlepassId, string? variantId, string taskId, int level) { }

    /// <summary>
    /// The score and level values are long here, while the other battlepass reports take their
    /// level as int.
    /// </summary>
    public virtual void SendBattlepassProgressAchieved(
        string battlepassId, string? source, string? subSource, string? variantId, long score, long scoreChange, long level,
        long currentScore)
    {
    }

    public virtual void SendBattlepassPremiumUnlocked(
        string battlepassId, string? source, string? subSource, string? variantId, int currentBpLevel)
    { }

    public virtual void SendTutorialStart() { }

    public virtual void SendTutorialSkip() { }

    public virtual void SendHardTutorialFinish(bool isSkip) { }

    public virtual void SendSoftTutorialFinish() { }

    public virtual void SendFreeVipTaken(string? source) { }

    public virtual void SendVipExtend() { }

    /// <summary>
    /// The map comes from the caller, with the fields already chosen; the signature doesn't say
    /// whether it may be kept or changed, so copying it is the careful choice.
    /// </summary>
    public virtual void SendServerOfferBuy(Fields data) { }

    /// <summary>The highest price that the player has paid rose above the shop's threshold.</summary>
    public virtual void SendPayingConversionHighEvent() { }
}

/// <summary>
/// The base is abstract and can't be created, so this gives models a real object to report to, and
/// they need no null check.
/// </summary>
public sealed class DummyAnalyticsProvider : AnalyticsProvider;
