using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Which items a warehouse keeps, and how many of each.</summary>
public sealed class WarehouseDescription : Description
{
    public WarehouseDescription(string id, RawNode node, References references)
        : base(id)
    {
        foreach (var cell in node.GetNodeList("cells").Select(cell => new WarehouseCellDescription(cell, references)))
            Cells.Add(cell.Id, cell);
    }

    /// <summary>By item id.</summary>
    public Descriptions<WarehouseCellDescription> Cells { get; } = [];
}
