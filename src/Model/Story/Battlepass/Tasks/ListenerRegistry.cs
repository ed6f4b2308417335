using System.Diagnostics.CodeAnalysis;

namespace Murvel.Model.Story;

/// <summary>Files listeners by a key and by the interface that they answer. A key has one listener for each interface.</summary>
public class ListenerRegistry<T>
    where T : notnull
{
    private readonly Dictionary<T, Dictionary<Type, object>> _listeners = [];

    /// <exception cref="ArgumentException">The key has a listener for the interface already.</exception>
    public void RegisterListener<TListener>(T interfaceBindingHandler, TListener interfaceImpl)
        where TListener : class
    {
        if (!_listeners.TryGetValue(interfaceBindingHandler, out var ofKey))
            _listeners.Add(interfaceBindingHandler, ofKey = []);
        ofKey.Add(typeof(TListener), interfaceImpl);
    }

    public bool TryGetListener<TListener>(T interfaceBindingHandler, [NotNullWhen(true)] out TListener? interfaceImpl)
        where TListener : class
    {
        interfaceImpl = _listeners.GetValueOrDefault(interfaceBindingHandler)?.GetValueOrDefault(typeof(TListener)) as TListener;
        return interfaceImpl is not null;
    }

    /// <exception cref="KeyNotFoundException">The key has no listener for the interface.</exception>
    public TListener UnregisterListener<TListener>(T interfaceBindingHandler)
        where TListener : class
    {
        var ofKey = _listeners[interfaceBindingHandler];
        if (!ofKey.Remove(typeof(TListener), out var listener))
            throw new KeyNotFoundException($"No {typeof(TListener).Name} is registered");

        if (ofKey.Count == 0)
            _listeners.Remove(interfaceBindingHandler);
        return (TListener)listener;
    }
}
