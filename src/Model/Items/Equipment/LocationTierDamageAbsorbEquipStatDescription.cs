/*
 * Registers the worn stack's value as damage absorption for one location tier, and takes it back
 * when the stack comes off.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Protects the wearer from a share of all damage in the locations of one tier.</summary>
[TypeKey<EquipStatDescription>("location_tier_damage_absorb")]
public sealed class LocationTierDamageAbsorbEquipStatDescription(string id, RawNode node) : EquipStatDescription(id, node)
{
    private readonly string _locationTierId = node.GetString("location_tier");

    /// <summary>
    /// Tier and stack together identify the modifier, so Removed has to be called with the stack
    /// that was passed here.
    /// </summary>
    public override void Weared(CharacterModel character, IInventoryStack stack) =>
        character.Stats.LocationTierDamageAbsorb.SetModifier(_locationTierId, stack, stack.GetStat(Id));

    public override void Removed(CharacterModel character, IInventoryStack stack) =>
        character.Stats.LocationTierDamageAbsorb.ResetModifier(_locationTierId, stack);
}
