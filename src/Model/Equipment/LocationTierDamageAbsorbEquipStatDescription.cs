namespace Murvel.Model.Equipment;

/// <summary>Protects the wearer from a share of all damage in the locations of one tier.</summary>
[TypeKey<EquipStatDescription>("location_tier_damage_absorb")]
public sealed class LocationTierDamageAbsorbEquipStatDescription(string id, RawNode node) : EquipStatDescription(id, node)
{
    public string LocationTierId { get; } = node.GetString("location_tier");

    public override void Weared(CharacterModel character, IInventoryStack stack)
    {
        // Awaits CharacterModel: the wearer's stat (items has it parked).
    }

    public override void Removed(CharacterModel character, IInventoryStack stack)
    {
        // Awaits CharacterModel: the wearer's stat (items has it parked).
    }
}
