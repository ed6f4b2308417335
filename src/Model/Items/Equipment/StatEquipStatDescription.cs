/*
 * Passes the stack's value to the wearer's dynamic stat that has this description's id.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Adds to the wearer's stat of the same id.</summary>
[TypeKey<EquipStatDescription>("stat")]
public sealed class StatEquipStatDescription(string id, RawNode node) : EquipStatDescription(id, node)
{
    /// <summary>
    /// Does nothing if the wearer has no such dynamic stat; otherwise this description is the
    /// source that Removed resets.
    /// </summary>
    public override void Weared(CharacterModel character, IInventoryStack stack) =>
        character.Stats.GetDynamicStat(Id)?.SetIncrementFromEquip(this, stack.GetStat(Id));

    public override void Removed(CharacterModel character, IInventoryStack stack) =>
        character.Stats.GetDynamicStat(Id)?.ResetIncrementFromEquip(this);
}
