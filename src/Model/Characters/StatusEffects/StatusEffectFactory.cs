/*
 * Looks up the type string of the settings among the registered variants of StatusEffect, builds
 * the match from the settings and the world, and throws for an unknown type.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>Makes the kind of effect that a status effect type names.</summary>
public static class StatusEffectFactory
{
    public static IEnumerable<string> Keys => ModelFactoryManager.Factory.VariantsOf(typeof(StatusEffect)).Keys;

    /// <summary>
    /// The var pattern always matches, so ContainsKey alone decides.
    /// </summary>
    public static StatusEffect Create(StatusEffectSettings settings, World world) =>
        settings.TypeDescription.Type is var type && ModelFactoryManager.Factory.ContainsKey<StatusEffect>(type)
            ? ModelFactoryManager.Build<StatusEffect>(type, settings, world)
            : throw new ArgumentException($"Unknown StatusEffect type: {type}");
}
