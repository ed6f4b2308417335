using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>
/// How the stat with this id gets from a worn item to its wearer. The stack is the owner of what it adds, so that two items
/// with the same stat both count and each takes only its own share with it.
/// </summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class EquipStatDescription(string id, RawNode node) : TypedDescription(id, node)
{
    public abstract void Weared(CharacterModel character, IInventoryStack stack);

    public abstract void Removed(CharacterModel character, IInventoryStack stack);
}
