using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Pets;

/// <summary>The pocket slots that a character's band adds.</summary>
public sealed class CharacterPocketPetBandModel(CharacterModel character, World world)
{
    public int MaxCapacity { get; private set; }
    public int BrokenCapacity { get; private set; }
    public int AvailablePetCapacity => MaxCapacity - BrokenCapacity;

    public static int GetPocketPetCapacity(IInventoryStack? stack) =>
        stack?.GetDescription().EquipBehaviour is PocketPetBandEquipBehaviour band ? band.PetCapacity : 0;

    /// <summary>A band breaks as a whole.</summary>
    public static int GetBrokenCellsCount(IInventoryStack? stack) =>
        stack is DurabilityInventoryStack { NormalizedDurability: <= 0 } ? GetPocketPetCapacity(stack) : 0;

    public void AddBand(IInventoryStack stack) => SetBand(stack);

    /// <param name="other">The band that takes its place, if any.</param>
    public void RemoveBand(IInventoryStack? other) => SetBand(other);

    public void ApplyDurability(IInventoryStack stack) => SetBand(stack);

    private void SetBand(IInventoryStack? stack)
    {
        MaxCapacity = GetPocketPetCapacity(stack);
        BrokenCapacity = GetBrokenCellsCount(stack);

        // The player's character puts its equipment on while the player is still being built.
        if (character.IsPlayer)
            world.Player?.Pets?.PetPocket.UpdatePocketSlots();
    }
}
