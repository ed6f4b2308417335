using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>The icon of an item tag, which empty cells for that tag show.</summary>
public sealed class InventoryStackTagDescription(string id, RawNode node) : Description(id)
{
    public string Sprite { get; } = node.GetAddress("sprite");
}
