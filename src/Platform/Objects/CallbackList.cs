using Murvel.Platform.Diagnostics;

namespace Murvel.Platform.Objects;

/// <summary>
/// The components that take part in one step of the frame, in the order in which they were enabled. Components can come and
/// go while the step runs: one that leaves is skipped at once, one that comes is called from the next frame on.
/// </summary>
internal sealed class CallbackList(Action<Component, int> setSlot, Func<Component, int> getSlot)
{
    /// <summary>Which callback a list calls; known when compiled, as a delegate would cost as much as the callback.</summary>
    public interface ICallback
    {
        static abstract void Call(Component component);
    }

    private Component?[] _items = new Component?[64];
    private int _count;
    private int _holes;

    public void Add(Component component)
    {
        if (_count == _items.Length)
            Array.Resize(ref _items, _count * 2);
        setSlot(component, _count);
        _items[_count++] = component;
    }

    public void Remove(Component component)
    {
        var slot = getSlot(component);
        if (slot < 0)
            return;
        _items[slot] = null;
        _holes++;
        setSlot(component, -1);
    }

    public void Run<TCallback>(Log log) where TCallback : struct, ICallback
    {
        Compact();
        var count = _count;
        Component? component = null;
        for (var i = 0; i < count; i++)
        {
            try
            {
                for (; i < count; i++)
                {
                    component = _items[i]; // Not from a copy: a callback that adds components can replace the array.
                    if (component is not null)
                        TCallback.Call(component);
                }
            }
            catch (Exception error)
            {
                log.Exception(error, component);
            }
        }
    }

    private void Compact()
    {
        if (_holes == 0)
            return;
        var kept = 0;
        for (var i = 0; i < _count; i++)
        {
            if (_items[i] is not { } component)
                continue;
            if (kept != i)
            {
                _items[kept] = component;
                setSlot(component, kept);
            }
            kept++;
        }
        Array.Clear(_items, kept, _count - kept);
        _count = kept;
        _holes = 0;
    }

    public readonly struct Update : ICallback
    {
        public static void Call(Component component) => component.Update();
    }

    public readonly struct LateUpdate : ICallback
    {
        public static void Call(Component component) => component.LateUpdate();
    }
}
