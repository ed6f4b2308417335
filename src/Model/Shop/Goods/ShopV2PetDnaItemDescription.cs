/*
 * Reads a "pet_dna" node: a codex record of the pet kind, found by id during construction, and an
 * amount. ToData reduces the record to its id, which ShopV2PetDnaItemModel looks up again.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>DNA of a species.</summary>
[TypeKey<ShopV2ItemDescription>("pet_dna")]
public sealed class ShopV2PetDnaItemDescription(RawNode node, References references) : ShopV2ItemDescription(node, references)
{
    public PetCodexRecordDescription CodexPet { get; } =
        references.CodexRecords.Get<PetCodexRecordDescription>(node.GetString("codex_pet_id"));

    public int Amount { get; } = node.GetInt("amount");

    public override ShopV2ItemData ToData() => InitData(new ShopV2PetDnaItemData { CodexPetId = CodexPet.Id, Amount = Amount });
}
