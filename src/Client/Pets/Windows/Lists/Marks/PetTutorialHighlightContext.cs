using Murvel.Client.Characters;
using Murvel.Client.Story;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>
/// Which pet the tutorial points at: the first that has one of the avatars and one of the roles, as far as those are given.
/// </summary>
public readonly record struct PetTutorialHighlightContext(
    IReadOnlyCollection<string>? AvatarIds,
    string? LocalizationId = null,
    TextPosition TextPosition = TextPosition.Top,
    bool FirstCombatPet = false,
    bool FirstWorkerPet = false,
    bool FirstFreePet = false,
    string? SpeakerIcon = null)
{
    /// <summary>A request that names neither matches nobody.</summary>
    public bool Matches(PetModel pet)
    {
        var (byAvatar, byRole) = (AvatarIds is { Count: > 0 }, FirstCombatPet || FirstWorkerPet || FirstFreePet);
        var hasRole = (pet.InPocket && FirstCombatPet) || (pet.IsWorker && FirstWorkerPet) || (pet.IsFree && FirstFreePet);
        return (byAvatar || byRole) && (!byAvatar || AvatarIds!.Contains(pet.AvatarDescription.Id)) && (!byRole || hasRole);
    }
}
