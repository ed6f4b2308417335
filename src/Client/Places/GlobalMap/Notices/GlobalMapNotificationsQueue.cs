/*
 * Holds waiting news in order, new pieces last unless isTop puts them first, and raises Changed
 * after each addition but not on removal.
 */
namespace Murvel.Client.Places;

/// <summary>News that waits to be shown.</summary>
public sealed class GlobalMapNotificationsQueue
{
    private readonly List<GlobalMapNotification> _notifications = [];

    public event Action? Changed;

    public bool HasNotifications => _notifications.Count > 0;

    /// <param name="isTop">Before all that waits, instead of behind it.</param>
    public void AddNotification(GlobalMapNotification? notification, bool isTop = false)
    {
        if (notification is null)
            return;
        _notifications.Insert(isTop ? 0 : _notifications.Count, notification);
        Changed?.Invoke();
    }

    /// <summary>
    /// Needs at least one piece, as the index throws on an empty list; check HasNotifications
    /// first.
    /// </summary>
    public GlobalMapNotification Dequeue()
    {
        var first = _notifications[0];
        _notifications.RemoveAt(0);
        return first;
    }

    public void Dispose() => _notifications.Clear();
}
