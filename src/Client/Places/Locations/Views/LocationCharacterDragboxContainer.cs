using Murvel.Client.Characters;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>The parts of a person who can be carried.</summary>
public sealed class LocationCharacterDragboxContainer : LocationDragboxContainer
{
    [Authored] public CharacterSkeletonContainer SkeletonContainer { get; private set; }

    /// <summary>The type of the location's character whose looks it takes.</summary>
    public string AvatarId { get; set; } = "";
}
