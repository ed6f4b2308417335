/*
 * Adds an amount of one mastery token to the player. ValidateAndBuild resolves the id from the
 * data to a token, and the getters and Apply then share that token with no further lookup.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>Mastery tokens of one kind.</summary>
public sealed class ShopV2MasteryTokenItemModel(ShopV2MasteryTokenItemData data, MasteryTokenDescription token, World world)
    : ShopV2ItemModel(data, world)
{
    /// <summary>
    /// An unknown id is logged and gives null, so the caller must be ready to get no item.
    /// </summary>
    public static ShopV2MasteryTokenItemModel? ValidateAndBuild(ShopV2MasteryTokenItemData data, World world) =>
        world.References.MasteryTokens.FindOrLog(
            data.MasteryTokenId, $"ShopV2MasteryTokenItemModel: invalid mastery token '{data.MasteryTokenId}'")
            is { } token
            ? new(data, token, world)
            : null;

    public override string GetIcon() => token.Sprite;

    public override string GetName() => token.Name;

    public override int GetAmount() => data.Amount;

    public override bool IsAmountShown() => true;

    public override ITooltipModel? GetTooltip() => RewardTooltipModelBuilder.Build(World, token);

    public override void Apply(ShopV2PackDescription? pack) => World.Player.MasteryTokens.Add(token, data.Amount);
}
