namespace Murvel.Client.Battle.Presenters;

/// <summary>Tells of gifts and compensations, a window for each kind.</summary>
/// <param name="server">Those that the server sent, else those that came with this version.</param>
public sealed class GiftsPresenter(GameManager manager, bool server) : IDialogPresenter, ITickableDialogPresenter
{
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
        if (!IsWindowShown)
            _current = _windows.TryDequeue(out var open) ? open() : null;
    }

    private void Show(GiftReceiveStatus status, int vipGoldAmountReceived)
    {
        // Awaits ShopV2ResultDialogController: queue it for items, a pet, a premium pass, a mount and the VIP's gold, in this order.
        if (status.HasFlag(GiftReceiveStatus.WelcomeBackItemReceived))
            _windows.Enqueue(ShowLostSave);
    }

    private ShowMessageNotifyDialog? ShowLostSave()
    {
        var dialog = manager.DialogsManager.Get<ShowMessageNotifyDialog>();
        dialog?.SetText("ui_message_lost_save_head", "ui_message_lost_save_text");
        dialog?.Show();
        return dialog;
    }
}
