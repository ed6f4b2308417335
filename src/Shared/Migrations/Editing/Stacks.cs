/*
 * Builds the nodes kept under a cell's "stack" key, where "_t" tells a counted stack from an item
 * with durability.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

internal static class Stacks
{
    public static RawNode Limited(string id, int amount) => new() { ["_t"] = "limited", ["amount"] = amount, ["id"] = id };

    /// <summary>One item as good as new.</summary>
    public static RawNode Durable(string id) => new() { ["_t"] = "durability", ["durability"] = 1, ["id"] = id };
}
