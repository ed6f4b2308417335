namespace Murvel.Shared.Replay;

/// <summary>One view object for each kind and instance id, used again for every record of it.</summary>
public sealed class ReplayViewTable
{
    private readonly Dictionary<Type, Dictionary<short, ReplayView>> _table = [];

    public Dictionary<short, ReplayView> AcquireReplayViewTable<T>()
        where T : ReplayView =>
        AcquireReplayViewTable(typeof(T));

    public Dictionary<short, ReplayView> AcquireReplayViewTable(Type type)
    {
        if (!_table.TryGetValue(type, out var views))
            _table.Add(type, views = []);
        return views;
    }

    public T Acquire<T>(short instanceId)
        where T : ReplayView =>
        (T)Acquire(typeof(T), instanceId);

    public ReplayView Acquire(Type type, short instanceId)
    {
        var views = AcquireReplayViewTable(type);
        if (!views.TryGetValue(instanceId, out var view))
            views.Add(instanceId, view = Create(type, instanceId));
        return view;
    }

    /// <summary>A view for an entity that enters. Its id is the number of views of its kind so far.</summary>
    /// <exception cref="OverflowException">A replay holds no more than 32768 of a kind.</exception>
    public T AcquireNew<T>()
        where T : ReplayView
    {
        var views = AcquireReplayViewTable<T>();
        var id = checked((short)views.Count);
        var view = (T)Create(typeof(T), id);
        views[id] = view;
        return view;
    }

    private static ReplayView Create(Type type, short instanceId)
    {
        var view = (ReplayView)Activator.CreateInstance(type)!;
        view.InstanceId = instanceId;
        return view;
    }
}
