using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>An impact that changes one of the target's combat shares for a while.</summary>
public abstract class ShareScenarioEffectDescription(RawNode node) : TimedScenarioEffectDescription(node)
{
    public float Value { get; } = node.GetFloat("param");
}

/// <summary>Throws a share of each hit back.</summary>
[TypeKey<ScenarioEffectDescription>("damage_reflection")]
public sealed class DamageReflectionScenarioEffectDescription(RawNode node) : ShareScenarioEffectDescription(node);

/// <summary>Raises the damage dealt.</summary>
[TypeKey<ScenarioEffectDescription>("increase_damage")]
public sealed class IncreaseDamageScenarioEffectDescription(RawNode node) : ShareScenarioEffectDescription(node);

/// <summary>Raises resistance and armour.</summary>
[TypeKey<ScenarioEffectDescription>("increase_defence")]
public sealed class IncreaseDefenceScenarioEffectDescription(RawNode node) : ShareScenarioEffectDescription(node);

/// <summary>Lowers the damage dealt.</summary>
[TypeKey<ScenarioEffectDescription>("reduce_damage")]
public sealed class ReduceDamageScenarioEffectDescription(RawNode node) : ShareScenarioEffectDescription(node);

/// <summary>Absorbs a share of each hit.</summary>
[TypeKey<ScenarioEffectDescription>("damage_resistance")]
public sealed class DamageResistanceScenarioEffectDescription(RawNode node) : ShareScenarioEffectDescription(node);

/// <summary>Makes a share of the target's attacks miss.</summary>
[TypeKey<ScenarioEffectDescription>("miss")]
public sealed class MissScenarioEffectDescription(RawNode node) : ShareScenarioEffectDescription(node);
