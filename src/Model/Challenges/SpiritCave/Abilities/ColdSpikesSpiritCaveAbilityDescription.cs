/*
 * Reads the share of a blow that the ice absorbs, the damage it returns and the views that go with
 * them. The returned damage is stored as a factor and turned into a number only when asked for,
 * since it depends on the world.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>A coat of ice that takes part of each blow and hurts the attacker.</summary>
[TypeKey<SpiritCaveAbilityDescription>("cold_spikes")]
public sealed class ColdSpikesSpiritCaveAbilityDescription(string id, RawNode node, References references)
    : SpiritCaveAbilityDescription(id, node)
{
    private readonly float _damageReturn = node.GetFloat("damage_return");

    public float DamageAbsorb { get; } = node.GetFloat("damage_absorb");
    public FxView? DamageReturnFx { get; } = references.FxViews.GetOptional(node, "damage_return_fx");
    public AudioView? DamageReturnSfx { get; } = references.AudioViews.GetOptional(node, "damage_return_sfx");
    public MaterialViewDescription? CharacterMaterial { get; } = references.MaterialViews.GetOptional(node, "material_view_id");

    /// <summary>
    /// The model and the ability's text both take the number from here, so what the player reads
    /// matches what the attacker suffers.
    /// </summary>
    public int GetDamageReturn(World world) => Scale(_damageReturn, world);

    protected override object[] GetNumbers(int level, World world) => [GetDamageReturn(world)];
}
