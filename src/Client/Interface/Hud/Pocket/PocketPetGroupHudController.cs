/*
 * Maps pocket places to a fixed row of buttons by index and redraws them when the pocket, its
 * available slots or the spawned pet changes. Changes are ignored while hidden, so SetVisible
 * refreshes on return.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A button for each pet in the player's pocket.</summary>
public sealed class PocketPetGroupHudController : BattleHudPart
{
    [Authored] private PocketPetHudButtonController[] _pocketPetButtonControllers;

    private bool _isVisible;

    private PetPocketModel PetPocket => Player.Pets.PetPocket;

    public void SetVisible(bool isVisible)
    {
        _isVisible = isVisible;
        Refresh();
    }

    protected override void OnInit()
    {
        foreach (var button in _pocketPetButtonControllers)
            button.Init(Manager, Battle);
        Listen(PetPocket, nameof(PetPocket.PocketChanged), (PetModel _) => Refresh());
        Listen(PetPocket, nameof(PetPocket.AvailablePocketSlotsChanged), Refresh);
        Listen(Player.Pets.Pets, nameof(PetsModel.SpawnedPetChanged), Refresh);
    }

    protected override void OnDispose()
    {
        foreach (var button in _pocketPetButtonControllers)
            button.Dispose();
    }

    private void Refresh()
    {
        // Buttons past the end of the pocket get null and hide themselves: with 2 pets and 5
        // buttons, indexes 2 to 4 are cleared.
        for (var i = 0; IsInited && _isVisible && i < _pocketPetButtonControllers.Length; i++)
            _pocketPetButtonControllers[i].UpdateState(PetPocket.Pocket.ElementAtOrDefault(i));
    }
}
