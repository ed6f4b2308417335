/*
 * Keeps the wearer's pet band model in step with the worn band, and leaves the band's stats to the
 * base class. Each override tells the model first and then calls the base.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Sets how many pets the wearer can carry.</summary>
[TypeKey<EquipBehaviour>("pocket_pet_band")]
public sealed class PocketPetBandEquipBehaviour(RawNode node) : StatesEquipBehaviour
{
    public int PetCapacity { get; } = node.GetInt("pet_capacity");

    public override void Weared(CharacterModel character, IInventoryStack stack, World world)
    {
        character.PocketPetBandModel.AddBand(stack);
        base.Weared(character, stack, world);
    }

    public override void Removed(CharacterModel character, IInventoryStack stack, IInventoryStack? other, World world)
    {
        // The model is given the stack that takes the band's place, which may be null, and not the
        // one coming off.
        character.PocketPetBandModel.RemoveBand(other);
        base.Removed(character, stack, other, world);
    }

    public override void ApplyDurability(CharacterModel character, IInventoryStack stack, World world)
    {
        character.PocketPetBandModel.ApplyDurability(stack);
        base.ApplyDurability(character, stack, world);
    }
}
