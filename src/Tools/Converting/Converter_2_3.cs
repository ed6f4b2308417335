/*
 * Gives each voronoi component starting values for water, rocks and roads, and then sets the
 * terrain fields of the root, one of which depends on the components of the whole tree.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Converting;

/// <summary>Regions get chances for water, rocks and roads, and the terrain says how it is made.</summary>
public sealed class Converter_2_3() : BaseConverter(3)
{
    /// <summary>
    /// The item_type of a component that changes the terrain.
    /// </summary>
    private const int TerrainMod = 12;

    protected override void InnerConvert(RawNode root)
    {
        foreach (var (_, voronoi) in ComponentsOf(root, "voronoi"))
        {
            (voronoi["lake_chance"], voronoi["river_chance"]) = (0f, 0f);
            (voronoi["center_rocks_chance"], voronoi["border_rocks_chance"], voronoi["roads_chance"]) = (1f, 1f, 1f);
        }

        root.Remove("ground_elevation");
        root["terrain_height_map_generation"] = 0;
        // One such component anywhere in the tree is enough to set the field below to 1.
        var changesTerrain = BFSGenNode(root).Any(item => item.GetNodeList("components").Exists(part => part.GetInt("item_type") == TerrainMod));
        root["terrain_mix_map_generation"] = changesTerrain ? 1 : 0;
    }
}
