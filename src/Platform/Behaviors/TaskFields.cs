using System.Collections.Concurrent;
using System.Reflection;

namespace Murvel.Platform.Behaviors;

/// <summary>
/// The fields of tasks and variables that data can set: those of a class and of its bases up to the platform's own, the most
/// derived first.
/// </summary>
public static class TaskFields
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Known = [];
    private static readonly ConcurrentDictionary<Type, bool> Ends = new()
    {
        [typeof(BehaviorTask)] = true,
        [typeof(ParentTask)] = true,
        [typeof(SharedVariable)] = true,
    };

    /// <summary>Leaves out the fields of these bases and of what they derive from. Call it before any data is read.</summary>
    public static void StopAt(params ReadOnlySpan<Type> bases)
    {
        foreach (var type in bases)
        {
            if (Ends.TryAdd(type, true))
                Known.Clear();
        }
    }

    public static IReadOnlyList<FieldInfo> Of(Type type) => Known.GetOrAdd(type, static of => [.. Find(of)]);

    private static IEnumerable<FieldInfo> Find(Type type)
    {
        for (var at = type; at is not null && !Ends.ContainsKey(at); at = at.BaseType)
        {
            foreach (var field in at.GetFields(Own))
                yield return field;
        }
    }
}
