/*
 * Picks the topmost or the fullscreen window and compares its id, then narrows the match by
 * whichever further id is filled in.
 */
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Client.Story;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>This window is on top; for an empty id, none is open.</summary>
public sealed class BrkIsCurrentDialog : BrkConditional
{
    public SharedBool onlyFullscreen = new();
    public SharedString dialogId = new();
    public SharedString messageNotifyId = new();
    public SharedString questsCategoryId = new();
    public SharedString shopV2TabId = new();

    protected override bool Holds()
    {
        var dialogs = Context.GameManager.DialogsManager;
        var dialog = onlyFullscreen.Value ? dialogs.GetFullscreenDialog() : dialogs.GetTopmostDialog();
        // If either side is missing, only both missing is a match: an open window with an empty id
        // is false, and so is an id with no window.
        if (dialog is null || dialogId.IsEmpty())
            return dialog is null && dialogId.IsEmpty();
        if (dialog.DialogId != dialogId.Value)
            return false;

        // The quest book has no categories, so none of them is ever selected.
        if (dialog is BattlepassDialog && !questsCategoryId.IsEmpty())
            return false;
        // Another kind of window gives null here and does not match. This returns at once, so
        // shopV2TabId is not looked at when both are set.
        if (!messageNotifyId.IsEmpty())
            return (dialog as ShowMessageNotifyDialog)?.PanelId == messageNotifyId.Value;
        if (shopV2TabId.IsEmpty())
            return true;
        // A tab id makes sense only for the shop window; for another the condition is rejected
        // with a message.
        return dialog is ShopV2Dialog shop
            ? shop.CurrentTabId == shopV2TabId.Value
            : this.Reject($"BehaviorDesigner: BrkIsCurrentDialog wrong dialog '{dialogId.Value}' is not ShopV2Dialog");
    }
}
