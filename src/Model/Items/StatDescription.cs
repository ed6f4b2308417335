using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>How a stat of items is shown, and what it does for whoever wears such an item.</summary>
public sealed class StatDescription(string id, RawNode node, References references) : Description(id)
{
    public string Name { get; } = node.GetTerm("name");
    public string Sprite { get; } = node.GetAddress("sprite");
    public Vector4 Color { get; } = node.GetColorInHexFormat("color", 1, 1, 1, 1);
    public Vector4 BgColor { get; } = node.GetColorInHexFormat("bg_color", 0, 0, 0, 0);

    public EquipStatDescription? Equip { get; } =
        node.ContainsKey("equip") ? references.BuildTypedDescription<EquipStatDescription>(id, node.GetNode("equip")) : null;
}
