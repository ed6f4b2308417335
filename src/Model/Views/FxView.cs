namespace Murvel.Model.Views;

/// <summary>An effect to spawn.</summary>
public sealed class FxView(string id, RawNode node) : Description(id)
{
    public string Prefab { get; } = node.GetAddress("prefab");
}
