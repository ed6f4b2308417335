using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>What empty cells for an item tag show.</summary>
public sealed class InventoryStackTagDescription(string id, RawNode node) : Description(id)
{
    public string Sprite { get; } = node.GetAddress("sprite");
}
