/*
 * Keeps a queue of notices and shows them singly. AddNotification puts a notice at the front and
 * tells the listeners, but doesn't start the showing. ShowNotifications takes the one at the back,
 * and when that is dismissed, its callback removes it and calls ShowNotifications again, until the
 * list is empty.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>Notices that are shown one after the other, from the oldest. Badges count them.</summary>
public sealed class GameNotificationController(GameManager manager)
{
    private readonly LinkedList<IGameNotification> _notifications = [];
    /// <summary>
    /// True from the call of Show until its callback, so calls in between start no second notice.
    /// </summary>
    private bool _isShowing;

    public event Action<IGameNotification>? OnNotificationAdded;

    public event Action<IGameNotification>? OnNotificationRemoved;

    public int Count => _notifications.Count;

    /// <summary>From the newest.</summary>
    public IReadOnlyCollection<IGameNotification> Notifications => _notifications;

    public void AddNotification(IGameNotification? notification)
    {
        if (notification is null)
            return;

        _notifications.AddFirst(notification);
        OnNotificationAdded?.Invoke(notification);
    }

    /// <summary>A notice stays in the list until it is dismissed.</summary>
    public void ShowNotifications()
    {
        if (_isShowing || _notifications.Last?.Value is not { } oldest)
            return;

        _isShowing = true;
        oldest.Show(manager, () =>
        {
            // Has to come before the call below, which would otherwise return at once and leave
            // the next notice waiting.
            _isShowing = false;
            RemoveNotification(oldest);
            ShowNotifications();
        });
    }

    public void RemoveNotification(IGameNotification notification)
    {
        _notifications.Remove(notification);
        OnNotificationRemoved?.Invoke(notification);
    }

    public void RemoveNotification(string id)
    {
        if (GetNotification(id) is { } notification)
            RemoveNotification(notification);
    }

    /// <summary>
    /// Searches from the newest, so if two notices share an id, the one added last is found, and
    /// removed by id first.
    /// </summary>
    public IGameNotification? GetNotification(string id) => _notifications.FirstOrDefault(notification => notification.Id == id);

    public bool HasNotification(string id) => GetNotification(id) is not null;

    public void Clear() => _notifications.Clear();
}
