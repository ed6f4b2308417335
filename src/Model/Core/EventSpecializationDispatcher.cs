namespace Murvel.Model.Core;

/// <summary>
/// Base of the dispatchers through which a model calls a few kinds of listeners directly. Each kind has a list, made when its first
/// listener comes. A list must not change while it is being called.
/// </summary>
public abstract class EventSpecializationDispatcher<TEmitter>(TEmitter emitter)
{
    protected TEmitter Emitter { get; } = emitter;

    protected static void Register<T>(ref List<T>? listeners, T listener) => (listeners ??= []).Add(listener);

    protected static void Unregister<T>(ref List<T>? listeners, T listener) => listeners?.Remove(listener);

    protected static void Shoot<T>(List<T>? listeners, Action<T> receive)
    {
        for (var i = 0; i < listeners?.Count; i++)
            receive(listeners[i]);
    }

    /// <summary>Passes the argument along, so that callers need no closure.</summary>
    protected static void Shoot<T, TArgument>(List<T>? listeners, TArgument argument, Action<T, TArgument> receive)
    {
        for (var i = 0; i < listeners?.Count; i++)
            receive(listeners[i], argument);
    }
}
