using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The pictures of a pack whose contents are a surprise.</summary>
public sealed class ShopV2MysteryBoxDescription(RawNode node)
{
    public string BoxIcon { get; } = node.GetAddress("box_icon");
    public string BigBoxIcon { get; } = node.GetAddress("big_box_icon");
    public string BoxOpenedIcon { get; } = node.GetAddress("box_opened_icon");
    public string BigBoxOpenedIcon { get; } = node.GetAddress("big_box_opened_icon");
}
