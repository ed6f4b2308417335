/*
 * Keeps one combined delegate per key. The delegate type is part of the key, so an Action and an
 * Action<int> of the same name live side by side, and Delegate.Combine only meets equal types.
 */
namespace Murvel.Platform.Behaviors;

/// <summary>Handlers by the name of their event and by the types of its arguments.</summary>
internal sealed class EventTable
{
    private readonly Dictionary<(Type, string), Delegate> _handlers = [];

    public void Add(string name, Delegate handler)
    {
        var key = (handler.GetType(), name);
        _handlers[key] = Delegate.Combine(_handlers.GetValueOrDefault(key), handler);
    }

    public void Remove(string name, Delegate handler)
    {
        var key = (handler.GetType(), name);
        if (!_handlers.TryGetValue(key, out var all))
            return;
        // Takes out one occurrence, so a handler added twice needs two removals. Null means none
        // is left, and the key goes too.
        if (Delegate.Remove(all, handler) is { } left)
            _handlers[key] = left;
        else
            _handlers.Remove(key);
    }

    public T? Find<T>(string name) where T : Delegate => (T?)_handlers.GetValueOrDefault((typeof(T), name));

    public void Clear() => _handlers.Clear();
}
