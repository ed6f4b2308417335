/*
 * Passes the stack's value to the wearer's health as whole points, with this description as the
 * source.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Raises the wearer's maximum health by points.</summary>
[TypeKey<EquipStatDescription>("health_increment")]
public sealed class HealthIncrementStatEquipStatDescription(string id, RawNode node) : EquipStatDescription(id, node)
{
    /// <summary>
    /// The cast drops any fraction: 10.8 gives 10 points. Removed needs no value, only the same
    /// source.
    /// </summary>
    public override void Weared(CharacterModel character, IInventoryStack stack) =>
        character.Stats.Health.SetHealthIncrementFromEquip(this, (int)stack.GetStat(Id));

    public override void Removed(CharacterModel character, IInventoryStack stack) =>
        character.Stats.Health.ResetHealthIncrementFromEquip(this);
}
