using Murvel.Client.Shop;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Support;

/// <summary>Shows reminders while the player is away from the game. How, depends on the system.</summary>
public abstract class NotificationsManager(Log log)
{
    private readonly OrderedDictionary<string, Notification> _notifications = [];

    /// <summary>The player has come back to the game by the reminder with this id.</summary>
    public event Action<string>? Responded;

    /// <summary>For developers.</summary>
    public IReadOnlyCollection<Notification> Notifications => _notifications.Values;

    /// <summary>The player wants them.</summary>
    public abstract bool IsNotificationsEnabled { get; }

    /// <summary>A later one takes the place of an earlier one with the same id.</summary>
    public void AddNotification(Notification notification) => _notifications[notification.Id] = notification;

    /// <summary>The player leaves the game's window, or is back.</summary>
    public void SetPaused(bool paused)
    {
        ClearAll();
        if (!paused || !IsNotificationsEnabled)
            return;
        foreach (var notification in _notifications.Values.Where(static notification => notification.Check()))
        {
            var delay = notification.GetDelay();
            if (delay.TotalSeconds >= 1)
                Schedule(notification.Id, delay, notification.GetTitle(), notification.GetText());
            else
                log.Error($"Notification \"{notification.Id}\" trying to schedule with delay {delay} ({(int)delay.TotalSeconds} seconds)");
        }
    }

    /// <summary>The game whose reminders they are ends.</summary>
    public void Forget()
    {
        ClearAll();
        _notifications.Clear();
    }

    public abstract void ClearAll();

    /// <summary>The game begins: nobody needs to be called back to it any more.</summary>
    public virtual void Begin()
    {
    }

    /// <summary>The game ends.</summary>
    public virtual void End() => ClearAll();

    /// <summary>Each frame, also while the player is away.</summary>
    public virtual void Update()
    {
    }

    protected void Respond(string id) => Responded?.Invoke(id);

    protected abstract void Schedule(string id, TimeSpan delay, string title, string text);
}
