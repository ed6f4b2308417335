namespace Murvel.Client.Interface;

/// <summary>The banners that wait, in the order in which they will be shown.</summary>
public sealed class BattleNotificationQueue
{
    private readonly List<BattleNotificationModel> _notifications = [];

    public event Action? Changed;

    public bool HasNotifications => _notifications.Count > 0;

    public void AddNotification(BattleNotificationModel model)
    {
        _notifications.Insert(model.IsTop ? 0 : _notifications.Count, model);
        Changed?.Invoke();
    }

    /// <summary>Takes the first one that is still worth showing, and drops those before it.</summary>
    public BattleNotificationModel? Dequeue()
    {
        while (HasNotifications)
        {
            var first = _notifications[0];
            _notifications.RemoveAt(0);
            if (first.IsActual())
                return first;
        }
        return null;
    }

    public void Clear() => _notifications.Clear();
}
