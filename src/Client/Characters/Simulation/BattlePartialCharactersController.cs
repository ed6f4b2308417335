/*
 * Gives the player, the characters of a location and the pets one partial controller each, tied to
 * the engine's slow metronome, and updates the registered action lists on every engine update.
 * Init takes in those already present and then follows additions and removals through events.
 * Action lists are registered apart from this, by index, and Dispose ends the subscriptions and
 * the partial controllers.
 */
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Shared.Collections;

namespace Murvel.Client.Characters;

/// <summary>Ticks the models of a scene's characters: the status effects of all, and the actions of those that run.</summary>
public sealed class BattlePartialCharactersController
{
    /// <summary>
    /// Owns its controllers: they are disposed when their character is removed or the whole object
    /// is.
    /// </summary>
    private readonly Dictionary<CharacterModel, PartialGameCharacterController> _partialCharacters = [];
    private readonly FixedIndexList<CharacterActionUpdateListAttachmentObject> _actionUpdateList = new(50, 1.2f);
    private readonly Subscriptions _subscriptions = new();
    private CyclesMetronome? _statusEffectMetronome;

    public bool IsInitialised => _statusEffectMetronome is not null;

    public void Init(GameManager manager, BattleController battleController)
    {
        // Has to be set before the first character is added, since adding does nothing without it.
        _statusEffectMetronome = manager.Engine!.SlowMetronome;
        var (player, characters) = (manager.Player!, battleController.Location.Characters);
        var pets = player.Pets.Pets;
        AddPartialCharacterController(player.Character);
        foreach (var character in characters.GetValues())
            AddPartialCharacterController(character);

        foreach (var pet in pets.AllPets)
            AddPartialCharacterController(pet.CharacterModel);

        _subscriptions.Add(characters, nameof(characters.OnCreatedInLocation), AddPartialCharacterController);
        _subscriptions.Add(characters, nameof(characters.OnPreRemoved), RemovePartialCharacterController);
        _subscriptions.Add(pets, nameof(pets.PetAdded), (PetModel pet) => AddPartialCharacterController(pet.CharacterModel));
        _subscriptions.Add(pets, nameof(pets.PetRemoved), (PetModel pet) => RemovePartialCharacterController(pet.CharacterModel));
    }

    public void AddPartialCharacterController(CharacterModel character)
    {
        // A character may arrive both from the location and as a pet. The first controller is
        // kept, as overwriting it would lose it without a Dispose.
        if (_statusEffectMetronome is not null && !_partialCharacters.ContainsKey(character))
            _partialCharacters[character] = new PartialGameCharacterController(character, _statusEffectMetronome);
    }

    public void RemovePartialCharacterController(CharacterModel character)
    {
        // A character that was never added, or is already gone, is ignored.
        if (_partialCharacters.Remove(character, out var partial))
            partial.Dispose();
    }

    /// <summary>
    /// The caller must keep the returned index, which is the only way to unregister the entry.
    /// </summary>
    public int RegisterUpdateList(CharacterActionUpdateListAttachmentObject entry) => _actionUpdateList.Add(entry);

    /// <summary>Returns -1, the index of an entry that is not registered.</summary>
    public int UnregisterUpdateList(int updateListIndex) => _actionUpdateList.Remove(updateListIndex);

    public void EngineBasedUpdate(double dt)
    {
        // By index: a tick may kill or spawn others.
        for (var i = 0; i < _actionUpdateList.Count; i++)
            _actionUpdateList.GetItem(i)?.Item.Update(dt);
    }

    public void Dispose()
    {
        // Ended first, so that no event adds a character while the controllers are being disposed.
        _subscriptions.End();
        foreach (var partial in _partialCharacters.Values)
            partial.Dispose();

        _partialCharacters.Clear();
        // Returns the object to its state before Init: IsInitialised is false and later additions
        // are ignored.
        _statusEffectMetronome = null;
    }
}
