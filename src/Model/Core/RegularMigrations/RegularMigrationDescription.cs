using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Parts of the player's state that are reset once each time the designers raise a revision.</summary>
public sealed class RegularMigrationDescription(string id, RawNode node, References references) : Description(id)
{
    public IAmount Revision { get; } = node.GetRule<IAmount>("revision", references);

    public IReadOnlyList<RegularMigrationItem> Items { get; } = node.GetRules<RegularMigrationItem>("items", references);
}
