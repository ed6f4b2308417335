using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>What a projectile does in flight.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class ProjectileLogicDescription(RawNode node) : TypedDescription("", node)
{
    public virtual void CacheDependencies(References references)
    {
    }
}

/// <summary>Hits what it touches and flies on.</summary>
// Unused: it changes nothing in flight, as projectiles hit at their end.
[TypeKey<ProjectileLogicDescription>("collide_hit")]
public sealed class CollideHitProjectileLogicDescription(RawNode node) : ProjectileLogicDescription(node);

/// <summary>Ends at the first target that it touches.</summary>
[TypeKey<ProjectileLogicDescription>("collide_hit_destroy")]
public sealed class CollideHitDestroyProjectileLogicDescription(RawNode node) : ProjectileLogicDescription(node);

/// <summary>Starts another scenario.</summary>
public abstract class ScenarioProjectileLogicDescription(RawNode node) : ProjectileLogicDescription(node)
{
    private readonly string _scenarioId = node.GetId<ProjectileScenarioDescription>("param");

    public ProjectileScenarioDescription Scenario { get; private set; } = null!;

    public override void CacheDependencies(References references) => Scenario = references.ProjectileScenarios[_scenarioId];
}

/// <summary>Starts the scenario again and again as it flies.</summary>
[TypeKey<ProjectileLogicDescription>("timer_scenario")]
public sealed class TimeScenarioProjectileLogicDescription(RawNode node) : ScenarioProjectileLogicDescription(node)
{
    /// <summary>Seconds between two starts.</summary>
    public float Delay { get; } = node.GetFloat("param2");
}

/// <summary>Starts the scenario where it collides, and ends.</summary>
[TypeKey<ProjectileLogicDescription>("collide_scenario")]
public sealed class CollideScenarioProjectileLogicDescription(RawNode node) : ScenarioProjectileLogicDescription(node);
