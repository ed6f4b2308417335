/*
 * Collects what is needed to present a character: prefabs, sounds, portraits, name, health bar,
 * phrases and the tags and ids for interacting with it. Almost everything is read and resolved in
 * the property initialisers and stays fixed. The two id sets are different: they start empty and
 * are filled from outside, so their content is complete only after loading. The two methods at the
 * end choose a portrait by emotion and a title by rarity.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Pets;

/// <summary>How a character looks, sounds and is marked, apart from what it is.</summary>
public sealed class AvatarViewDescription(string id, RawNode node, References references) : Description(id)
{
    public Version Version { get; } = node.GetVersion();
    public string Name { get; } = node.GetTerm("name");
    public List<string> Prefabs { get; } = node.GetAddresses("prefabs");
    public string DeathAnimations { get; } = node.GetString("death_animations");
    public AvatarSoundsViewDescription Sounds { get; } = references.AvatarSoundsView[node.GetString("avatar_sounds")];
    public string LootIcon { get; } = node.GetAddress("loot_icon");

    /// <summary>Picks what happens when the player uses the character; <see cref="DeathControllerTag"/> does for its body.</summary>
    public string UseControllerTag { get; } = node.GetString("use_controller_tag");

    /// <summary>
    /// Falls back to "character", so a body has a controller even when the data names none;
    /// UseControllerTag has no such fallback.
    /// </summary>
    public string DeathControllerTag { get; } = node.GetString("death_controller_tag", "character");
    public bool IsRandomName { get; } = node.GetBool("is_random_name");
    public bool IsQuestName { get; } = node.GetBool("is_quest_name");
    public bool IsBot { get; } = node.GetBool("is_bot");
    public bool ShowName { get; } = node.GetBool("show_name");
    public bool IsAnimal { get; } = node.GetBool("is_animal");
    public bool IsCinematicMode { get; } = node.GetBool("is_cinematic_mode");
    public List<int> MovementMode { get; } = node.GetIntList("movement_mode");
    public string MobTypeIcon { get; } = node.GetAddress("mob_type_icon");
    public string BossTypeIcon { get; } = node.GetAddress("boss_type_icon");
    public bool UseSpecialHpBar { get; } = node.GetBool("use_special_hp_bar");
    public bool ShowCharacterMarkerHealthBar { get; } = node.GetBool("show_character_marker_health_bar");
    public string NamePoolId { get; } = node.GetId<NamePoolDescription>("name_pool_id");

    /// <summary>
    /// Needs at least four numbers, though the fourth is ignored and the bar is always opaque: 255,
    /// 51, 0, 128 becomes 1, 0.2, 0, 1. With three or fewer the colour is null. Dividing by 255f
    /// rather than 255 keeps the fractions, which integer division would drop.
    /// </summary>
    public Vector4? ColorHpBar { get; } =
        node.GetIntList("color_hp_bar") is [var r, var g, var b, _, ..] ? new Vector4(r / 255f, g / 255f, b / 255f, 1) : null;

    /// <summary>The level shown is this plus <see cref="LevelScale"/> times the character's.</summary>
    public int Level { get; } = node.GetInt("level");

    /// <summary>
    /// With Level 5 and LevelScale 2, a level 10 character is shown as 25; with LevelScale 0 it is
    /// shown as 5 at any level.
    /// </summary>
    public int LevelScale { get; } = node.GetInt("level_scale");
    /// <summary>
    /// Falls back to 1, so a bar without a scale in the data keeps its normal size.
    /// </summary>
    public float HpBarScale { get; } = node.GetFloat("hp_bar_scale", 1);
    public List<string> Phrases { get; } = node.GetTerms("phrases");
    public List<string> UseControllerPhrases { get; } = node.GetTerms("use_controller_phrases");
    public bool Breath { get; } = node.GetBool("breath");
    /// <summary>
    /// True unless the data turns it off, in contrast to the other flags here.
    /// </summary>
    public bool UseAfterDeath { get; } = node.GetBool("use_after_death", true);
    public MinimapViewDescription MinimapView { get; } = references.MinimapViews[node.GetString("minimap_view_id", "default")];
    public string PortraitIcon { get; } = node.GetAddress("portrait_icon");
    /// <summary>
    /// Falls back to the neutral portrait, as does the negative one, so GetPortraitIcon needs no
    /// check for a missing emotion.
    /// </summary>
    public string PortraitPositiveIcon { get; } = node.GetAddress("portrait_positive_icon", node.GetAddress("portrait_icon"));
    public string PortraitNegativeIcon { get; } = node.GetAddress("portrait_negative_icon", node.GetAddress("portrait_icon"));
    public string PortraitHairLayer { get; } = node.GetAddress("portrait_hair_layer");
    public string PortraitSkinLayer { get; } = node.GetAddress("portrait_skin_layer");
    public string PortraitDescription { get; } = node.GetTerm("portrait_description");
    public string QuestPoolId { get; } = node.GetString("quest_pool_id");
    public string KioskId { get; } = node.GetString("kiosk_id");
    public string TraderId { get; } = node.GetString("trader_id");
    public bool UsePlayersCustomization { get; } = node.GetBool("use_players_customization");
    public Rarity Rarity { get; } = node.GetEnum<Rarity>("rarity");

    /// <summary>
    /// Null when the data offers no looks to draw from, so check it before asking for defaults or
    /// draws.
    /// </summary>
    public AvatarViewCustomizationDescription? Customization { get; } =
        node.GetNode("customization", noFail: true) is { } customization ? new(customization, references) : null;

    public string PreviewPlace { get; } = node.GetString("preview_place");
    public string DeathEffect { get; } = node.GetString("death_effect", "ragdoll");

    /// <summary>Each conversation adds itself while the design data loads.</summary>
    public HashSet<string> ConversationIds { get; } = [];

    /// <summary>
    /// Like ConversationIds, a set, so adding the same id twice does no harm.
    /// </summary>
    public HashSet<string> FinishQuestIds { get; } = [];

    /// <summary>
    /// The emotion must match exactly, in lower case; null or an unknown word gives the neutral
    /// portrait.
    /// </summary>
    public string GetPortraitIcon(string? emotion) => emotion switch
    {
        "positive" => PortraitPositiveIcon,
        "negative" => PortraitNegativeIcon,
        _ => PortraitIcon,
    };

    /// <summary>
    /// Returns the key of a term, not the text itself. Any shiny above 0 counts the same, so 1 and
    /// 3 give the same title for a rarity. The shiny title of a common creature doesn't name its
    /// rarity, while the others do. A new rarity gets an empty string until it has a case here.
    /// </summary>
    public string GetAvatarRarityTitleTerm(int shiny) => Rarity switch
    {
        Rarity.Common => shiny > 0 ? "ui_murvel_shiny_title" : "ui_murvel_common_title",
        Rarity.Rare => shiny > 0 ? "ui_murvel_shiny_rare_title" : "ui_murvel_rare_title",
        Rarity.Epic => shiny > 0 ? "ui_murvel_shiny_epic_title" : "ui_murvel_epic_title",
        Rarity.Mythic => shiny > 0 ? "ui_murvel_shiny_mythic_title" : "ui_murvel_mythic_title",
        _ => "",
    };
}
