/*
 * Reads the package's addresses from the node's "urls" list once, at construction; Builder wraps
 * the constructor as a method.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>Where one downloadable package lies.</summary>
public sealed class ExternalResourceConfig(string id, RawNode node)
{
    public string Id { get; } = id;

    public List<string> Urls { get; } = node.GetStringList("urls");

    public static ExternalResourceConfig Builder(string id, RawNode node) => new(id, node);
}
