/*
 * Turns one gift status, whose flags can combine, into a queue of windows that open one after
 * another. Show reads the status from the transaction manager or the gifts manager, fills the
 * queue and resets that source, but opens nothing itself. Tick opens the next window once the
 * current one is no longer shown, and CheckActive holds until the queue is empty and the last
 * window is gone.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>Tells of gifts and compensations, a window for each kind.</summary>
/// <param name="server">Those that the server sent, else those that came with this version.</param>
public sealed class GiftsPresenter(GameManager manager, bool server) : IDialogPresenter, ITickableDialogPresenter
{
    /// <summary>Items have the window's own texts.</summary>
    private static readonly (GiftReceiveStatus Kind, string? Header, string? Text)[] Notices =
    [
        (GiftReceiveStatus.ItemsReceived, null, null),
        (GiftReceiveStatus.PetReceived, "ui_pet_compensation_header", "ui_pet_compensation_description"),
        (GiftReceiveStatus.BattlepassPremiumReceived,
            "ui_compensation_operator_event_premium_header", "ui_compensation_operator_event_premium_description"),
        (GiftReceiveStatus.MountReceived, "ui_mount_compensation_header", "ui_mount_compensation_description"),
        (GiftReceiveStatus.VipGoldReceived, "ui_compensation_gold_header", "ui_compensation_gold_description"),
    ];

    /// <summary>
    /// Holds delegates instead of dialogs, so a dialog is fetched and given its texts only when its
    /// turn comes.
    /// </summary>
    private readonly Queue<Func<ModalDialogController?>> _windows = new();
    private ModalDialogController? _current;

    private bool IsWindowShown => _current.Alive() && _current.IsShow;

    /// <summary>
    /// Queued windows count as active, because ticks come only while the presenter is active and
    /// the first window is opened by a tick.
    /// </summary>
    public bool CheckActive() => _windows.Count > 0 || IsWindowShown;

    public bool CanShow() => server
        ? manager.TransactionManager.GetGiftReceiveStatus() != GiftReceiveStatus.None
        : manager.GiftsManager.GiftsStateResult is not null;

    public void Show()
    {
        if (server)
        {
            // Has to run before the reset, which comes once the flags are queued and the gold
            // amount is captured in its delegate.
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
        // With two windows queued, one tick opens the first, later ticks wait while it is shown,
        // and the second follows after it closes. If a delegate returns null, the next tick moves
        // on to the next window.
        if (!IsWindowShown)
            _current = _windows.TryDequeue(out var open) ? open() : null;
    }

    private void Show(GiftReceiveStatus status, int vipGoldAmountReceived)
    {
        // A status with PetReceived and VipGoldReceived queues two windows in the order of
        // Notices; the pet window gets amount 0, the gold window the real one.
        foreach (var (kind, header, text) in Notices.Where(notice => status.HasFlag(notice.Kind)))
            _windows.Enqueue(() => ShowResult(header, text, kind == GiftReceiveStatus.VipGoldReceived ? vipGoldAmountReceived : 0));
        if (status.HasFlag(GiftReceiveStatus.WelcomeBackItemReceived))
            _windows.Enqueue(ShowLostSave);
    }

    private ShopV2ResultDialogController? ShowResult(string? header, string? text, int amount)
    {
        var dialog = manager.DialogsManager.Get<ShopV2ResultDialogController>();
        dialog?.Show(header, text, isInbox: false, amount);
        return dialog;
    }

    private ShowMessageNotifyDialog? ShowLostSave()
    {
        var dialog = manager.DialogsManager.Get<ShowMessageNotifyDialog>();
        dialog?.SetText("ui_message_lost_save_head", "ui_message_lost_save_text");
        dialog?.Show();
        return dialog;
    }
}
