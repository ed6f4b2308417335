/*
 * Shows whether a pet is spawned and whether it is wounded. Init listens for a change of the
 * spawned pet and takes the present one at once; with each change the wound listener moves to the
 * new character and the icons are redrawn. Dispose drops both listeners.
 */
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Tells that a pet comes along, and when it needs care.</summary>
public sealed class GlobalMapPetController : ControllerBase
{
    [Authored] private SceneObject _root;
    [Authored] private Image _defaultIcon;
    [Authored] private Image _alarmIcon;
    [Authored] private Text _notifyText;
    [Authored] private SceneObject _notifyRoot;

    /// <summary>
    /// Kept apart from the Listen subscriptions, so that it can be ended when the pet changes while
    /// the listener on _pets lives on.
    /// </summary>
    private readonly Subscriptions _wounds = new();
    private PetsModel _pets = null!;
    private CharacterModel? _petCharacter;

    public void Init(GameManager manager)
    {
        _pets = manager.RunningPlayer.Pets.Pets;
        Listen(_pets, nameof(_pets.SpawnedPetChanged), TakePet);
        TakePet();
    }

    public void Dispose()
    {
        EndListening();
        SetPetCharacter(null);
    }

    private void TakePet()
    {
        SetPetCharacter(_pets.SpawnedPet?.CharacterModel);
        UpdateVisual();
    }

    private void SetPetCharacter(CharacterModel? character)
    {
        // Has to come before the Add below, or it would end the new listener along with the old.
        _wounds.End();
        _petCharacter = character;
        _wounds.Add(character?.States.Wounded, nameof(State.Changed), (State _) => UpdateVisual());
    }

    private void UpdateVisual()
    {
        var isWounded = _petCharacter?.States.Wounded.Activated == true;
        _root.SetActive(_petCharacter is not null);
        _defaultIcon.Enabled = !isWounded;
        _alarmIcon.Enabled = isWounded;
        _notifyRoot.SetActive(isWounded);
        _notifyText.Term = isWounded ? "ui_pet_status_need_healing" : "";
    }
}
