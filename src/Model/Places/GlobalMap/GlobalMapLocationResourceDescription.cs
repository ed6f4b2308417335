using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Something that the map shows as found at a location.</summary>
public sealed class GlobalMapLocationResourceDescription(RawNode node)
{
    public string Resource { get; } = node.GetString("resource");

    public string StackId { get; } = node.GetId<InventoryStackDescription>("stack_id");
}
