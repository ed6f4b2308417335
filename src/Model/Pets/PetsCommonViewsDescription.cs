/*
 * Reads the icon addresses and dialog terms from one configuration node during construction and
 * keeps them unchanged. The offer pack view is built from a node of its own and is handed the
 * references as well.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>Icons of the feeder's states, and the texts for letting a pet go.</summary>
public sealed class PetsCommonViewsDescription(RawNode node, References references)
{
    public string FullIcon { get; } = node.GetAddress("full_icon");
    public string MediumIcon { get; } = node.GetAddress("medium_icon");
    public string LowIcon { get; } = node.GetAddress("low_icon");
    public string LeaveDialogTitle { get; } = node.GetTerm("leave_dialog_title");
    public string LeaveDialogWarning { get; } = node.GetTerm("leave_dialog_warning");
    public MurvelOfferPackViewDescription MurvelOfferPackView { get; } = new(node.TryGetNode("murvel_offer_pack_view"), references);
}
