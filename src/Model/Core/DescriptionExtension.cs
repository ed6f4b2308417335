/*
 * Builds a table by calling a function for each key; the overloads that pass a child node fetch it
 * first and end in the simplest one.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Tables inside of records: one entry for each key of a node, in its order.</summary>
public static class DescriptionExtension
{
    public static Descriptions<T> ToDescriptions<T>(this RawNode node, Func<string, T> build)
    {
        // The audit comes from the node's watcher; without one, a missing id leads to the fallback
        // or an exception.
        var table = new Descriptions<T> { Audit = node.Watcher as DesignAudit };
        foreach (var key in node.Keys)
            table.Add(key, build(key));
        return table;
    }

    public static Descriptions<T> ToDescriptions<T>(this RawNode node, Func<string, RawNode, T> build) =>
        node.ToDescriptions(key => build(key, node.GetNode(key)));

    public static Descriptions<T> ToDescriptions<T, TDependencies>(
        this RawNode node, Func<string, RawNode, TDependencies, T> build, TDependencies dependencies) =>
        node.ToDescriptions(key => build(key, node.GetNode(key), dependencies));
}
