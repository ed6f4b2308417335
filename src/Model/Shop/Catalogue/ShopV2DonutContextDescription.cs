/*
 * Keeps the texts and labels that go with a spend of premium currency. They come from three nested
 * sections of the node, for the confirmation, the result and analytics, while the two ask flags
 * sit at its top level.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>How a window asks before it spends premium currency, and what it reports.</summary>
public sealed class ShopV2DonutContextDescription(string id, RawNode node) : Description(id)
{
    public string ConfirmDialogHeader { get; } = node.TryGetNode("confirm_dialog").GetTerm("header");
    public string ConfirmDialogText { get; } = node.TryGetNode("confirm_dialog").GetTerm("text");
    public string ConfirmDialogButtonOk { get; } = node.TryGetNode("confirm_dialog").GetTerm("button_ok");
    public string ConfirmDialogButtonCancel { get; } = node.TryGetNode("confirm_dialog").GetTerm("button_cancel");
    public string ResultDialogReason { get; } = node.TryGetNode("result_dialog").GetTerm("reason");
    public string AnalyticsVia { get; } = node.TryGetNode("analytics").GetString("via");
    public string AnalyticsSubVia { get; } = node.TryGetNode("analytics").GetString("sub_via");
    public string AnalyticsItem { get; } = node.TryGetNode("analytics").GetString("item");
    public string AnalyticsSubItem { get; } = node.TryGetNode("analytics").GetString("sub_item");
    /// <summary>
    /// Both flags are stored as read; nothing here combines them, so code that asks the player has
    /// to weigh the two together.
    /// </summary>
    public bool AskOnlyOnce { get; } = node.GetBool("ask_only_once");
    public bool AskConfirmation { get; } = node.GetBool("ask_confirmation");
}
