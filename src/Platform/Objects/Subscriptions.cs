using System.Collections.Concurrent;
using System.Reflection;

namespace Murvel.Platform.Objects;

/// <summary>Listeners of events that are taken off together.</summary>
public sealed class Subscriptions
{
    private static readonly ConcurrentDictionary<(Type, string), EventInfo> Events = new();

    private readonly List<(object Source, EventInfo Event, Delegate Listener)> _all = [];

    public int Count => _all.Count;

    /// <param name="source">The object that has the event, or the class of a static one. Without one nothing happens.</param>
    /// <param name="eventName">Written with <c>nameof</c>, so that the compiler checks the listener against the event.</param>
    public void Add(object? source, string eventName, Delegate listener)
    {
        if (source is null)
            return;

        var found = Events.GetOrAdd((source as Type ?? source.GetType(), eventName), static key => Find(key.Item1, key.Item2));
        if (listener.GetType() != found.EventHandlerType)
            listener = Delegate.CreateDelegate(found.EventHandlerType!, listener, listener.GetType().GetMethod(nameof(Action.Invoke))!);
        found.AddEventHandler(source, listener);
        _all.Add((source, found, listener));
    }

    public void End()
    {
        foreach (var (source, found, listener) in _all)
            found.RemoveEventHandler(source, listener);
        _all.Clear();
    }

    private static EventInfo Find(Type type, string name) =>
        type.GetInterfaces().Prepend(type).Select(owner => owner.GetEvent(name)).FirstOrDefault(found => found is not null)
        ?? throw new MissingMemberException(type.Name, name);
}
