namespace Murvel.Model.GlobalMap;

/// <summary>Something that the map shows as found at a location.</summary>
public sealed class GlobalMapLocationResourceDescription(RawNode node)
{
    public string Resource { get; } = node.GetString("resource");

    public string StackId { get; } = node.GetId<InventoryStackDescription>("stack_id");
}
