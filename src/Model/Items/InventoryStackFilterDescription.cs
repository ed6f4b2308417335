using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>A named test of item types, which an item passes by any of its alternatives.</summary>
public sealed class InventoryStackFilterDescription(string id, List<RawNode> nodes) : Description(id)
{
    private readonly List<InventoryStackFilterItemDescription> _items =
        nodes.ConvertAll(node => new InventoryStackFilterItemDescription(node));

    public bool Check(InventoryStackDescription item)
    {
        foreach (var alternative in _items)
        {
            if (alternative.Check(item))
                return true;
        }

        return false;
    }
}
