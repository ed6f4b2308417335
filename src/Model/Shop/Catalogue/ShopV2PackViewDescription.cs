/*
 * Reads a handful of independent display switches for a pack's pet from one data node, once, at
 * construction; nothing changes them later, and no link to the pack is kept here.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>How a pack shows the pet that it sells.</summary>
public sealed class ShopV2PackViewDescription(RawNode node)
{
    public bool ShowFullStar { get; } = node.GetBool("show_full_star");
    public bool ShowElementIcon { get; } = node.GetBool("show_element_icon");
    public bool IsBigRatingIcon { get; } = node.GetBool("is_big_rating_icon");
    public bool IgnoreNewBadge { get; } = node.GetBool("ignore_new_badge");
    public bool ShowFixTeleport { get; } = node.GetBool("show_fix_teleport");
    public bool ShowShiny { get; } = node.GetBool("show_shiny");
}
