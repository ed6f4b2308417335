/*
 * Switches the check mark on for a pet that is the current one; a null pet switches it off.
 */
using Murvel.Model.Pets;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Marks the player's companion.</summary>
public sealed class CurrentPetCheckMarkWidgetComponent(SceneObject checkMark) : StatusWidgetComponent
{
    public override void OnCurrentPetChanged(PetModel? pet) => checkMark.SetActive(pet is { IsCurrentPet: true });
}
