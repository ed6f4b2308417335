/*
 * Holds the design data of one item type, read from its node and linked to other registry tables
 * while the object is constructed. The properties here have no setters, so a link is looked up
 * once, and an entry missing from its table at that moment isn't picked up later. Several optional
 * parts depend on whether their key is present and are null without it, which the queries of this
 * class use as a test. The static helpers at the end serve the initializers, which can't use
 * instance members, and so take the node, id or registry as arguments. Kinds of items derive from
 * this class and are told apart by their type key.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Items;

/// <summary>A type of item. This base kind is the single item, which is neither counted nor worn down.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
[TypeKey<InventoryStackDescription>("single")]
public partial class InventoryStackDescription(string id, RawNode node, References references) : TypedDescription(id, node)
{
    /// <summary>
    /// Null for a type that has no disguise; ViewAt relies on this to return the type's own values
    /// at every level.
    /// </summary>
    private readonly DynamicViewDescription? _dynamicView = node.ContainsKey("dynamic_view") ? new(node.GetNode("dynamic_view")) : null;

    public Version Version { get; } = new(node.GetString("version"));

    /// <summary>The most items in one stack.</summary>
    public int MaxAmount { get; } = ReadMaxAmount(node);

    /// <summary>Stays out of a dead character's loot; worn items of such a type get no instance id.</summary>
    public bool CanNotBeDropped { get; } = node.GetBool("can_not_be_dropped");

    /// <summary>
    /// The real tier, which filters compare. What a player is shown comes from GetTier, which may
    /// give the disguise's tier instead.
    /// </summary>
    public int Tier { get; } = node.GetInt("tier");
    public Rarity Rarity { get; } = node.GetEnum<Rarity>("rarity");

    /// <summary>What tag cells and filters match.</summary>
    public HashSet<string> Tags { get; } = [.. node.GetStringList("tags")];

    /// <summary>What resource objects and sieges ask of a tool.</summary>
    public HashSet<string> ToolTags { get; } = [.. node.GetStringList("tool_tags")];

    /// <summary>
    /// These ids are read from the same keys as the descriptions resolved below.
    /// </summary>
    public string WeaponId { get; } = node.GetString("weapon_id");
    public string ToolId { get; } = node.GetString("tool_id");
    public string AugmentationId { get; } = node.GetString("augmentation_id");
    public string PetEggId { get; } = node.GetString("pet_egg_id");

    /// <summary>
    /// Found by the item's own id, not by a key in its node, so an entry in the behaviour table
    /// must carry the same id as the item that it belongs to.
    /// </summary>
    public InventoryItemBehaviourDescription? UseBehaviour { get; } = references.InventoryItemBehaviourDescriptions.GetValueOrDefault(id);

    /// <summary>
    /// Not null even for a type without a stats record: it then gets an empty set, so
    /// HasMutableStats and HasFluctuations are false and the score is 0.
    /// </summary>
    public InventoryStackStatsDescription StatsDescription { get; } = references.InventoryStackStats.GetValueOrDefault(id) ?? new(id, []);

    public WeaponDescription? WeaponDescription { get; } = references.Weapons.GetOptional(node, "weapon_id");
    public ToolDescription? ToolDescription { get; } = references.Tools.GetOptional(node, "tool_id");
    public AugmentationDescription? AugmentationDescription { get; } = references.Augmentations.GetOptional(node, "augmentation_id");
    public PetEggDescription? PetEggDescription { get; } = references.PetEggs.GetOptional(node, "pet_egg_id");
    public ElementDescription? Element { get; } = references.Elements.GetOptional(node, "element");

    /// <summary>
    /// Built from a node nested in the item's own, not looked up by id. Its mere presence makes the
    /// item equipment, unless the item is dynamite.
    /// </summary>
    public EquipBehaviour? EquipBehaviour { get; } =
        node.ContainsKey("equip_behaviour") ? references.BuildTypedDescription<EquipBehaviour>(node.GetNode("equip_behaviour")) : null;

    public FoodPermanentBonusDescription? FoodPermanentBonusDescription { get; } =
        references.FoodPermanentBonuses.GetOptional(node, "food_permanent_bonus_id");

    /// <summary>
    /// An item may have several; AnyFoodTemporaryBonusDescription gives the first of them or null.
    /// </summary>
    public List<FoodTemporaryBonusDescription> FoodTemporaryBonusDescriptions { get; } =
        references.FoodTemporaryBonuses.GetAll(node, "food_temporary_bonus_ids");

    public InventoryStackPlayerEquipDescription? PlayerEquip { get; } =
        node.ContainsKey("player_equip") ? new(node.GetNode("player_equip")) : null;

    /// <summary>
    /// A missing term shows up as the literal word, so the text isn't null.
    /// </summary>
    public string Name { get; } = node.GetTerm("name", null) ?? "Name";
    /// <summary>
    /// Without a wrapped term this takes the string stored under the key of the name, and the word
    /// itself only if that is missing too.
    /// </summary>
    public string NameWithWrapping { get; } = node.GetTerm("name_with_wrapping", null) ?? node.GetString("name", "Name");
    public string Description { get; } = node.GetTerm("description", null) ?? "Description";
    public string FullDescription { get; } = node.GetTerm("full_description", null) ?? "FullDescription";
    public string ProductionSourceDescription { get; } = node.GetTerm("product_source_description");
    public string UseBehaviourButtonText { get; } = node.GetTerm("use_behaviour_button_text");
    public string CodexName { get; } = node.GetTerm("codex_name");
    public string CodexDescription { get; } = node.GetTerm("codex_description");

    /// <summary>Where the tooltip says that the item is found.</summary>
    public List<string> SourceLocations { get; } = node.GetIds<GlobalMapLocationDescription>("source_locations");

    public List<string> SourceLocationNames { get; } = node.GetTerms("source_location_names");

    public string Sprite { get; } = node.GetAddress("sprite");
    public string SecondSprite { get; } = node.GetAddress("second_sprite");
    public string ProductionSourceIcon { get; } = node.GetAddress("product_source_icon");
    /// <summary>
    /// Null, not an empty address, when the key is absent, so the two cases can be told apart.
    /// </summary>
    public string? SatellitePrefabPath { get; } =
        node.ContainsKey("satellite_prefab_path") ? node.GetAddress("satellite_prefab_path") : null;
    public InventoryStackDropDescription? Drop { get; } = node.ContainsKey("drop") ? new(node.GetNode("drop"), references) : null;

    /// <summary>What the item puts on its wearer's body.</summary>
    public List<CustomizationPartDescription> Bodyparts { get; } = ReadBodyparts(node, references);

    /// <summary>
    /// The sound id sits one level deeper, in a node of its own. The same node and key also resolve
    /// the audio views below.
    /// </summary>
    public string SoundUseId { get; } = node.TryGetNode("sound_use").GetString("sound_id");
    public string SoundEquipId { get; } = node.TryGetNode("sound_equip").GetString("sound_id");
    public AudioView? SoundUse { get; } = references.AudioViews.GetOptional(node.TryGetNode("sound_use"), "sound_id");
    public AudioView? SoundEquip { get; } = references.AudioViews.GetOptional(node.TryGetNode("sound_equip"), "sound_id");

    public bool ShowAmounts { get; } = node.GetBool("show_amounts");
    public bool ShowDescription { get; } = node.GetBool("show_description");
    public bool ShowStats { get; } = node.GetBool("show_stats");
    public bool ShowInCodex { get; } = node.GetBool("show_in_codex");
    public bool ShowTierInInventory { get; } = node.GetBool("show_tier_in_inventory");
    /// <summary>
    /// Hides the source workbench at every level; ShouldHideSourceWb combines it with the flag of
    /// the disguise.
    /// </summary>
    public bool HideSourceWbInTooltip { get; } = node.GetBool("hide_source_wb_in_tooltip");
    public bool UsePremiumBg { get; } = node.GetBool("use_premium_bg");
    public bool InjunTechnologies { get; } = node.GetBool("injun_technologies");
    public bool CanRerollByAd { get; } = node.GetBool("can_reroll_by_ad");

    /// <summary>Accepted as fuel by a clan's defence slots.</summary>
    public bool IsLegacyClanFood { get; } = node.GetBool("legacy_clan_food");

    /// <summary>Moved by the VIP's "put all" button.</summary>
    public bool VipPutAll { get; } = node.GetBool("vip_put_all");

    public bool QuickLootEquip { get; } = node.GetBool("quick_loot_equip");
    public bool EquipFromWarehouseCell { get; } = node.GetBool("equip_from_warehouse_cell");

    /// <summary>The sort key in the inbox.</summary>
    public int OrdersSortingOrder { get; } = node.GetInt("orders_sorting_order");

    public int CollectionShopPrice { get; } = node.GetInt("collection_shop_price");

    /// <summary>From this level of the story pass on, and up to <see cref="MaxBpLvlToSteal"/>, invaders may steal the item.</summary>
    public int MinBpLvlToSteal { get; } = node.GetInt("min_bp_lvl_to_steal");

    /// <summary>
    /// Inclusive. If it is lower than the minimum, CanSteal is false at every level.
    /// </summary>
    public int MaxBpLvlToSteal { get; } = node.GetInt("max_bp_lvl_to_steal");
    public int InvasionStealWeight { get; } = node.GetInt("invasion_steal_weight");

    /// <summary>The element of the first of the item's stats that protects its wearer from one.</summary>
    public ElementDescription? ElementResistanceStatElement { get; } =
        FindEquipStat<ElementResistanceStatEquipStatDescription>(id, references)?.Element;

    /// <summary>The element of the first of the item's stats that strengthens the pets of one.</summary>
    public ElementDescription? ElementEffectivenessStatElement { get; } =
        FindEquipStat<PocketPetElementEffectivenessStatEquipDescription>(id, references)?.Element;

    /// <summary>
    /// Without the key the amount is 1, which passes both checks for every type. An amount of 0
    /// fails the first check; 20 passes both for the type 'limited' but fails the second for
    /// 'single'.
    /// </summary>
    private static int ReadMaxAmount(RawNode node)
    {
        int amount = node.GetInt("max_amount", 1);
        node.Require(amount >= 1, "max_amount", "a stack holds at least one item");
        // The type is read from the node because this runs in an initializer, where the object
        // can't be asked for its class.
        node.Require(amount <= 1 || node.GetString("type") == "limited", "max_amount", "only items of the type 'limited' stack");
        return amount;
    }

    /// <summary>
    /// Joins the two ways in which a node can name body parts: a list under one key and a single
    /// part under another.
    /// </summary>
    private static List<CustomizationPartDescription> ReadBodyparts(RawNode node, References references)
    {
        var parts = references.Customization.Parts.GetAll(node, "bodyparts");
        // A part named under both keys is added once only. The single part comes last, after those
        // of the list.
        if (references.Customization.Parts.GetOptional(node, "bodypart") is { } part && !parts.Contains(part))
            parts.Add(part);
        return parts;
    }

    /// <summary>
    /// Goes through the item's stats in the order of their keys and returns the first whose equip
    /// effect is of the wanted kind. Stats that are unknown to the registry or have no equip effect
    /// yield null, which OfType drops. The result is null if the item has no stats record or no
    /// stat matches. It reads the table instead of StatsDescription, which an initializer can't
    /// reach.
    /// </summary>
    private static T? FindEquipStat<T>(string id, References references)
        where T : EquipStatDescription =>
        references.InventoryStackStats.GetValueOrDefault(id)?.Stats.Keys
            .Select(statId => references.Stats.GetValueOrDefault(statId)?.Equip)
            .OfType<T>()
            .FirstOrDefault();
}
