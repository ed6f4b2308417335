using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>What the mastery of an element is bought with. An element has one of each rarity.</summary>
public sealed class MasteryTokenDescription(string id, RawNode node, References references) : Description(id)
{
    public string Name { get; } = node.GetTerm("name");

    /// <summary>One of <see cref="MasteringSystemDescription.Rarities"/>.</summary>
    public string Rarity { get; } = node.GetString("rarity");

    public string Description { get; } = node.GetTerm("description");
    public string Sprite { get; } = node.GetAddress("sprite");
    public ElementDescription Element { get; } = references.Elements[node.GetString("element_id")];
}
