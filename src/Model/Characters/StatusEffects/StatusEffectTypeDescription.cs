using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>A status effect as the design defines it: its kind, how it gets along with other effects, and how it is shown.</summary>
public sealed class StatusEffectTypeDescription(string id, RawNode node, References references) : Description(id)
{
    /// <summary>The key of the kind that implements it.</summary>
    public string Type { get; } = node.GetKind<StatusEffect>("type");

    /// <summary>Effects of one slot block each other, unless they allow multiple or replace the existing.</summary>
    public string Slot { get; } = node.GetString("slot");

    /// <summary>The id of the spirit cave's ability that makes the player immune.</summary>
    public string StatusEffectAbility { get; } = node.GetString("status_effect_ability");

    public CharacterMarkerView? CharacterMarkerView { get; } =
        references.CharacterMarkerViews.GetOptional(node, "character_marker_view_id");

    public bool ShowCharacterMarkerNoPlayer { get; } = node.GetBool("show_character_marker_no_player");
    public string LegacyCharacterMarkerKey { get; } = node.GetString("legacy_character_marker_key");

    public StatusBarItemViewDescription? StatusBarItemView { get; } =
        references.StatusBarItemViews.GetOptional(node, "status_bar_item_view_id");

    public MaterialViewDescription? PlayMaterialView { get; } = references.MaterialViews.GetOptional(node, "play_material_view_id");
    public FxView? PlayFxView { get; } = references.FxViews.GetOptional(node, "play_fx_view_id");
    public bool PlayCharacterElementSpawnFx { get; } = node.GetBool("play_character_element_spawn_fx");
    public bool PlayCharacterElementDespawnFx { get; } = node.GetBool("play_character_element_despawn_fx");
    public float FxViewCharacterRadiusScaleMul { get; } = node.GetFloat("fx_view_character_radius_scale_mul");
    public float FxViewYOffset { get; } = node.GetFloat("fx_view_y_offset");
    public bool FxViewUseCharacterScaleRotation { get; } = node.GetBool("fx_view_use_character_scale_rotation");
    public bool FxViewSoftInterruptOnDisable { get; } = node.GetBool("fx_view_soft_interrupt_on_disable");
    public IReadOnlyList<AudioView> Sounds { get; } = references.AudioViews.GetAll(node, "sounds");

    /// <summary>Whether it outlasts the end of a fight, at which other effects are cleared.</summary>
    public bool IsPersistent { get; } = node.GetBool("is_persistent");

    public bool AllowMultiple { get; } = node.GetBool("allow_multiple");
    public bool ReplaceExisting { get; } = node.GetBool("replace_existing");
    public string Category { get; } = node.GetString("category");
}
