/*
 * Reads the look of a group of slots from its node: type, header text, header style and icon.
 * Slots point to a section by id, so it keeps no list of them.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

public enum ShopV2SectionHeaderType
{
    None,
    Default,
    Special,
}

/// <summary>Slots that stand together on the screen.</summary>
public sealed class ShopV2SectionDescription(string id, RawNode node) : Description(id)
{
    public string Type { get; } = node.GetString("type");
    public string HeaderText { get; } = node.GetTerm("header_text");
    public ShopV2SectionHeaderType HeaderType { get; } = node.GetEnum<ShopV2SectionHeaderType>("header_type");
    public string HeaderIcon { get; } = node.GetAddress("header_icon");
}
