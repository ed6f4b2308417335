namespace Murvel.Model.Story;

/// <summary>Where the handlers of running tasks offer their targets to the pinned task.</summary>
public sealed class BattlepassTaskListenersRegistry
{
    private readonly Dictionary<BattlepassTaskModel, PinnedTaskTrackingListeners> _listeners = [];

    public void RegisterListeners(BattlepassTaskModel task, PinnedTaskTrackingListeners listeners) => _listeners.Add(task, listeners);

    public void UnregisterListeners(BattlepassTaskModel task) => _listeners.Remove(task);

    /// <summary>All are null for a task that isn't counting.</summary>
    public PinnedTaskTrackingListeners GetListeners(BattlepassTaskModel task) => _listeners.GetValueOrDefault(task);
}
