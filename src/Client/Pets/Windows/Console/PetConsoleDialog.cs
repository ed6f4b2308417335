using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Pets;

/// <summary>All the player's pets, and which of them come along in the pocket.</summary>
[TypeKey<DialogController>(PetConsoleDialog.Id)]
public sealed class PetConsoleDialog : PetVaultDialog
{
    public const string Id = "pet_console";

    /// <summary>Leads to where a pet that has reached its rank's highest level gets the next rank.</summary>
    [Authored] private Button _raiseRankButton;

    private PetListWidget _pocketPets = null!;
    private PocketPetUseButtonStrategy _pocketPetUseButton = null!;
    private PetConsolePocketPetsHelper _pocket = null!;

    public override bool RequirePocketPets => true;

    protected override PetVaultControls Controls => PetVaultControls.Use | PetVaultControls.Recycle | PetVaultControls.Currency;

    private MergerBuildingModel? Merger => World.GlobalMap.GetHomeLocation()?.Buildings.Get<MergerBuildingModel>().FirstOrDefault();

    private bool IsAtHome => _manager.BattleController is { IsHome: true };

    protected override PetListWidget BuildList() => new PetListWidget()
        .UsePetInventoryCellsView(this)
        .UseAllPetsModel()
        .AddSelection(_ => UpdateView(), dontSaveSelectionOnHide: true)
        .AddDoubleClick(HandleUseButtonClick)
        .AddPetTooltip()
        .AddNewBadge()
        .AddRankUpNotify(() => Merger is not null)
        .AddSounds()
        .AddTutorialHighlight()
        .AddDragDrop(HandlePetDroppedToVault, highlightWhenDrag: false)
        .AddScroll(this);

    protected override void OnInit()
    {
        base.OnInit();
        _pocket = new(_manager, PetList);
        _pocketPetUseButton = new(World, _pocket);
        _pocketPets = new PetListWidget()
            .UsePocketPetCellsView(this)
            .UsePocketPetsModel(UpdateView)
            .AddDoubleClick(HandleUseButtonClick)
            // A click shows the pet in the window itself.
            .AddPetTooltip(new PocketPetLockedCellTooltip())
            .AddTwoWaySyncSelectionTo(PetList)
            .AddSounds()
            .AddDragDrop(HandlePetDroppedToPocket, highlightWhenDrag: true)
            .Init(_manager);
        Listen(_raiseRankButton, nameof(Button.Clicked), HandleRaiseRankButtonClicked);
    }

    protected override void OnDispose()
    {
        _pocketPets.Dispose();
        base.OnDispose();
    }

    protected override void OnShow()
    {
        base.OnShow();
        _pocketPets.Show();
        SelectPet(Pets.PetPocket.AllPets.FirstOrDefault() ?? Pets.Pets.AllPetsList.FirstOrDefault());
        ListenWhileShown(Vault.UseButton.Button, nameof(Button.Clicked), HandleUseButtonClick);
        ListenWhileShown(Vault.RecycleButton, nameof(Button.Clicked), HandleRecycleButtonClicked);
        ListenWhileShown(_manager.DialogsManager.Get<CodexBookPetInfoDialog>(), nameof(OnClose), UpdateView);
        ListenWhileShown(Vault.BuySlotsButton, nameof(Button.Clicked), OfferSlots);
    }

    protected override void OnHide()
    {
        _pocketPets.Hide();
        base.OnHide();
    }

    protected override void UpdateView()
    {
        base.UpdateView();
        var state = _pocketPetUseButton.GetState(SelectedPet);
        Vault.UseButton.Show(state.Term, state.IsRed, state.BlockedTerm);
        Vault.RecycleButton.SetBlocked(SelectedPet is null ? "ui_pet_choose".ToLocalized() : null);
        Vault.BuySlotsButton.Owner.SetActive(Pets.PetVault.CanLevelUpSlots());
        _raiseRankButton.Owner.SetActive(SelectedPet is { IsMaxed: false } pet && Merger is not null && Pets.PetLeveling.GetMaxLevelForCurrentRank(pet) <= pet.Level);
        _raiseRankButton.SetBlocked(SelectedPet?.CanRankUp() == true && !IsAtHome ? "ui_hud_key_home".ToLocalized() : null);
    }

    private void HandleUseButtonClick()
    {
        _manager.SoundManager.PlayClickSound();
        _pocketPetUseButton.GetState(SelectedPet).OnUse?.Invoke();
    }

    /// <summary>First the codex has to allow the rank to its species.</summary>
    private void HandleRaiseRankButtonClicked()
    {
        _manager.SoundManager.PlayClickSound();
        if (SelectedPet is not { } pet)
            return;
        if (pet.CanRankUp())
            _manager.DialogsManager.ShowFullscreenDialog(new PetLevelingDialogContext(PetMergeDialog.Id, Merger, _manager.BattleController?.Location, pet));
        else
            _manager.DialogsManager.Get<CodexBookPetInfoDialog>()?.ShowFromMergeDialog(pet.CodexPetModel.PetDescription);
    }

    private void HandleRecycleButtonClicked()
    {
        _manager.SoundManager.PlayClickSound();
        if (SelectedPet is { } pet)
            _manager.DialogsManager.Get<PetRecycleConfirmDialog>()?.Show(pet);
    }

    private void OfferSlots() =>
        _manager.ShowPack(_manager.RunningPlayer.ShopV2Model.TryCreatePetVaultSlotsPack(), "button_click", "pet_vault_dialog");

    private void HandlePetDroppedToVault(PetModel dragged, PetModel? target)
    {
        if (!dragged.InPocket)
            return;

        if (target is not null && target != dragged)
            Swap(target, dragged);
        else if (!IsRefused(dragged))
            _pocket.RemoveFromSlot(dragged);
    }

    private void HandlePetDroppedToPocket(PetModel dragged, PetModel? target)
    {
        if (World.Player.CanyonChallengeModel.IsWaveActive)
            return;

        if (target is not null)
            Swap(dragged, target);
        else if (!dragged.InPocket && !IsRefused(dragged))
            _pocket.AddToEmptySlot(dragged);
    }

    private void Swap(PetModel coming, PetModel leaving)
    {
        if (coming.InPocket || !IsRefused(coming))
            _pocket.ReplaceInSlotPocket(coming, leaving);
    }

    /// <summary>What the use button refuses can't be done by a drag either; the player is told why.</summary>
    private bool IsRefused(PetModel pet)
    {
        if (_pocketPetUseButton.GetState(pet).BlockedTerm is not { } reason)
            return false;
        _manager.UiManager.NotifyManager.ShowBad(reason.ToLocalized(), new(_manager.Stage.Input.MousePosition, 0));
        return true;
    }
}
