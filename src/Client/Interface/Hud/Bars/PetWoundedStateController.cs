/*
 * Shows the mark while the current pet's Wounded state is active. A change of pet leads to SetPet,
 * which moves the listening to the new pet and refreshes at once.
 */
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A mark beside the player's health for as long as the current pet is wounded.</summary>
public sealed class PetWoundedStateController : HudPart
{
    private readonly Subscriptions _petEvents = new();

    [Authored] private SceneObject _root;

    private PetModel? _pet;

    public void SetPet(PetModel? pet)
    {
        _pet = pet;
        // Otherwise a former pet's state would still trigger updates.
        _petEvents.End();
        _petEvents.Add(pet?.CharacterModel.States.Wounded, nameof(State.Changed), (State _) => UpdateView());
        UpdateView();
    }

    protected override void OnInit()
    {
        var pets = Player.Pets.Pets;
        Listen(pets, nameof(pets.CurrentPetChanged), () => SetPet(pets.CurrentPet));
        SetPet(pets.CurrentPet);
    }

    protected override void OnDispose() => _petEvents.End();

    /// <summary>
    /// Comparing with true turns the null of a missing pet into hidden.
    /// </summary>
    private void UpdateView() => _root.SetActive(_pet?.CharacterModel.States.Wounded.Activated == true);
}
