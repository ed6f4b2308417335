/*
 * Reads an icon's sprite address and its alpha, which is 1 when the node gives none.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>An icon of the interface.</summary>
public sealed class ContentView(string id, RawNode node) : Description(id)
{
    public string Sprite { get; } = node.GetAddress("sprite");

    public float Alpha { get; } = node.GetFloat("alpha", 1);
}
