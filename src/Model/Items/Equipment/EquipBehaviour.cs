using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>What wearing an item does. It is shared by all items of a type: the state lives in the wearer.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class EquipBehaviour
{
    public abstract void Weared(CharacterModel character, IInventoryStack stack, World world);

    /// <param name="other">The stack that takes this one's place.</param>
    public abstract void Removed(CharacterModel character, IInventoryStack stack, IInventoryStack? other, World world);

    /// <param name="other">The cell that the stack would go to.</param>
    public abstract bool CheckRemove(CharacterModel character, IInventoryStack stack, IInventoryCell? other, World world);

    /// <summary>The stack has just broken, or been repaired after that.</summary>
    public abstract void ApplyDurability(CharacterModel character, IInventoryStack stack, World world);
}
