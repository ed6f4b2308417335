using System.Collections;
using Murvel.Platform.Routines;

namespace Murvel.Client.Interface;

/// <summary>
/// Shows banners one after the other, and holds them back while something covers the location, somebody has to be fought, or another box
/// tells of something.
/// </summary>
public sealed class BattleNotificationController : BattleHudPart
{
    /// <summary>Seconds in which a talk may still begin after what has earned the banner.</summary>
    private const float Patience = 1;

    private readonly Dictionary<string, NotifyView> _notifyViewsCache = [];

    private NotificationProvider[] _providers = [];
    private Routine? _notifyRoutine;

    public event Action? OnStartNotification;

    public event Action? OnFinishNotification;

    public BattleNotificationQueue Queue { get; } = new();

    /// <summary>One lies over the middle of the screen.</summary>
    public bool IsShowing { get; private set; }

    /// <summary>What somebody says has its moment; a banner can come after it.</summary>
    private bool MustWait =>
        Battle.HasDialogs() || IsOutOfPlace || Manager.UiManager.Announcements > 0 || World.Conversations.GetUnheardLine() is not null
        || (Targets.EnemyTarget is not null && !Player.SpiritCaveModel.IsActive);

    /// <summary>Somebody talks or fights, a film runs, or the short messages stand where it would lie.</summary>
    private bool IsOutOfPlace =>
        BattleUi.Container.ConversationController.IsActive || BattleUi.IsInCutscene
        || ((Player.IsCombatState() || Battle.Leisure is { IsFighting: true } || Bars.HasBoss) && !Player.SpiritCaveModel.IsActive);

    private EnemyHealthBarsController Bars => BattleUi.Container.MainUiController.Container.EnemyHealthBarsController;

    public void AfterLoadingScreenVanishes() => ScheduleProcessNotifications();

    protected override void OnInit()
    {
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
        foreach (var view in _notifyViewsCache.Values)
        {
            view.Dispose();
            view.Owner.Destroy();
        }
        _notifyViewsCache.Clear();
    }

    private void ScheduleProcessNotifications()
    {
        if (Queue.HasNotifications && _notifyRoutine is not { IsDone: false })
            _notifyRoutine = Run(ShowAll());
    }

    private IEnumerator ShowAll()
    {
        yield return Wait.Seconds(Patience);
        while (Queue.HasNotifications)
        {
            while (MustWait)
                yield return Wait.Seconds(1);
            if (Queue.Dequeue() is not { } model || GetOrCreateView(model.GetViewAddress()) is not { } view)
                continue;
            OnStartNotification?.Invoke();
            IsShowing = true;
            view.Owner.SetActive(true);
            view.Show(model);
            var end = Stage.Time.Now + model.AnimationDuration;
            while (Stage.Time.Now < end && !IsOutOfPlace)
                yield return null;
            // That comes first, and the banner once more after it, unless there was time to read it.
            if (Stage.Time.Now < end - model.AnimationDuration / 2 && !model.WasCutShort)
            {
                model.WasCutShort = true;
                Queue.AddNotification(model);
            }
            else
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
        if (Manager.AssetManager.Instantiate<NotifyView>(address, Owner) is not { } view)
            return null;
        view.Init(Manager, Battle);
        return _notifyViewsCache[address] = view;
    }
}
