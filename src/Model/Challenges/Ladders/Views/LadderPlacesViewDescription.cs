using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>A band of places and its sprite.</summary>
public class LadderPlacesViewDescription(int lastPlace, int firstPlace, string sprite)
{
    public LadderPlacesViewDescription(RawNode node)
        : this(node.GetInt("last_place"), node.GetInt("first_place"), node.GetAddress("sprite"))
    {
    }

    /// <summary>0 for a band without an end.</summary>
    public int LastPlace { get; } = lastPlace;

    public int FirstPlace { get; } = firstPlace;

    public string Sprite { get; } = sprite;

    public bool IsInBounds(int place) => place >= FirstPlace && (LastPlace == 0 || place <= LastPlace);
}
