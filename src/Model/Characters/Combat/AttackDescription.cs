using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>An attack that a creature can make: its weapon, and what it costs and earns in skill points.</summary>
public sealed class AttackDescription(string id, RawNode node, References references) : Description(id)
{
    public WeaponDescription Weapon { get; } = references.Weapons[node.GetString("weapon_id")];
    public double SkillPointAdd { get; } = node.GetDouble("skill_point_add");
    public double SkillPointCost { get; } = node.GetDouble("skill_point_cost");

    /// <summary>Null for an attack that windows don't list.</summary>
    public AttackViewDescription? View { get; } = node.ContainsKey("view") ? new AttackViewDescription(node.GetNode("view")) : null;
}

/// <summary>How an attack is shown to the player.</summary>
public sealed class AttackViewDescription(RawNode node)
{
    public string Name { get; } = node.GetTerm("name");
    public string Description { get; } = node.GetTerm("description");
    public string Icon { get; } = node.GetAddress("icon");
    public bool ShowHudNotify { get; } = node.GetBool("show_hud_notify");
    public float AttackPowerMod { get; } = node.GetFloat("attack_power_mod", 1);
}
