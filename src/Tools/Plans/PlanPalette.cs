/*
 * Decides the colour of each item on a plan and the order in which items are painted. LocationPlan
 * sorts by Layer, lowest first, then asks Of for the colour, so a higher layer hides a lower one.
 * In Layer, water and crossings are picked out before other terrain changes, which lie lowest: 0
 * if they are written in the object grid, otherwise -1. What no case names goes on top, at 5.
 */
using Murvel.Model.Places;
using Murvel.Platform.Rendering;

namespace Murvel.Tools.Plans;

/// <summary>The colours of a plan, and which things are drawn over which.</summary>
internal static class PlanPalette
{
    /// <summary>By a part of the item's id; the first that fits.</summary>
    private static readonly (string Part, string Color)[] ById =
    [
        ("terrain_road", "#c9ae7c"), ("terrain_clearing", "#bfae85"), ("terrain_yard", "#bfae85"),
        ("terrain_sand", "#e3d8b0"), ("terrain_scree", "#9c968c"),
        ("terrain_hay", "#e8c84c60"), ("terrain_lush", "#2c8c4860"), ("terrain_furrow", "#c9ae7c"), ("terrain_dry_stream", "#e3d8b0"),
        ("terrain_hill", "#ffffff30"), ("terrain_stream", "#7fbfe0"), ("terrain_ice", "#b5e0f2"), ("terrain_ford", "#a6cfd0"),
        ("terrain_water", "#3f7fbf"), ("bridge_", "#7a4e26"), ("wall_hedge", "#2f5a2a"), ("wall_thicket", "#21421f"),
        ("wall_frost", "#667f99"), ("wall_", "#55483f"), ("prop_lantern", "#ffe27a"), ("prop_glow", "#7fe8ff"), ("prop_", "#3a3a44"),
        ("zone_", "#a040a050"), ("cover_rails", "#303030"), ("cover_", "#ffffff48"), ("exit_", "#ff20c0"), ("fixture_", "#ff9020"),
        ("_machines", "#e01818"), ("_boss_", "#700020"), ("mur_npc_", "#00e0e0"), ("mur_spawn_", "#ff8fb0"),
        ("_tree_", "#1f8a3a"), ("_wood_", "#8a5a2a"), ("_stone_", "#707880"), ("_ore_", "#b05a30"), ("_scrap_", "#506080"),
        ("_chromite_", "#d0d8e8"), ("_carbide_", "#283048"), ("_silicon_", "#7898d0"), ("_rod_", "#b08830"), ("_chemical_", "#20a090"),
        ("_reagent_", "#90c030"), ("_abrasive_", "#e8e0c8"), ("_fiber_", "#c8d840"), ("_herb_", "#50e0a0"), ("_berries_", "#b03070"),
    ];

    /// <summary>The ground of the tiers 1 to 4.</summary>
    private static readonly string[] Seasons = ["#8fbf6a", "#9aab4c", "#b98d5a", "#dde6ee"];

    /// <summary>
    /// Printed by PlanSheet beside the picture. It is plain text, so a colour changed in Of or ById
    /// has to be changed here too.
    /// </summary>
    public const string Key =
        "pink: exits; white: entrances; purple: buildings; yellow: loot; red: machines and bosses; rose: murvels; cyan: people; "
        + "green, grey and brown: resources; dark: walls and props; rings: what may grow or spawn; shaded: out of reach";

    /// <summary>
    /// A tier that is null or no number gets the first colour. Numbers are clamped to 1 to 4 before
    /// they become an index: "7" gives index 3, "0" gives index 0.
    /// </summary>
    public static Color Ground(string? tier) => Color.Parse(Seasons[int.TryParse(tier, out var number) ? Math.Clamp(number, 1, 4) - 1 : 0]);

    /// <summary>
    /// The item's type goes before its id. In ById a narrow part must stand before a wider one: an
    /// id with "wall_hedge" also contains "wall_", and the first match wins. Without a match,
    /// Array.Find returns an empty pair whose colour is null, which leads to the blue at the end.
    /// </summary>
    public static Color Of(GenItem item) => Color.Parse(item.ItemType switch
    {
        ItemType.Building => "#8040e0",
        ItemType.EntranceSlot => "#ffffff",
        ItemType.Loot or ItemType.DragBox => "#ffd000",
        _ => Array.Find(ById, entry => item.ItemId.Contains(entry.Part)).Color ?? "#3060d0",
    });

    /// <summary>Higher layers are drawn later.</summary>
    public static int Layer(GenItem item) => GroundMap.KindOf(item) switch
    {
        GroundKind.Water => 1,
        GroundKind.Crossing => 2,
        _ when item.ItemType == ItemType.TerrainMod => item.Node.WriteInObjectGrid ? 0 : -1,
        GroundKind.Open when item.ItemType == ItemType.Decor && item is not RouteGenItem => 3,
        GroundKind.Solid or GroundKind.Clearable => 4,
        _ => 5,
    };
}
