using System.Collections.Concurrent;
using System.Reflection;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Animation;

/// <summary>Calls the methods that clips name.</summary>
internal static class ClipCaller
{
    private const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly ConcurrentDictionary<(Type, string), MethodInfo?> Known = new();

    public static void Call(SceneObject target, ClipEvent happening)
    {
        for (var i = 0; i < target.Components.Count; i++)
        {
            var component = target.Components[i];
            if (Known.GetOrAdd((component.GetType(), happening.Method), static key => Find(key.Item1, key.Item2)) is not { } method)
                continue;
            try
            {
                method.Invoke(component, method.GetParameters() is [var only] ? [ArgumentFor(only.ParameterType, happening)] : []);
            }
            catch (TargetInvocationException error)
            {
                component.Stage.Log.Exception(error.InnerException ?? error, component);
            }
        }
    }

    private static MethodInfo? Find(Type type, string name) => type.GetMethods(Any).FirstOrDefault(method =>
        method.Name == name && method.GetParameters() is { Length: < 2 } parameters
        && Array.TrueForAll(parameters, static parameter => ArgumentFor(parameter.ParameterType, new ClipEvent(0, "")) is not null));

    private static object? ArgumentFor(Type type, ClipEvent happening)
    {
        if (type == typeof(string))
            return happening.Text;
        if (type == typeof(int))
            return happening.Number;
        if (type == typeof(float))
            return happening.Value;
        return type == typeof(ClipEvent) ? happening : null;
    }
}
