/*
 * Builds both jewelers from one table: each key names a child node, which is read by the same
 * JewelerDescription constructor with the same references.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>The two jewelers, who share one table.</summary>
internal sealed class JewelersDescription(RawNode node, References references)
{
    public const string RingsKey = "rings_jeweler";
    public const string AmuletsKey = "amulets_jeweler";

    public JewelerDescription Rings { get; } = new(node.GetNode(RingsKey), references);
    public JewelerDescription Amulets { get; } = new(node.GetNode(AmuletsKey), references);
}
