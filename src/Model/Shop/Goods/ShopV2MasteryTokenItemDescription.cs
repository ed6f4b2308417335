/*
 * Reads a "mastery_token" node from the shop's content. The token is looked up by id during
 * construction, so the references need their mastery tokens by then; ToData turns it back into an
 * id with the amount.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Mastery tokens of one kind.</summary>
[TypeKey<ShopV2ItemDescription>("mastery_token")]
public sealed class ShopV2MasteryTokenItemDescription(RawNode node, References references) : ShopV2ItemDescription(node, references)
{
    public MasteryTokenDescription MasteryToken { get; } = references.MasteryTokens[node.GetString("mastery_token_id")];
    public int Amount { get; } = node.GetInt("amount");

    public override ShopV2ItemData ToData() =>
        InitData(new ShopV2MasteryTokenItemData { MasteryTokenId = MasteryToken.Id, Amount = Amount });
}
