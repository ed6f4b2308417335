/*
 * Delivers a clip's event to the components of an object by calling the method it names through
 * reflection. Call looks up each component's type in a cache that Find fills, and ArgumentFor
 * picks the part of the event that fits the method's parameter. Components without a fitting
 * method are passed over.
 */
using System.Collections.Concurrent;
using System.Reflection;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Animation;

/// <summary>Calls the methods that clips name.</summary>
internal static class ClipCaller
{
    private const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// A null is kept as well, so a type without the method is searched only once.
    /// </summary>
    private static readonly ConcurrentDictionary<(Type, string), Callee?> Known = new();

    public static void Call(SceneObject target, ClipEvent happening)
    {
        // Goes by index and reads the count anew, since a called method may change the components.
        for (var i = 0; i < target.Components.Count; i++)
        {
            var component = target.Components[i];
            if (Known.GetOrAdd((component.GetType(), happening.Method), static key => Find(key.Item1, key.Item2)) is not { } callee)
                continue;
            try
            {
                if (callee.Parameter is null)
                    callee.Invoker.Invoke(component);
                else
                    callee.Invoker.Invoke(component, ArgumentFor(callee.Parameter, happening));
            }
            catch (Exception error)
            {
                // An error in one component is logged and the others still get the event.
                component.Stage.Log.Exception(error, component);
            }
        }
    }

    /// <summary>
    /// Tries each overload with an empty event: the first without a parameter, or with one that
    /// ArgumentFor can fill, is taken.
    /// </summary>
    private static Callee? Find(Type type, string name) => type.GetMethods(Any)
        .Where(method => method.Name == name && method.GetParameters().Length < 2)
        .Select(static method => new Callee(MethodInvoker.Create(method), method.GetParameters().FirstOrDefault()?.ParameterType))
        .FirstOrDefault(static callee => callee.Parameter is null || ArgumentFor(callee.Parameter, new ClipEvent(0, "")) is not null);

    /// <summary>
    /// Null means that the type can't be served; Find relies on this.
    /// </summary>
    private static object? ArgumentFor(Type type, ClipEvent happening)
    {
        if (type == typeof(string))
            return happening.Text;
        if (type == typeof(int))
            return happening.Number;
        if (type == typeof(bool))
            return happening.Number != 0;
        if (type == typeof(float))
            return happening.Value;
        return type == typeof(ClipEvent) ? happening : null;
    }

    /// <summary>Unlike a MethodInfo it is called without an array, so a footstep allocates nothing.</summary>
    private sealed record Callee(MethodInvoker Invoker, Type? Parameter);
}
