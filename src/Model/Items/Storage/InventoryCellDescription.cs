using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>One cell of an inventory's layout: "simple", "tag" or "equip".</summary>
public sealed class InventoryCellDescription : TypedDescription
{
    public InventoryCellDescription(string id, RawNode node)
        : base(id, node)
    {
        IsTag = Type is "tag" or "equip";
        node.Require(IsTag || Type == "simple", "type", $"Unknown InventoryCell type: {Type}");
        Tag = IsTag ? node.GetString("tag") : "";
        Hidden = node.GetBool("hidden");
    }

    /// <summary>The cell takes only items that carry its <see cref="Tag"/>.</summary>
    public bool IsTag { get; }

    public string Tag { get; }
    public bool Hidden { get; }
}
