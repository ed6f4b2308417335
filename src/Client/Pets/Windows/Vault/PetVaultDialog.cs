using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Pets;

/// <summary>Base of the windows beside the vault, which show the pet that is selected in it.</summary>
public abstract class PetVaultDialog : DialogPanelController
{
    [Authored] protected PetShowcase _showcase;
    [Authored] protected SceneObject _noMurvelPanel;

    public override bool RequirePetVault => true;

    public PetModel? SelectedPet => PetList.Selected;

    protected PetListWidget PetList { get; private set; } = null!;

    protected abstract PetVaultControls Controls { get; }

    protected PetVaultPanelController Vault => PetVaultPanelController;

    protected World World => _manager.RunningWorld;

    protected PetsSystem Pets => World.Player.Pets;

    /// <summary>Null in a window that wasn't opened from a building.</summary>
    protected PetLevelingDialogContext? Context =>
        _manager.DialogsManager.FullscreenDialogHost?.ContextManager.Current as PetLevelingDialogContext;

    /// <summary>Selects it and scrolls to it.</summary>
    public void SelectPet(PetModel? pet)
    {
        if (pet is null)
            return;

        PetList.Select(pet);
        Vault.Reveal(pet);
    }

    public void SetTutorialHighlightPet(PetTutorialHighlightContext context) => PetList.SetTutorialHighlight(context);

    public IPetTutorialHighlightCell? GetPetTutorialHighlightCell(PetModel pet) => PetList.Selection?.GetPetTutorialHighlightCell(pet);

    public override void SelectDefaultControl()
    {
        if (Vault.FindCell(pet => SelectedPet is null || pet == SelectedPet) is { } cell)
            Stage.Ui.Select(cell.Owner);
        else
            base.SelectDefaultControl();
    }

    protected abstract PetListWidget BuildList();

    /// <summary>The list of the windows in which pets grow or leave.</summary>
    protected PetListWidget BuildChamberList(string titleTerm, Action<PetModel?> onSelected) => new PetListWidget()
        .UseFusionChamberVaultView(this, titleTerm)
        .UseAllPetsModel()
        .AddSelection(onSelected, dontSaveSelectionOnHide: true)
        .AddNewBadge()
        .AddSounds()
        .AddScroll(this)
        .AddTutorialHighlight();

    /// <summary>Any pet for an empty id.</summary>
    protected PetModel? FindPet(string? protoPetId, Predicate<PetModel> fits) =>
        Vault.FindCell(pet => (string.IsNullOrEmpty(protoPetId) || pet.ProtoPetDescription.Id == protoPetId) && fits(pet))?.Model;

    protected override void OnInit()
    {
        _showcase.Init(_manager);
        PetList = BuildList().Init(_manager);
    }

    protected override void OnDispose()
    {
        PetList.Dispose();
        _showcase.Dispose();
    }

    protected override void OnShow()
    {
        Vault.Lend(PetList, DialogId, Controls);
        PetList.Show();
        if (Context is not { } context)
            return;

        SelectPet(context.SelectedPet);
        context.SelectedPet = null;
        foreach (var cell in Vault.PetVaultCells)
            cell.DisableHunger();
    }

    protected override void OnHide()
    {
        PetList.Hide();
        _showcase.Show(null);
        // They have been seen, if not pressed.
        foreach (var pet in Pets.Pets.AllPetsList)
            pet.SetIsNew(false);
    }

    protected virtual void UpdateView()
    {
        _noMurvelPanel.SetActive(SelectedPet is null);
        _showcase.Show(SelectedPet);
    }
}
