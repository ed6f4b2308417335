/*
 * Switches a check mark on for the current pet; null or another pet clears it.
 */
namespace Murvel.Client.Ui.Status.Components;

/// <summary>Marks the player's companion.</summary>
public sealed class CurrentPetCheckMarkWidgetComponent(SceneObject checkMark) : StatusWidgetComponent
{
    public override void OnCurrentPetChanged(PetModel? pet) => checkMark.SetActive(pet is { IsCurrentPet: true });
}
