using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>How an item looks when it drops.</summary>
public sealed class InventoryStackDropDescription(RawNode node, References references)
{
    public FxView? OverrideFxView { get; } = references.FxViews.GetByKeyIfContains(node, "override_fx_view_id");
}
