using System.Diagnostics;
using System.Reflection;
using Murvel.Model.Core;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Checks;

/// <summary>
/// Finds the keys that the design data sets, and that the game reads into a property for which nobody asks. It loads the design data
/// and looks who reads each such key.
/// </summary>
public sealed class IdleKeys : INodeWatcher
{
    private readonly Origins _origins;
    private readonly ILookup<string, PropertyInfo> _idle;
    private readonly Dictionary<PropertyInfo, Place> _found = [];

    public IdleKeys(AuthoredContent content, RawNode tables, CodeUse use)
    {
        _origins = content.Origins;
        _idle = (from type in typeof(References).Assembly.GetTypes()
                 where type.GetConstructors().Any(made => made.GetParameters().Any(given => given.ParameterType == typeof(RawNode)))
                 from property in type.GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
                     // Versions are for those who compare content.
                 where property.Name != "Version" && !use.IsRead(property)
                 from key in use.KeysOf(property)
                 select (Key: key, Property: property)).ToLookup(pair => pair.Key, pair => pair.Property);

        var tree = (RawNode)_origins.Copy(tables)!;
        RawNodeExtension.ForEachJsonConditional(tree, null, (_, node) =>
        {
            node.Watcher = this;
            return false;
        });
        References.Load(tree);
    }

    /// <summary>Each property once, at the first place that sets it.</summary>
    public IEnumerable<(Place Place, string What)> Found =>
        _found.Select(found => (found.Value, $"{found.Key.DeclaringType!.Name}.{found.Key.Name}, which is read from here"));

    void INodeWatcher.OnRead(RawNode node, string key)
    {
        if (!_idle.Contains(key) || node.IndexOf(key) < 0 || _idle[key].All(_found.ContainsKey))
            return;

        var readers = new StackTrace().GetFrames().Select(frame => frame.GetMethod()).Where(method => method is { IsConstructor: true })
            .Select(method => method!.DeclaringType).ToList();
        foreach (var property in _idle[key].Where(property => readers.Take(2).Contains(property.DeclaringType)))
            _found.TryAdd(property, _origins.Of(node, key)?.Place ?? new Place("content/design"));
    }

    void INodeWatcher.OnReadAll(RawNode node)
    {
    }

    void INodeWatcher.OnReadAs(RawNode node, string key, Type type)
    {
    }
}
