/*
 * Reads a "pet" node and keeps just the preset's id, without looking the preset up. ToData nests
 * the id in new pet data, which ShopV2PetItemModel.ValidateAndBuild later resolves.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The pet of a preset.</summary>
[TypeKey<ShopV2ItemDescription>("pet")]
public sealed class ShopV2PetItemDescription(RawNode node, References references) : ShopV2ItemDescription(node, references)
{
    public string PetPresetId { get; } = node.GetId<PetPresetDescription>("pet_id");

    public override ShopV2ItemData ToData() => InitData(new ShopV2PetItemData { Pet = new() { PetDescriptionId = PetPresetId } });
}
