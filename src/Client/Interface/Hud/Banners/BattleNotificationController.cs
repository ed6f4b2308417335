/*
 * Plays queued banners one at a time. Providers fill the queue, its Changed event starts the
 * ShowAll routine, and that routine runs until the queue is empty. Each banner gets a view by its
 * address, stays for the model's AnimationDuration and is then marked as notified.
 */
using System.Collections;
using Murvel.Platform.Routines;

namespace Murvel.Client.Interface;

/// <summary>Shows banners one after the other, and holds them back while something covers the location.</summary>
public sealed class BattleNotificationController : BattleHudPart
{
    /// <summary>Seconds before the first one.</summary>
    private const float Delay = 0.1f;

    /// <summary>
    /// By address: banners of one kind share a view, which is hidden between uses and destroyed on
    /// disposal.
    /// </summary>
    private readonly Dictionary<string, NotifyView> _notifyViewsCache = [];

    private NotificationProvider[] _providers = [];
    private Routine? _notifyRoutine;

    public event Action? OnStartNotification;

    public event Action? OnFinishNotification;

    public BattleNotificationQueue Queue { get; } = new();

    /// <summary>One is on the screen.</summary>
    public bool IsShowing { get; private set; }

    public void AfterLoadingScreenVanishes() => ScheduleProcessNotifications();

    protected override void OnInit()
    {
        // Comes before the providers' Init, which may already queue something.
        Listen(Queue, nameof(Queue.Changed), ScheduleProcessNotifications);
        _providers = [new AchievementsNotificationProvider(), new FoodPermanentBonusesNotificationProvider(),
            new SpiritCaveNotificationProvider()];
        foreach (var provider in _providers)
            provider.Init(World, Queue);
    }

    protected override void OnDispose()
    {
        foreach (var provider in _providers)
            provider.Dispose();
        Queue.Clear();
        CleanCache();
    }

    private void CleanCache()
    {
        foreach (var view in _notifyViewsCache.Values)
        {
            view.Dispose();
            view.Owner.Destroy();
        }
        _notifyViewsCache.Clear();
    }

    private void ScheduleProcessNotifications()
    {
        // Starts a routine only if none was started or the last one is done. Banners added while
        // one runs are picked up by its loop.
        if (Queue.HasNotifications && _notifyRoutine is not { IsDone: false })
            _notifyRoutine = Run(ShowAll());
    }

    private IEnumerator ShowAll()
    {
        yield return Wait.Seconds(Delay);
        while (Queue.HasNotifications)
        {
            // Looks again once a second, so a banner may appear up to a second after the cover is
            // gone. A dialog opened during a banner does not cut it short.
            while (Battle.HasDialogs() || Manager.InitialLoadingScreen.IsShow)
                yield return Wait.Seconds(1);
            // Without a model or a view this entry is skipped: no events, no pause and no
            // SetNotified.
            if (Queue.Dequeue() is not { } model || GetOrCreateView(model.GetViewAddress()) is not { } view)
                continue;
            OnStartNotification?.Invoke();
            IsShowing = true;
            view.Owner.SetActive(true);
            view.Show(model);
            yield return Wait.Seconds(model.AnimationDuration);
            // Marked only after its full time, so a banner broken off earlier does not count as
            // announced.
            model.SetNotified();
            view.Hide();
            view.Owner.SetActive(false);
            IsShowing = false;
            OnFinishNotification?.Invoke();
        }
    }

    private NotifyView? GetOrCreateView(string address)
    {
        if (_notifyViewsCache.TryGetValue(address, out var known))
            return known;
        // A failure is not cached, so the next banner with this address tries again.
        if (Manager.AssetManager.Instantiate<NotifyView>(address, Owner) is not { } view)
            return null;
        view.Init(Manager, Battle);
        return _notifyViewsCache[address] = view;
    }
}
