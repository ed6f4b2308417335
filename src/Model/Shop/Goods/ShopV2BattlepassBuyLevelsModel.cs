/*
 * Sells a number of levels in a battlepass. GenerateItem makes the data, ValidateAndBuild resolves
 * it against the references into a model, and Apply gives the levels to the running pass. The pass
 * is looked for twice, as a description when the model is built and as a live model when it is
 * applied, because an item can outlast its season.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Story;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

/// <summary>Levels of a pass.</summary>
public sealed class ShopV2BattlepassBuyLevelsModel(
    ShopV2BattlepassBuyLevelsData data, BattlepassDescription battlepass, ShopV2BattlepassLevelupDescription levelup, World world)
    : ShopV2ItemModel(data, world)
{
    private const string Tag = nameof(ShopV2BattlepassBuyLevelsModel);

    public string BattlepassId => battlepass.Id;

    /// <summary>
    /// The first check that misses is logged as a warning and gives null. An empty variant id skips
    /// the season's check.
    /// </summary>
    public static ShopV2BattlepassBuyLevelsModel? ValidateAndBuild(ShopV2BattlepassBuyLevelsData data, World world)
    {
        var references = world.References;
        // The number of levels is itself the key, as text, so 5 levels need an entry for 5.
        if (!references.ShopV2BattlepassLevelup.TryGetValue(data.BattlepassLevels.ToStringLookup(), out var levelup))
            GameLog.Warning($"{Tag}: Not found ShopV2BattlepassLevelup for levels: [{data.BattlepassLevels}]");
        else if (!references.Battlepasses.TryGetValue(data.BattlepassId ?? "", out var battlepass))
            GameLog.Warning($"{Tag}: Not found battlepass: [{data.BattlepassId}]");
        else if (data.BattlepassVariantId is { Length: > 0 } variantId && !references.BattlepassCyclicVariants.ContainsKey(variantId))
            GameLog.Warning($"{Tag}: Not found battlepass cyclic variant: [{variantId}]");
        else
            return new(data, battlepass, levelup, world);
        return null;
    }

    /// <param name="variantId">The season that they are meant for; none for any.</param>
    public static ShopV2ItemData GenerateItem(string battlepassId, int levels, string? variantId) =>
        new ShopV2BattlepassBuyLevelsData { BattlepassId = battlepassId, BattlepassLevels = levels, BattlepassVariantId = variantId };

    /// <summary>
    /// A list of one, to fit in with the bundles of ShopV2BattlepassPremiumItemModel.
    /// </summary>
    public static List<ShopV2ItemData> Generate(string battlepassId, int levels, string? variantId) =>
        [GenerateItem(battlepassId, levels, variantId)];

    public override string GetIcon() => levelup.View.Icon;

    public override string GetName() => battlepass.View.Name;

    public override int GetAmount() => data.BattlepassLevels;

    public override ITooltipModel? GetTooltip() => RewardTooltipModelBuilder.BuildForLevels(World, battlepass, data.BattlepassLevels);

    /// <summary>
    /// Validation shows that the season exists, not that it is running, so it is compared here
    /// again: levels meant for season A give an error and nothing else while B runs. A pack with 5
    /// levels is noted as "battlepass_buy_levels_5".
    /// </summary>
    public override void Apply(ShopV2PackDescription? pack)
    {
        if (FindBattlepass() is not { } model)
            GameLog.Error($"[{Tag}] Failed to apply: Battlepass with id '{BattlepassId}' not found.");
        else if (data.BattlepassVariantId is { Length: > 0 } variantId && variantId != model.VariantId)
            GameLog.Error($"[{Tag}] Failed to apply: VariantId mismatch. Expected '{variantId}', actual '{model.VariantId}'.");
        else
            model.GainLevel(GetAmount(), new("buy", pack is null ? "unknown_in_app" : $"battlepass_buy_levels_{GetAmount()}"));
    }

    /// <summary>A purchase may be confirmed at startup, before the first scene has registered the passes.</summary>
    private BattlepassModel? FindBattlepass()
    {
        var system = World.BattlepassSystem;
        // The story's pass is tried first and needs no active period.
        if (system.TryGetStoryBattlepass(BattlepassId, out var story))
            return story.BattlepassModel;
        // A cyclic pass out of its period counts as not found, which Apply logs.
        return system.TryGetCyclicBattlepass(BattlepassId, out var cyclic) && cyclic.IsActivePeriod() ? cyclic.BattlepassModel : null;
    }
}
