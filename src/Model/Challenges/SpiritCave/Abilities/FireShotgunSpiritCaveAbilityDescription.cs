using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>A shotgun sets its targets on fire.</summary>
[TypeKey<SpiritCaveAbilityDescription>("fire_shotgun")]
public sealed class FireShotgunSpiritCaveAbilityDescription(string id, RawNode node, References references)
    : SpiritCaveAbilityDescription(id, node)
{
    public FxView? ShotFx { get; } = references.FxViews.GetOptional(node, "shot_fx");

    /// <summary>The damage of each period, as a multiple of the reference damage.</summary>
    public float DamageModifier { get; } = node.GetFloat("damage_modifier");

    public float Duration { get; } = node.GetFloat("duration");
    public float Period { get; } = node.GetFloat("period");

    public int GetDamage(World world) => Scale(DamageModifier, world);

    protected override object[] GetNumbers(int level, World world) => [GetDamage(world)];
}
