/*
 * Rebuilds each item so that its traits stand in a list of components. ConvertItem goes down the
 * tree from the root and adds at most three parts, in this order: what the item tells its parent's
 * layer, its init_data, and its own layer. The children move from the layer up to the item, and
 * the layer's type is handed down to them, because it decides which keys MakeLayerChild takes from
 * them.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Converting;

/// <summary>What an item is and does becomes a list of components.</summary>
public sealed class Converter_1_2() : BaseConverter(2)
{
    /// <summary>What an item tells the layer that it belongs to, by the type of the layer.</summary>
    private static readonly Dictionary<string, string[]> ChildKeys = new()
    {
        ["noise"] = ["weight", "unique_item", "min_max_rotation", "min_max_scale"],
        ["place"] = ["rotation", "scale", "generation_id"],
        ["points"] = ["weight", "unique_item"],
        ["voronoi"] =
        [
            "voronoi_type", "align_to_builder_grid", "voronoi_restrictions", "voronoi_main_landmark_type", "voronoi_landmark_exlude_group",
            "voronoi_landmark_biom",
        ],
        ["cave"] = ["cave_type", "cave_tile_type"],
        ["ref"] = [],
    };

    /// <summary>
    /// The root lies in no layer; the empty type keeps it from getting a part for one.
    /// </summary>
    protected override void InnerConvert(RawNode root) => ConvertItem(root.GetNode("gen_root_item"), parentLayerType: "");

    private static void ConvertItem(RawNode item, string parentLayerType)
    {
        item.Remove("type");
        var components = new RawList();
        if (parentLayerType.Length > 0)
            components.Add(MakeLayerChild(item, parentLayerType));

        // Read before init_data is removed. The flag is therefore true even if the data has
        // item_type 0 and is dropped by the next step.
        item["write_in_object_grid"] = item.ContainsKey("init_data");
        if (item.Remove("init_data", out var data) && data is RawNode made && made.GetInt("item_type") != 0)
            components.Add(made);

        var layerType = "";
        item.Remove("layer", out var value);
        if (value is RawNode layer)
        {
            layerType = layer.GetString("type");
            // The children must be lifted out before the layer loses its list, since the recursion
            // below reads them from the item.
            item["items"] = new RawList(layer.GetNodeList("items"));
            layer.Remove("items");
            layer.Remove("name");
            components.Add(layer);
        }
        else
        {
            item["items"] = new RawList();
        }

        item["components"] = components;
        foreach (var child in item.GetNodeList("items"))
            ConvertItem(child, layerType);
    }

    private static RawNode MakeLayerChild(RawNode item, string parentLayerType)
    {
        var component = new RawNode();
        if (!ChildKeys.TryGetValue(parentLayerType, out var keys))
            return component;

        // A child of a "points" layer with a weight gives a part of type "points_ch" that holds
        // the weight, which is then gone from the item. Keys that the item lacks are skipped, and
        // "ref" gives a part with a type alone.
        component["type"] = parentLayerType + "_ch";
        Move(item, component, keys);
        return component;
    }
}
