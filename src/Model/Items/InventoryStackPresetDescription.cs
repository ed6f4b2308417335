using Murvel.Model.Core;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Items;

/// <summary>An item to be granted with fixed stats and spread.</summary>
public sealed class InventoryStackPresetDescription : Description
{
    public InventoryStackPresetDescription(string id, RawNode node, References references)
        : base(id)
    {
        Version = new Version(node.GetString("version"));
        Stack = references.InventoryStacks[node.GetString("stack_id")];
        StackAmount = node.GetInt("stack_amount", 1);
        Stats = node.GetFloatDictionary("stats");
        Flucts = Stack.StatsDescription.ReadFlucts(node, "flucts");
    }

    public Version Version { get; }
    public InventoryStackDescription Stack { get; }
    public int StackAmount { get; }
    public Dictionary<string, float> Stats { get; }

    /// <summary>As a stack saves them, from -1 to 1; the design data gives modifiers.</summary>
    public Dictionary<string, float> Flucts { get; }
}
