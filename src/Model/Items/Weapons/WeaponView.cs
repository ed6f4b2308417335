/*
 * Resolves a weapon's prefab addresses, sounds and effects from its view node when the weapon is
 * built. GetPrefabPath chooses between the two prefabs, so callers need not know whether a PBR one
 * is set.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>How a weapon looks and sounds.</summary>
public sealed class WeaponView(RawNode node, References references)
{
    private readonly string _prefabPbrId = node.GetAddress("prefab_pbr_id");

    public string PrefabCommonId { get; } = node.GetAddress("prefab_common_id");
    public List<AudioView> OnAttackStartSounds { get; } = references.AudioViews.GetAll(node, "attack_start_sounds");
    public List<AudioView> HitSounds { get; } = references.AudioViews.GetAll(node, "hit_sounds");
    public List<AudioView> HitEmptySounds { get; } = references.AudioViews.GetAll(node, "hit_empty_sounds");
    /// <summary>
    /// The attack_fx key is only a flag; the effect's own settings are read from this same node,
    /// under keys that begin with attack_fx_.
    /// </summary>
    public WeaponViewAttackFxDescription? AttackFx { get; } = node.GetBool("attack_fx") ? new(node, references) : null;
    public FxView? ImpactFx { get; } = references.FxViews.GetByKeyIfContains(node, "impact_fx");

    /// <summary>
    /// An empty PBR address falls back to the common one even when pbr is true.
    /// </summary>
    public string GetPrefabPath(bool pbr) => pbr && _prefabPbrId.Length > 0 ? _prefabPbrId : PrefabCommonId;
}
