/*
 * Runs the window in which pets move between the vault and the pocket. The vault's list comes from
 * BuildList and the pocket's from OnInit, and the two keep their selection in step. Button, double
 * click and drag all ask _pocketPetUseButton whether a move is refused, and leave the move itself
 * to _pocket. UpdateView redraws the buttons from the same state, so what is shown and what is
 * done agree. What OnShow starts, OnHide has to end.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Pets;

/// <summary>All the player's pets, and which of them come along in the pocket.</summary>
[TypeKey<DialogController>(PetConsoleDialog.Id)]
public sealed class PetConsoleDialog : PetVaultDialog
{
    public const string Id = "pet_console";

    [Authored] private StatsPanel _statsPanel;

    private PetListWidget _pocketPets = null!;
    private PocketPetUseButtonStrategy _pocketPetUseButton = null!;
    private PetVaultBuySlotsButtonStrategy _petVaultBuySlotsButton = null!;
    private PetConsolePocketPetsHelper _pocket = null!;

    public override bool RequirePocketPets => true;

    protected override PetVaultControls Controls => PetVaultControls.Use | PetVaultControls.Recycle | PetVaultControls.Currency;

    protected override PetListWidget BuildList() => new PetListWidget()
        .UsePetInventoryCellsView(this)
        .UseAllPetsModel()
        .AddSelection(_ => UpdateView(), dontSaveSelectionOnHide: true)
        .AddDoubleClick(HandleUseButtonClick)
        .AddPetTooltip()
        .AddNewBadge()
        .AddSounds()
        .AddTutorialHighlight()
        .AddDragDrop(HandlePetDroppedToVault, highlightWhenDrag: false, DragDropAllowed.Always)
        .AddScroll(this);

    protected override void OnInit()
    {
        base.OnInit();
        // The use button's strategy takes this helper, so the helper has to exist first.
        _pocket = new(_manager, PetList);
        _pocketPetUseButton = new(World, _pocket);
        _petVaultBuySlotsButton = new(_manager);
        _pocketPets = new PetListWidget()
            .UsePocketPetCellsView(this)
            .UsePocketPetsModel(UpdateView)
            .AddDoubleClick(HandleUseButtonClick)
            .AddPetTooltip(new DefaultPetTooltip(), new PocketPetLockedCellTooltip())
            .AddTwoWaySyncSelectionTo(PetList)
            .AddSounds()
            .AddDragDrop(HandlePetDroppedToPocket, highlightWhenDrag: true, DragDropAllowed.OnAreaCanyon, pet => IsRefused(pet))
            .Init(_manager);
        _statsPanel.Init(_manager);
    }

    protected override void OnDispose()
    {
        _pocketPets.Dispose();
        _statsPanel.Dispose();
        base.OnDispose();
    }

    protected override void OnShow()
    {
        base.OnShow();
        _statsPanel.Show();
        _pocketPets.Show();
        UpdateView();
        ListenWhileShown(Vault.UseButton.Button, nameof(Button.Clicked), HandleUseButtonClick);
        ListenWhileShown(Vault.RecycleButton, nameof(Button.Clicked), HandleRecycleButtonClicked);
        // Subscribes anew at each showing, which is why OnHide must dispose it; otherwise one
        // click would be handled several times.
        _petVaultBuySlotsButton.Init(Vault.BuySlotsButton);
    }

    protected override void OnHide()
    {
        _petVaultBuySlotsButton.Dispose();
        _pocketPets.Hide();
        _statsPanel.Hide();
        base.OnHide();
    }

    protected override void UpdateView()
    {
        // With no pet selected the state is a blocked one that asks for a choice, so no null check
        // is needed here.
        var state = _pocketPetUseButton.GetState(SelectedPet);
        Vault.UseButton.Show(state.Term, state.IsRed, state.BlockedReason);
        Vault.RecycleButton.SetBlocked(SelectedPet is null ? "ui_pet_choose".ToLocalized() : null);
    }

    private void HandleUseButtonClick()
    {
        _manager.SoundManager.PlayClickSound();
        // A double click in either list lands here without passing the button, so a blocked state
        // has to be checked again, and its reason told.
        if (SelectedPet is { } pet && !IsRefused(pet))
            _pocketPetUseButton.GetState(pet).OnUse?.Invoke();
    }

    private void HandleRecycleButtonClicked()
    {
        _manager.SoundManager.PlayClickSound();
        if (SelectedPet is { } pet)
            _manager.DialogsManager.Get<PetRecycleConfirmDialog>()?.Show(pet);
    }

    private void HandlePetDroppedToVault(PetModel dragged, PetModel? target)
    {
        // Dragging within the vault changes nothing; only a pet from the pocket can be put down
        // here.
        if (!dragged.InPocket)
            return;

        // Dropped on another pet, the two trade places, and the target is the one that comes.
        // Dropped on free space or on itself, the dragged pet just leaves the pocket.
        if (target is not null && target != dragged)
            Swap(target, dragged);
        else if (!IsRefused(dragged))
            _pocket.RemoveFromSlot(dragged);
    }

    private void HandlePetDroppedToPocket(PetModel dragged, PetModel? target)
    {
        // Checked at the drop, since a wave may have begun while the pet was being dragged.
        if (World.Player.CanyonChallengeModel.IsWaveActive)
            return;

        if (target is not null)
            Swap(dragged, target);
        else if (!dragged.InPocket && !IsRefused(dragged))
            _pocket.AddToEmptySlot(dragged);
    }

    private void Swap(PetModel coming, PetModel leaving)
    {
        // IsRefused stands last because it shows a message. A pet already in the pocket only
        // changes slots, and one that can take the slot needs no further test, so neither of them
        // sets it off.
        if (coming.InPocket || Pets.PetPocket.CanTakeSlot(coming, leaving) || !IsRefused(coming))
            _pocket.ReplaceInSlotPocket(coming, leaving);
    }

    /// <summary>What the use button refuses can't be done by a drag either; the player is told why.</summary>
    private bool IsRefused(PetModel pet)
    {
        if (_pocketPetUseButton.GetState(pet).BlockedReason is not { } reason)
            return false;
        // Drops the first line of the reason, its title: "Title\nText" becomes "Text". Without a
        // line break IndexOf gives -1, the cut starts at 0, and the whole reason is shown.
        _manager.UiManager.NotifyManager.ShowBad(reason[(reason.IndexOf('\n') + 1)..], new(_manager.Stage.Input.MousePosition, 0));
        return true;
    }
}
