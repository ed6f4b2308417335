using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>The pictures of the death screen.</summary>
public sealed class DeathScreenDescription(RawNode node)
{
    public IReadOnlyList<string> Sprites { get; } = node.GetAddresses("sprites");
}
