/*
 * Pairs an effect's id with its prefab address, read once at construction.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>An effect to spawn.</summary>
public sealed class FxView(string id, RawNode node) : Description(id)
{
    public string Prefab { get; } = node.GetAddress("prefab");
}
