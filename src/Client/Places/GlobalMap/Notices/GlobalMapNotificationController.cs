/*
 * Takes the news that the providers queue and shows it in a dialog, one piece at a time. Each
 * change of the queue calls Schedule, which goes to Process at once or, while a dialog is open,
 * starts a routine that waits for it to close. Process shows nothing until
 * AfterLoadingScreenVanishes has been called, and GoOn frees the place for the next piece when the
 * dialog is cancelled or the camera has arrived.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Routines;

namespace Murvel.Client.Places;

/// <summary>Shows the news of the world map one by one, while no other window is open.</summary>
public sealed class GlobalMapNotificationController : ControllerBase
{
    private readonly GlobalMapNotificationsQueue _queue = new();
    private readonly List<GlobalMapNotificationProvider> _providers =
        [new ClanPvPGlobalMapNotificationProvider(), new ClanBaseGlobalMapNotificationProvider(), new EventGlobalMapNotificationProvider()];

    private GameManager? _manager;
    private CameraDrag _mapCameraDrag = null!;
    /// <summary>
    /// Not null from the moment news is taken until GoOn; meanwhile Process takes no more.
    /// </summary>
    private GlobalMapNotification? _currentNotification;
    private bool _loadingComplete;
    private Routine? _waiting;

    public bool HasNotifications => _queue.HasNotifications;

    public void Init(GameManager manager, CameraDrag mapCameraDrag)
    {
        (_manager, _mapCameraDrag, _loadingComplete) = (manager, mapCameraDrag, false);
        // The providers look for news before Changed is listened to, so what they find now just
        // waits until AfterLoadingScreenVanishes schedules it.
        _providers.ForEach(provider => provider.Init(manager, _queue));
        _queue.Changed += Schedule;
    }

    public void AfterLoadingScreenVanishes()
    {
        _loadingComplete = true;
        Schedule();
    }

    public void Dispose()
    {
        _waiting?.Stop();
        _providers.ForEach(static provider => provider.Dispose());
        _queue.Changed -= Schedule;
        _queue.Dispose();
        (_manager, _currentNotification) = (null, null);
    }

    private void Schedule()
    {
        if (!HasNotifications || _manager is not { } manager)
            return;
        // A routine that still waits is kept, so ten pieces of news behind one window start one
        // wait, not ten.
        if (!manager.DialogsManager.HasDialogs)
            Process();
        else if (_waiting is null or { IsDone: true })
            _waiting = Run(WaitForWindows(manager));
    }

    private IEnumerator WaitForWindows(GameManager manager)
    {
        while (manager.DialogsManager.HasDialogs)
            yield return Wait.Seconds(1);
        Process();
    }

    private void Process()
    {
        if (!HasNotifications || _currentNotification is not null || !_loadingComplete || _manager is not { } manager)
            return;

        // Set before the callback and the dialog run, so that a change of the queue during them
        // can't bring up a second piece.
        var news = _currentNotification = _queue.Dequeue();
        news.ShownCallback?.Invoke();
        manager.DialogsManager.Get<GlobalMapEventDialog>()?.Show(
            news.Body, news.Header, news.Icon, news.Ts,
            onShow: () =>
            {
                _mapCameraDrag.OnCameraFocused += GoOn;
                _mapCameraDrag.Focus(news.MapPosition);
            },
            onCancel: GoOn);
    }

    private void GoOn()
    {
        _currentNotification = null;
        Schedule();
    }
}
