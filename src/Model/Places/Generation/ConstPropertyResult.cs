using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The condition that a const property has a value, or that it hasn't.</summary>
public sealed record ConstPropertyResult(string Key = "", string Value = "", bool ExceptedPropertyResult = false)
{
    public ConstPropertyResult(RawNode node)
        : this(node.GetString("Key"), node.GetString("Value"), node.GetBool("ExceptedPropertyResult"))
    {
    }

    /// <summary>The conditions of a layer or a landmark; null when it has no such key.</summary>
    public static List<ConstPropertyResult>? ReadList(RawNode owner) =>
        owner.ContainsKey("ConstProperties")
            ? owner.GetNodeList("ConstProperties").ConvertAll(node => new ConstPropertyResult(node))
            : null;

    public RawNode Save() => new() { ["Key"] = Key, ["Value"] = Value, ["ExceptedPropertyResult"] = ExceptedPropertyResult };
}
