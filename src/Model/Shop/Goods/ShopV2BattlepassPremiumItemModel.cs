/*
 * Sells a paid reward line, alone or in a bundle. Generate splits a line or bundle id into item
 * data, ValidateAndBuild turns each battlepass premium item into a model, and Apply unlocks its
 * line. A story tier travels through the data as its range of levels: GenerateItem writes the
 * range and Apply finds the tier from it again. Bonus items become levels or a stack, with models
 * of their own.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Story;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Shop;

/// <summary>A paid reward line of a season, or of one tier of the story.</summary>
public sealed class ShopV2BattlepassPremiumItemModel(
    ShopV2BattlepassPremiumItemData data, BattlepassDescription battlepass, BattlepassLineDescription line, World world)
    : ShopV2ItemModel(data, world)
{
    /// <summary>
    /// These three ids stand for bundles that Generate splits up; the items made from them carry
    /// the id of a single line.
    /// </summary>
    public const string LineIdBoth = "both";
    public const string LineIdEliteBonus = "elite_bonus";
    public const string LineIdPremiumBonus = "premium_bonus";

    private const string Tag = nameof(ShopV2BattlepassPremiumItemModel);

    public string BattlepassId => battlepass.Id;
    public string LineId => line.Id;
    public int MinLevel => data.BattlepassMinLevel;

    /// <summary>It names more than one item.</summary>
    public static bool IsBundleLine(string lineId) => lineId is LineIdBoth or LineIdEliteBonus or LineIdPremiumBonus;

    /// <summary>
    /// A missing pass, line or season is logged and gives null, and the checks stop at the first
    /// miss. A reversed range of levels is logged too, but doesn't prevent the model.
    /// </summary>
    public static ShopV2BattlepassPremiumItemModel? ValidateAndBuild(ShopV2BattlepassPremiumItemData data, World world)
    {
        var (references, id, lineId) = (world.References, data.BattlepassId, data.BattlepassLevelRewardLineId);
        if (references.Battlepasses.FindOrLog(id, $"{Tag}: Not found battlepass: [{id}]") is not { } battlepass
            || references.BattlepassLines.FindOrLog(lineId, $"{Tag}: Not found battlepass reward line: [{lineId}]") is not { } line
            || (data.BattlepassVariantId is { Length: > 0 } variant
                && references.BattlepassCyclicVariants.FindOrLog(variant, $"{Tag}: Not found battlepass cyclic variant: [{variant}]")
                    is null))
            return null;
        if (data.BattlepassMaxLevel < data.BattlepassMinLevel)
            GameLog.Error($"{Tag}: Invalid min-max level for: [{id}]");
        return new(data, battlepass, line, world);
    }

    public static ShopV2ItemData GenerateItem(string battlepassId, string lineId, string? variantId, int? tier, World world)
    {
        // A null or unknown tier matches no entry, and both levels become 0.
        var levels = world.References.BattlepassStory.Tiers.FirstOrDefault(storyTier => storyTier.Tier == tier);
        return new ShopV2BattlepassPremiumItemData
        {
            BattlepassId = battlepassId,
            BattlepassLevelRewardLineId = lineId,
            BattlepassVariantId = variantId,
            BattlepassMinLevel = levels?.MinLevel ?? 0,
            BattlepassMaxLevel = levels?.MaxLevel ?? 0,
        };
    }

    /// <summary>
    /// "both" gives the premium and elite lines, "premium_bonus" gives the premium line and its
    /// bonus, and any other id gives just itself.
    /// </summary>
    public static List<ShopV2ItemData> Generate(string battlepassId, string lineId, string? variantId, int? tier, World world)
    {
        return lineId switch
        {
            LineIdBoth => [Line(BattlepassLineDescription.Premium), Line(BattlepassLineDescription.Elite)],
            LineIdPremiumBonus => [Line(BattlepassLineDescription.Premium), .. Bonus()],
            LineIdEliteBonus => [Line(BattlepassLineDescription.Elite), .. Bonus()],
            _ => [Line(lineId)],
        };

        ShopV2ItemData Line(string id) => GenerateItem(battlepassId, id, variantId, tier, world);

        // The bonus is looked up by the bundle's id, such as "elite_bonus", not by the line that
        // it contains. Without a bonus the bundle is just its line.
        List<ShopV2ItemData> Bonus() =>
            GetBonusReward(battlepassId, lineId, tier, world) is { } bonus ? BuildBonusItems(battlepassId, variantId, bonus) : [];
    }

    /// <summary>
    /// The story's bonus depends on the tier, so both a tier and the story's pass are needed for
    /// it. Everything else is looked up among the cyclic passes, where a missing pass or bonus
    /// gives null.
    /// </summary>
    public static RewardDescription? GetBonusReward(string battlepassId, string lineId, int? tier, World world) =>
        tier is { } storyTier && world.References.BattlepassStory.Battlepass.Id == battlepassId
            ? world.References.BattlepassStory.Premium.GetBonus(storyTier, lineId)
            : world.References.BattlepassCyclics.GetValueOrDefault(battlepassId)?.PremiumLineBonuses.GetValueOrDefault(lineId);

    /// <summary>
    /// Levels win if a bonus has both levels and a stack. A bonus with neither is logged and adds
    /// nothing, so the bundle's paid line is still sold.
    /// </summary>
    public static List<ShopV2ItemData> BuildBonusItems(string battlepassId, string? variantId, RewardDescription bonus)
    {
        if (bonus.BattlepassLevelsAmount > 0)
            return ShopV2BattlepassBuyLevelsModel.Generate(battlepassId, bonus.BattlepassLevelsAmount, variantId);
        if (bonus.Stack is { } stack)
            return [ShopV2StackItemModel.GenerateItem(stack.Id, bonus.StackAmount)];
        GameLog.Error($"{Tag}: Unsupported bonus reward type for battlepass [{battlepassId}]");
        return [];
    }

    public override string? GetIcon() => battlepass.View.LineIcons.GetValueOrDefault(LineId);

    public override string GetName() => line.View.RewardsName;

    public override ITooltipModel? GetTooltip() => RewardTooltipModelBuilder.BuildForPremium(World, battlepass, line);

    public override void Apply(ShopV2PackDescription? pack)
    {
        // A range that fits no tier gives null, which is also what a season's line passes on.
        int? tier = World.References.BattlepassStory.GetTierDescriptionByMinMax(MinLevel, data.BattlepassMaxLevel)?.Tier;
        // A refusal is logged and not thrown, so the caller isn't told of it.
        if (!World.BattlepassSystem.ApplyPremium(BattlepassId, LineId, tier, data.AppliedTs, "buy", pack?.Id ?? "unknown_in_app"))
        {
            GameLog.Error(
                $"{Tag}: Failed to apply premium for BattlepassId: [{BattlepassId}], RewardLineId: [{LineId}], "
                + $"MinLevel: [{MinLevel}], MaxLevel: [{data.BattlepassMaxLevel}]");
        }
    }
}
