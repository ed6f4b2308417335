using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Model.Story;

namespace Murvel.Client.Story;

/// <summary>A line as it is offered.</summary>
/// <param name="Tier">Only the story sells its lines by the tier.</param>
/// <param name="Pack">Null if the line is the player's, or isn't sold.</param>
public readonly record struct BattlepassLevelRewardLineParameters(
    BattlepassLineDescription Line, BattlepassStoryTierDescription? Tier, ShopV2PackModel? Pack)
{
    public static BattlepassLevelRewardLineParameters ForSale(
        BattlepassModel pass, BattlepassLineDescription line, BattlepassStoryTierDescription? tier, World world) =>
        new(line, tier, world.Player.ShopV2Model.CreateBattlepassPremiumPack(pass.Description.Id, line.Id, tier?.Tier));

    /// <summary>A tier is sold once the story has come to it.</summary>
    public string? GetBlockedReason(BattlepassModel pass) =>
        Tier is not null && pass.Level < Tier.MinLevel ? "ui_bp_tier_not_reached".ToLocalized(Tier.MinLevel) : null;
}
