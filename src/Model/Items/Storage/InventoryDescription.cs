/*
 * Builds the cell layout while it is constructed, either from a "cells" node, whose keys become
 * the cell ids, or from a count and one shared cell description.
 */
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Items;

/// <summary>The layout of an inventory: its cells one by one, or a number of like cells.</summary>
public sealed class InventoryDescription : Description
{
    public InventoryDescription(string id, RawNode node)
        : base(id)
    {
        Version = new Version(node.GetString("version"));
        if (node.ContainsKey("cells"))
        {
            var cells = node.GetNode("cells");
            foreach (string cellId in cells.Keys)
                AddCell(cellId, cells.GetNode(cellId));
            // An explicit list wins: "inventory_size" is not even read then.
            return;
        }

        int size = node.GetInt("inventory_size");
        // A size of 3 makes three cells with ids from the indexes 0, 1 and 2; zero makes none.
        for (int i = 0; i < size; i++)
            AddCell(i.ToStringLookup(), node.GetNode("cell_description"));
    }

    public Version Version { get; }
    public Descriptions<InventoryCellDescription> Cells { get; } = [];

    private void AddCell(string cellId, RawNode node) => Cells.Add(cellId, new InventoryCellDescription(cellId, node));
}
