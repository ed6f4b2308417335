/*
 * Describes one worn item with its durability, stats and built-in items, and converts it between
 * JSON and the clan message. Built-in items are of the same type, so each conversion calls itself
 * for them and ends at items that have none.
 */
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>An item that a defender wears.</summary>
public sealed class MockInventoryStackData
{
    public MockInventoryStackData()
    {
    }

    public MockInventoryStackData(RawNode json)
    {
        Id = json.GetString("id");
        Durability = json.GetDouble("durability");
        Stats = json.GetStats();
        Augmentations = json.GetNodeList("augmentations").ConvertAll(stack => new MockInventoryStackData(stack));
    }

    public MockInventoryStackData(InventoryStackData data)
    {
        (Id, Durability) = (data.Id, data.Durability);
        // A message may leave out stats or augmentations; null becomes an empty collection here,
        // so the other methods can use both unchecked.
        Stats = new Dictionary<string, float>(data.Stats ?? []);
        // Durability isn't looked at here, so worn-out augmentations are kept.
        Augmentations = (data.Augmentations ?? []).ConvertAll(stack => new MockInventoryStackData(stack));
    }

    public string? Id { get; set; }

    public double Durability { get; set; }

    public Dictionary<string, float> Stats { get; } = [];

    /// <summary>Items that are built into this one.</summary>
    public List<MockInventoryStackData> Augmentations { get; } = [];

    public RawNode ToJson() => new()
    {
        ["id"] = Id,
        ["durability"] = Durability,
        ["stats"] = Stats,
        ["augmentations"] = Augmentations.ConvertAll(stack => stack.ToJson()),
    };

    public InventoryStackData ToData() => new()
    {
        Id = Id,
        Durability = Durability,
        Stats = Stats.ToList(),
        Augmentations = Augmentations.ConvertAll(stack => stack.ToData()),
    };
}
