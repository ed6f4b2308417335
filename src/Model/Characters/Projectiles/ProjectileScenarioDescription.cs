using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>
/// The script of a ranged or area action, which the battle scene plays. The first node holds the settings;
/// every node may add one behaviour in flight and one effect on impact.
/// </summary>
public sealed class ProjectileScenarioDescription(string id, List<RawNode> nodes, References references) : Description(id)
{
    /// <summary>Whom it targets, such as "enemy" or "ally_all".</summary>
    public string InputRule { get; } = nodes[0].GetString("input_rule");

    public float InputRange { get; } = nodes[0].GetFloat("input_range");
    public string Animation { get; } = nodes[0].GetString("animation");
    public float Cooldown { get; } = nodes[0].GetFloat("cooldown");
    public FxView? CastFx { get; } = references.FxViews.GetOptional(nodes[0], "cast_fx");

    /// <summary>Seconds from the start of the cast to the shot.</summary>
    public float FireDealy { get; } = nodes[0].GetFloat("fire_dealy");

    public FxView? FireFx { get; } = references.FxViews.GetOptional(nodes[0], "fire_fx");
    public string FireOrigin { get; } = nodes[0].GetString("fire_origin");
    public FxView? ProjectileFx { get; } = references.FxViews.GetOptional(nodes[0], "projectile_fx");

    public ProjectileMoveDescription? ProjectileMoveDescription { get; } =
        BuildAll<ProjectileMoveDescription>(nodes.Take(1), "move", references).FirstOrDefault();

    public IReadOnlyList<ProjectileLogicDescription> ProjectileLogicDescriptions { get; } =
        BuildAll<ProjectileLogicDescription>(nodes, "projectile_logic", references);

    public FxView? HitFx { get; } = references.FxViews.GetOptional(nodes[0], "hit_fx");
    public AudioView? HitSound { get; } = references.AudioViews.GetOptional(nodes[0], "hit_sound");

    public IReadOnlyList<ScenarioEffectDescription> HitEffectDescriptions { get; } =
        BuildAll<ScenarioEffectDescription>(nodes, "hit", references);

    /// <summary>Seconds after which a flight ends.</summary>
    public float LiveTime => ProjectileMoveDescription?.Duration ?? 0;

    /// <summary>Runs once the table is complete, so that scenarios may name each other and themselves.</summary>
    public void CacheDependencies(References references)
    {
        foreach (var logic in ProjectileLogicDescriptions)
            logic.CacheDependencies(references);
        foreach (var effect in HitEffectDescriptions)
            effect.CacheDependencies(references);
    }

    private static List<T> BuildAll<T>(IEnumerable<RawNode> nodes, string key, References references)
        where T : class =>
        [.. nodes.Where(node => node.ContainsKey(key)).Select(node => references.BuildTypedDescription<T>(node.GetNode(key)))];
}
