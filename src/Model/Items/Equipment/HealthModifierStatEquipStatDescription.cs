/*
 * Passes the stack's value to the wearer's health as a modifier, with this description as the
 * source.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Raises the wearer's maximum health by a share.</summary>
[TypeKey<EquipStatDescription>("health_modifier")]
public sealed class HealthModifierStatEquipStatDescription(string id, RawNode node) : EquipStatDescription(id, node)
{
    /// <summary>
    /// The value keeps its fraction, unlike the health increment in points, because a share such as
    /// 0.15 would be cut to 0.
    /// </summary>
    public override void Weared(CharacterModel character, IInventoryStack stack) =>
        character.Stats.Health.SetHealthModifierFromEquip(this, stack.GetStat(Id));

    public override void Removed(CharacterModel character, IInventoryStack stack) =>
        character.Stats.Health.ResetHealthModifierFromEquip(this);
}
