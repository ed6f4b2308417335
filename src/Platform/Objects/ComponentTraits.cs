/*
 * Finds by reflection which callbacks a component class overrides, and keeps the answer per class
 * so that the search isn't repeated for each component.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Murvel.Platform.Objects;

/// <summary>Which callbacks a component class has: only those are called.</summary>
internal sealed class ComponentTraits
{
    private static readonly ConcurrentDictionary<Type, ComponentTraits> Known = new();

    private ComponentTraits(Type type)
    {
        Starts = Has(type, "OnStart");
        Updates = Has(type, "OnUpdate");
        LateUpdates = Has(type, "OnLateUpdate");
    }

    public bool Starts { get; }

    public bool Updates { get; }

    public bool LateUpdates { get; }

    public static ComponentTraits Of(Type type) => Known.GetOrAdd(type, static t => new ComponentTraits(t));

    /// <summary>
    /// The lookup gives the most derived version, so an override inherited from a class in between
    /// counts too; when Component itself declares it, nobody overrode it.
    /// </summary>
    private static bool Has(Type type, string callback) =>
        type.GetMethod(callback, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)!.DeclaringType != typeof(Component);
}
