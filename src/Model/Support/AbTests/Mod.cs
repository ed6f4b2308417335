using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>One change of the raw design data.</summary>
public sealed class Mod
{
    public Mod(RawNode node)
    {
        Type = node.GetEnumStrict<ModType>("type");
        Address = node.GetObjectList("address");
        Value = node.GetValueOrDefault("value");

        // The value is read where it is put, and only by the players of the variation.
        node.ReadLater();
    }

    public ModType Type { get; }

    /// <summary>Keys and indices, the table's key first.</summary>
    public IReadOnlyList<object?> Address { get; }

    public object? Value { get; }
}
