using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>
/// Rearranges what stands at home, before data version 57. Things have no other identity than their design and their place:
/// the exact text of a packed position, or a cell of the builder's grid.
/// </summary>
internal sealed class HomeLayout(RawNode data)
{
    private readonly RawNode _resourceObjects = HomeLocation.Objects(data, "resource_objects");
    private readonly RawNode _furnitures = HomeLocation.Furnitures(data);

    /// <summary>Moves those of a design that stand at one of the old positions.</summary>
    public void MoveResources(string id, IReadOnlyDictionary<string, string> positions)
    {
        foreach (var item in Resources(id))
        {
            if (positions.TryGetValue(item.GetString("p"), out string? position))
                item["p"] = position;
        }
    }

    public void MoveResource(string id, string oldPosition, string position) =>
        MoveResources(id, new Dictionary<string, string> { [oldPosition] = position });

    /// <summary>Puts those of a design to a position, wherever they stand.</summary>
    public void PlaceResource(string id, string position)
    {
        foreach (var item in Resources(id))
            item["p"] = position;
    }

    /// <summary>Removes what the callback chooses by design and position.</summary>
    public void RemoveResources(Func<string, string, bool> isRemoved)
    {
        var items = _resourceObjects.TryGetNode("items");
        foreach (string key in items.Keys.ToList())
        {
            var entry = items.TryGetNode(key);
            if (isRemoved(entry.GetString("description_id"), entry.TryGetNode("item").GetString("p")))
                items.Remove(key);
        }
    }

    /// <summary>Adds objects with one unit to gather each, as they were kept before data version 41.</summary>
    public void AddResources(string id, params ReadOnlySpan<(string Position, string Rotation)> places)
    {
        foreach (var (position, rotation) in places)
        {
            ObjectCollection.Add(_resourceObjects, ObjectBuilder.Entry(id, new RawNode
            {
                ["_t"] = "resource",
                ["amount"] = 1,
                ["p"] = position,
                ["r"] = rotation,
                ["s"] = "1,",
            }));
        }
    }

    /// <param name="rotation">The new quarter turns; without them a building keeps its own.</param>
    public void MoveBuilding((int X, int Y) oldCell, (int X, int Y) cell, int? rotation = null)
    {
        foreach (var entry in _furnitures.TryGetNode("items").GetNodes())
        {
            var building = entry.TryGetNode("item");
            if (building.GetInt("x") != oldCell.X || building.GetInt("y") != oldCell.Y)
                continue;

            building["x"] = cell.X;
            building["y"] = cell.Y;
            if (rotation is not null)
                building["rotation"] = rotation;
        }
    }

    /// <summary>Adds a building to bring resources to.</summary>
    public void AddBuilding(string id, int x, int y, int rotation = 0) =>
        ObjectCollection.Add(_furnitures, ObjectCollection.BuildBuildingCollection(id, x, y, rotation));

    private IEnumerable<RawNode> Resources(string id) => _resourceObjects.TryGetNode("items").GetNodes()
        .Where(entry => entry.GetString("description_id") == id)
        .Select(entry => entry.TryGetNode("item"));
}
