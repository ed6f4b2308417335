using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Starts projectile scenarios, which deal the damage.</summary>
[TypeKey<WeaponAttackActionDescription>("scenario")]
public sealed class ScenarioWeaponAttackActionDescription(string id, RawNode node, References references)
    : WeaponAttackActionDescription(id, node)
{
    public List<ProjectileScenarioDescription> ProjectileScenarios { get; } =
        references.ProjectileScenarios.GetAll(node, "projectile_scenarios");

    /// <summary>How far a shot without a target flies.</summary>
    public float MissShotDistance => 5;
}
