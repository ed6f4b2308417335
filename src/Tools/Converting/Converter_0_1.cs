/*
 * Wraps each entry of generation_layers in an item and puts these items, in their old order, into
 * the layer of a new root item. Root and children are made by the same MakeItem.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Converting;

/// <summary>A list of layers becomes a root item that places them.</summary>
public sealed class Converter_0_1() : BaseConverter(1)
{
    protected override void InnerConvert(RawNode root)
    {
        // Two layers become one root item whose "place" layer has two items, each with one of the
        // old layers in it.
        var items = new RawList(root.GetNodeList("generation_layers").Select(layer => MakeItem(layer)));
        root.Remove("generation_layers");
        root["gen_root_item"] = MakeItem(new RawNode { ["type"] = "place", ["name"] = "root", ["items"] = items, ["check_free_space"] = false });
    }

    private static RawNode MakeItem(RawNode layer) => new()
    {
        ["type"] = "simple",
        ["name"] = "",
        ["size"] = new RawList([0, 0, 0]),
        ["is_sphere"] = false,
        ["layer"] = layer,
    };
}
