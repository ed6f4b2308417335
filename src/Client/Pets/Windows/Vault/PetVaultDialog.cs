using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Stages;

namespace Murvel.Client.Pets;

/// <summary>Base of the windows beside the vault.</summary>
public abstract class PetVaultDialog : DialogPanelController
{
    public override bool RequirePetVault => true;

    public PetModel? SelectedPet => PetList.Selected;

    protected PetListWidget PetList { get; private set; } = null!;

    protected abstract PetVaultControls Controls { get; }

    /// <summary>Who is to grow needs no marks of hunger.</summary>
    protected virtual bool ShowsHunger => false;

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

    public bool CheckSelected(PetModel? pet) => pet is not null && pet == SelectedPet;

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

    protected override void OnInit() => PetList = BuildList().Init(_manager);

    protected override void OnDispose() => PetList.Dispose();

    protected override void OnShow()
    {
        Vault.Lend(PetList, DialogId, Controls);
        PetList.Show();
        if (Context is not { } context)
            return;

        SelectPet(context.SelectedPet);
        context.SelectedPet = null;
        if (ShowsHunger)
            return;

        foreach (var cell in Vault.PetVaultCells)
            cell.DisableHunger();
    }

    protected override void OnHide() => PetList.Hide();

    protected abstract void UpdateView();
}
