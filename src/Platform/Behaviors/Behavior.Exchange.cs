/*
 * Gives other code access to the tree's variables and carries events to and from it. Variables are
 * looked up in the present Source, which is loaded first, so they can be read or set before the
 * tree is enabled. Events don't touch the Source: sending one invokes its handlers at once, within
 * the sender's call, whether or not the tree runs.
 */
namespace Murvel.Platform.Behaviors;

/// <summary>What others exchange with a running tree: variables by name, and events.</summary>
public partial class Behavior
{
    /// <summary>
    /// Belongs to the component, not to the Source, so handlers outlast a stopped tree;
    /// ClearRefExternalBehavior empties it.
    /// </summary>
    private readonly EventTable _events = new();

    public SharedVariable? GetVariable(string name)
    {
        Source.Load();
        return Source.FindVariable(name);
    }

    /// <summary>
    /// Hands out the source's own list, so a variable that SetVariableValue adds later shows up in
    /// it.
    /// </summary>
    public IReadOnlyList<SharedVariable> GetAllVariables()
    {
        Source.Load();
        return Source.Variables;
    }

    /// <param name="value">A plain value, or a variable whose value is copied. Only a variable can create a missing one.</param>
    public void SetVariableValue(string name, object? value)
    {
        // GetVariable also loads the source, so a missing variable is added to the loaded list.
        if (GetVariable(name) is { } variable)
            variable.SetValue(value);
        else if (value is SharedVariable pattern)
            Source.Variables.Add(pattern.Copy(name));
        else
            Stage.Log.Error($"Error: No variable exists with name {name}", this);
    }

    public void RegisterEvent(string name, Action handler) => _events.Add(name, handler);

    public void RegisterEvent<T>(string name, Action<T> handler) => _events.Add(name, handler);

    public void RegisterEvent<T1, T2>(string name, Action<T1, T2> handler) => _events.Add(name, handler);

    public void RegisterEvent<T1, T2, T3>(string name, Action<T1, T2, T3> handler) => _events.Add(name, handler);

    public void UnregisterEvent(string name, Delegate handler) => _events.Remove(name, handler);

    /// <summary>False if nobody listens for this event with just these arguments.</summary>
    public bool SendEvent(string name)
    {
        var handler = _events.Find<Action>(name);
        handler?.Invoke();
        return handler is not null;
    }

    public bool SendEvent<T>(string name, T argument)
    {
        // The compile-time type counts: sending 3 looks for an Action of int, and a handler
        // registered for float isn't called.
        var handler = _events.Find<Action<T>>(name);
        handler?.Invoke(argument);
        return handler is not null;
    }

    public bool SendEvent<T1, T2>(string name, T1 first, T2 second)
    {
        var handler = _events.Find<Action<T1, T2>>(name);
        handler?.Invoke(first, second);
        return handler is not null;
    }

    public bool SendEvent<T1, T2, T3>(string name, T1 first, T2 second, T3 third)
    {
        var handler = _events.Find<Action<T1, T2, T3>>(name);
        handler?.Invoke(first, second, third);
        return handler is not null;
    }
}
