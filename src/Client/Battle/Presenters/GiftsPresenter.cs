/*
 * Turns a received gift status into a queue of windows and opens them one after another. Show
 * reads the status from the server's transactions or from the local gifts, queues a window for
 * each flag that is set, and resets the source so that the same gifts aren't told twice. Tick then
 * opens the next window whenever none is showing, and CheckActive stays true until the queue is
 * empty and the last window has closed.
 */
namespace Murvel.Client.Battle.Presenters;

/// <summary>Tells of gifts and compensations, a window for each kind.</summary>
/// <param name="server">Those that the server sent, else those that came with this version.</param>
public sealed class GiftsPresenter(GameManager manager, bool server) : IDialogPresenter, ITickableDialogPresenter
{
    /// <summary>With the beginning of their terms; items have the window's own.</summary>
    private static readonly (GiftReceiveStatus Kind, string? Terms)[] Notices =
    [
        (GiftReceiveStatus.ItemsReceived, null),
        (GiftReceiveStatus.PetReceived, "ui_pet_compensation"),
        (GiftReceiveStatus.BattlepassPremiumReceived, "ui_compensation_operator_event_premium"),
        (GiftReceiveStatus.MountReceived, "ui_mount_compensation"),
        (GiftReceiveStatus.VipGoldReceived, "ui_compensation_gold"),
    ];

    /// <summary>
    /// Holds functions rather than dialogs, so a dialog is fetched and filled only when its turn
    /// comes.
    /// </summary>
    private readonly Queue<Func<ModalDialogController?>> _windows = new();
    private ModalDialogController? _current;

    private bool IsWindowShown => _current.Alive() && _current.IsShow;

    public bool CheckActive() => _windows.Count > 0 || IsWindowShown;

    public bool CanShow() => server
        ? manager.TransactionManager.GetGiftReceiveStatus() != GiftReceiveStatus.None
        : manager.GiftsManager.GiftsStateResult is not null;

    public void Show()
    {
        if (server)
        {
            // Status and amount are read before the reset below, and the queued windows keep their
            // own copy of the amount.
            Show(manager.TransactionManager.GetGiftReceiveStatus(), manager.TransactionManager.VipGoldReceivedAmount);
            manager.TransactionManager.ResetGiftReceiveStatus();
        }
        else if (manager.GiftsManager.GiftsStateResult is { } gifts)
        {
            Show(gifts.GiftReceiveStatus, gifts.VipGoldReceivedAmount);
            manager.GiftsManager.ResetGiftsStateResult();
        }
    }

    public void Tick()
    {
        // If the dialog can't be had, open returns null and the next tick goes on to the following
        // window.
        if (!IsWindowShown)
            _current = _windows.TryDequeue(out var open) ? open() : null;
    }

    private void Show(GiftReceiveStatus status, int vipGoldAmountReceived)
    {
        // The status can combine kinds: items together with 50 gold queue two windows in the order
        // of Notices, the first with amount 0 and the second with 50.
        foreach (var (kind, terms) in Notices.Where(notice => status.HasFlag(notice.Kind)))
            _windows.Enqueue(() => ShowResult(terms, kind == GiftReceiveStatus.VipGoldReceived ? vipGoldAmountReceived : 0));
        if (status.HasFlag(GiftReceiveStatus.WelcomeBackItemReceived))
            _windows.Enqueue(ShowLostSave);
    }

    private ShopV2ResultDialogController? ShowResult(string? terms, int amount)
    {
        var dialog = manager.DialogsManager.Get<ShopV2ResultDialogController>();
        // Null has to be passed on as null, since joining it to a suffix would give the key
        // "_header".
        dialog?.Show(terms is null ? null : terms + "_header", terms is null ? null : terms + "_description", isInbox: false, amount);
        return dialog;
    }

    /// <summary>
    /// Has its own method because it uses another dialog, whose texts are set before it is shown.
    /// </summary>
    private ShowMessageNotifyDialog? ShowLostSave()
    {
        var dialog = manager.DialogsManager.Get<ShowMessageNotifyDialog>();
        dialog?.SetText("ui_message_lost_save_head", "ui_message_lost_save_text");
        dialog?.Show();
        return dialog;
    }
}
