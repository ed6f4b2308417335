/*
 * Holds the arrow, blast effect, radius and damage of the exploding shots. The damage is kept as a
 * multiple of the run's reference damage, and GetDamage supplies the same whole number to callers
 * and to the description text.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>Arrows explode.</summary>
[TypeKey<SpiritCaveAbilityDescription>("tnt_archer")]
public sealed class TntArcherSpiritCaveAbilityDescription(string id, RawNode node, References references)
    : SpiritCaveAbilityDescription(id, node)
{
    private readonly float _damage = node.GetFloat("damage");

    public string ArrowPrefab { get; } = node.GetAddress("arrow_prefab");
    public FxView? DamageFx { get; } = references.FxViews.GetOptional(node, "damage_fx");
    public float Radius { get; } = node.GetFloat("radius");

    public int GetDamage(World world) => Scale(_damage, world);

    protected override object[] GetNumbers(int level, World world) => [GetDamage(world)];
}
