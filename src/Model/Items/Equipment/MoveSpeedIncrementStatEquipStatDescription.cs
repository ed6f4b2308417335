/*
 * Adds the stack's value to the wearer's speed increment and later adds its negative to cancel it.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Speeds the wearer up by a share.</summary>
[TypeKey<EquipStatDescription>("move_speed_modifier")]
public sealed class MoveSpeedIncrementStatEquipStatDescription(string id, RawNode node) : EquipStatDescription(id, node)
{
    public override void Weared(CharacterModel character, IInventoryStack stack) =>
        character.Stats.MoveSpeed.AddIncrementFromEquip(stack.GetStat(Id));

    /// <summary>
    /// Nothing is stored by source, so each Weared needs exactly one Removed with the stat
    /// unchanged: 0.1 added is cancelled only by -0.1.
    /// </summary>
    public override void Removed(CharacterModel character, IInventoryStack stack) =>
        character.Stats.MoveSpeed.AddIncrementFromEquip(-stack.GetStat(Id));
}
