/*
 * Reads one death effect and resolves its two views by id while it is being built, so the tables
 * of effects and materials must be filled before this one.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>How a character is seen to die.</summary>
public sealed class DeathEffectDescription(string id, RawNode node, References references) : Description(id)
{
    public DeathType DeathType { get; } = node.GetEnum<DeathType>("death_type");
    /// <summary>
    /// May be null, as may the material view, so callers check each on its own.
    /// </summary>
    public FxView? FxView { get; } = references.FxViews.GetOptional(node, "fx_view_id");
    public MaterialViewDescription? MaterialView { get; } = references.MaterialViews.GetOptional(node, "material_view_id");
    public bool ArenaProjectile { get; } = node.GetBool("arena_projectile");
}

/// <summary>What moves a dying body.</summary>
public enum DeathType
{
    Ragdoll = 0,
    Animation = 1,
}
