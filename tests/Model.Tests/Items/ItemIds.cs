namespace Murvel.Model.Tests.Items;

/// <summary>Items of the game's content that tests use for what they are.</summary>
internal static class ItemIds
{
    /// <summary>Counted, 20 to a stack.</summary>
    public const string Herb = "mur_consumable_primary_herb_1";

    /// <inheritdoc cref="Herb"/>
    public const string Tonic = "mur_consumable_heal_tonic_1";

    /// <summary>Counted, 100 to a stack.</summary>
    public const string Wood = "mur_resourse_primary_wood_1";

    /// <inheritdoc cref="Wood"/>
    public const string Scrap = "mur_resourse_primary_scrap_1";

    public const string Sword = "mur_weapon_melee_sword_1_common";
    public const string Axe = "mur_tools_axe_1";
    public const string Ring = "mur_ring_1";
    public const string Fuse = "mur_quest_item_bombparts_2";
}
