using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A place on a tab that shows one of its packs at a time.</summary>
public sealed class ShopV2SlotDescription(string id, RawNode node, References references) : Description(id)
{
    private readonly List<ShopV2PackDescription> _packs = [];

    public ShopV2TabDescription Tab { get; } = references.ShopV2Tabs[node.GetString("tab_id")];
    public ShopV2PackManageType ManageType { get; } = node.GetEnum<ShopV2PackManageType>("manage_type");
    public string SectionId { get; } = node.GetId<ShopV2SectionDescription>("section_id");
    public bool SkipLastShownPack { get; } = node.GetBool("skip_last_shown_pack");

    /// <summary>A sale here refills the whole shop.</summary>
    public bool UpdateAfterSold { get; } = node.GetBool("update_after_sold");

    /// <summary>A pack that leaves on expiry is replaced at once.</summary>
    public bool UpdateAfterExpired { get; } = node.GetBool("update_after_expired");

    public bool RerollEnabled { get; } = node.GetBool("reroll_enabled");
    public int PriorityQ0_1 { get; } = node.GetInt("priority_q0_1");
    public int PriorityQ50_70_80 { get; } = node.GetInt("priority_q50_70_80");
    public int PriorityQ95_98 { get; } = node.GetInt("priority_q95_98");
    public IReadOnlyList<ShopV2PackDescription> Packs => _packs;

    /// <summary>Its place in the window; a slot without one comes last.</summary>
    public int GetPriorityOrder(string quantileId)
    {
        int order = quantileId switch
        {
            "q0" or "q1" => PriorityQ0_1,
            "q50" or "q70" or "q80" => PriorityQ50_70_80,
            "q95" or "q98" => PriorityQ95_98,
            _ => 0,
        };
        return order == 0 ? int.MaxValue : order;
    }

    internal void CachePack(ShopV2PackDescription pack) => _packs.Add(pack);
}
