using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>A tooltip that tells what VIP time would bring.</summary>
public sealed class VipTooltipDescription(string id, RawNode node) : Description(id)
{
    public string Title { get; } = node.GetTerm("title");

    public string Description { get; } = node.GetTerm("description");

    /// <summary>Its button offers no free pack.</summary>
    public bool SkipFreeVipPack { get; } = node.GetBool("skip_free_vip_pack");

    /// <summary>Tells analytics what led to the pack's window.</summary>
    public string SubVia { get; } = node.GetString("sub_via");
}
