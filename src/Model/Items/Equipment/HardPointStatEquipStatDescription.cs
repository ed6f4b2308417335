/*
 * Passes the stack's value, as a whole number, to the wearer's hard point stat that has this
 * description's id.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Adds whole points to the wearer's strength, stamina, dexterity or wisdom.</summary>
[TypeKey<EquipStatDescription>("hardpoint_stat")]
public sealed class HardPointStatEquipStatDescription(string id, RawNode node) : EquipStatDescription(id, node)
{
    /// <summary>
    /// The cast drops any fraction, so 2.9 adds 2. If the wearer has no such stat, nothing happens.
    /// </summary>
    public override void Weared(CharacterModel character, IInventoryStack stack) =>
        character.Stats.GetHardPointStat(Id)?.SetPermanentIncrementFromEquip(this, (int)stack.GetStat(Id));

    public override void Removed(CharacterModel character, IInventoryStack stack) =>
        character.Stats.GetHardPointStat(Id)?.ResetPermanentIncrementFromEquip(this);
}
