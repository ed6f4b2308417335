namespace Murvel.Model.Equipment;

/// <summary>Sets how many pets the wearer can carry.</summary>
[TypeKey<EquipBehaviour>("pocket_pet_band")]
public sealed class PocketPetBandEquipBehaviour(RawNode node) : StatesEquipBehaviour
{
    public int PetCapacity { get; } = node.GetInt("pet_capacity");

    // Awaits PocketPetBandModel: tell it of the band (items has it parked).
}
