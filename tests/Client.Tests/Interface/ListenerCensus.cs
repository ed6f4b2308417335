using System.Collections;
using System.Reflection;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Interface;

/// <summary>Counts the listeners that the client has put on the events of the models, the managers and itself.</summary>
/// <param name="play">The game.</param>
/// <param name="areas">Parts of the namespaces whose listeners count; none: those of the client.</param>
internal sealed class ListenerCensus(PlaySession play, params string[] areas)
{
    private const BindingFlags Fields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly string[] _areas = areas.Length > 0 ? areas : ["Murvel.Client"];
    private readonly Dictionary<Type, FieldInfo[]> _fields = [];

    /// <summary>By the event and the listening method.</summary>
    public Dictionary<string, int> Take()
    {
        var counts = new Dictionary<string, int>();
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        var game = play.Game;
        var open = new Stack<object>(
        [
            play.World, game.Scope, play.Stage.Ui, play.Stage.Screen, play.Stage.Rendering,
            .. game.Owner.Components, .. game.DialogsManager.Owner.Down<Component>(inactive: true), .. play.Battle.Owner.Components,
        ]);
        seen.UnionWith(open);
        while (open.TryPop(out var owner))
        {
            foreach (var (name, value) in Members(owner))
            {
                if (value is Delegate listeners)
                    Count(counts, name, listeners);
                else if (value is not null && IsEntered(value) && seen.Add(value))
                    open.Push(value);
            }
        }

        return counts;
    }

    private void Count(Dictionary<string, int> counts, string name, Delegate listeners)
    {
        foreach (var entry in listeners.GetInvocationList())
        {
            // Listen() wraps a listener of another delegate type.
            var method = (entry.Target as Delegate ?? entry).Method;
            if (method.DeclaringType?.Namespace is { } area && _areas.Any(area.Contains))
            {
                var key = $"{name} <- {method.DeclaringType.FullName}.{method.Name}";
                counts[key] = counts.GetValueOrDefault(key) + 1;
            }
        }
    }

    /// <summary>Design data has no events, and the scene's objects come and go by themselves.</summary>
    private static bool IsEntered(object value) => value is ICollection and not Array { Length: > 1000 }
        || (value is not (Description or References or RawNode or Component) && value.GetType().Namespace is { } area
            && (area.StartsWith("Murvel.Model") || area.StartsWith("Murvel.Client")));

    private IEnumerable<(string Name, object? Value)> Members(object owner) => owner is ICollection items
        ? (owner is IDictionary map ? map.Values : items).Cast<object?>().Select(static item => ("item", item))
        : FieldsOf(owner.GetType()).Select(field => (field.Name, field.GetValue(owner)));

    private FieldInfo[] FieldsOf(Type? type) => type is null ? []
        : _fields.TryGetValue(type, out var known) ? known
        : _fields[type] = [.. type.GetFields(Fields).Where(static field => !field.FieldType.IsValueType), .. FieldsOf(type.BaseType)];
}
