using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>One point in the explanation of a fight class.</summary>
public sealed class AvatarFightClassInfoDescription(string id, RawNode node) : Description(id)
{
    public string Sprite { get; } = node.GetAddress("sprite");
    public string Description { get; } = node.GetTerm("description");
}
