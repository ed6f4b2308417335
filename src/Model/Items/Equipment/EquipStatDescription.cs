using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>
/// How the stat with this id gets from a worn item to its wearer. Most kinds keep one value for each stat: of two worn items with
/// the same stat the last one counts, and either clears it when it comes off. So items for different cells need different stats.
/// </summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class EquipStatDescription(string id, RawNode node) : TypedDescription(id, node)
{
    public abstract void Weared(CharacterModel character, IInventoryStack stack);

    public abstract void Removed(CharacterModel character, IInventoryStack stack);
}
