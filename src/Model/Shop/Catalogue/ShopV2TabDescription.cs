/*
 * Describes a shop page and gathers its slots. The display fields come from the node, but the slot
 * list starts empty and is filled through CacheSlot afterwards, because a slot looks up its tab
 * while it is being built.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

public enum ShopV2TabType
{
    Default,
    Vip,
}

/// <summary>A page of the shop.</summary>
public sealed class ShopV2TabDescription(string id, RawNode node) : Description(id)
{
    private readonly List<ShopV2SlotDescription> _slots = [];

    public ShopV2TabType Type { get; } = node.GetEnum<ShopV2TabType>("type");
    public ShopV2BannerType Banner { get; } = node.GetEnum<ShopV2BannerType>("banner");
    public string Name { get; } = node.GetTerm("name");
    public string Icon { get; } = node.GetAddress("icon");
    public string HiddenWhenOtherTabVisible { get; } = node.GetId<ShopV2TabDescription>("hidden_when_other_tab_visible");
    public bool IsHidden { get; } = node.GetBool("is_hidden");
    public double ExpireTs { get; } = node.GetDouble("expire_ts");
    /// <summary>
    /// A read-only view of the live list, in the order in which slots were cached.
    /// </summary>
    public IReadOnlyList<ShopV2SlotDescription> Slots => _slots;

    internal void CacheSlot(ShopV2SlotDescription slot) => _slots.Add(slot);
}
