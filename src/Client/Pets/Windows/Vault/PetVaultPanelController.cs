using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>The parts of the vault that a window may ask for.</summary>
[Flags]
public enum PetVaultControls
{
    None = 0,
    Use = 1,
    Recycle = 2,
    AddLowRating = 4,
    RemoveAll = 8,
    Essence = 16,
    Currency = 32,
}

/// <summary>The vault beside the pet windows. Their lists fill its cells, and each window chooses its buttons.</summary>
public sealed class PetVaultPanelController : HudPart
{
    [Authored] private Text _title;
    [Authored] private CurrencyController _currencyController;
    [Authored] private GridLayout _vaultCellGrid;
    [Authored] private PetVaultCellController _petVaultCellPrefab;
    [Authored] private SceneObject _overloadedPanel;
    [Authored] private SceneObject _emptyPanel;

    private PetListWidget? _petList;

    [Authored] public ScrollView VaultScroll { get; private set; }

    [Authored] public PetVaultUseButtonController UseButton { get; private set; }

    [Authored] public Button RecycleButton { get; private set; }

    [Authored] public PetVaultSortButtonController SortButton { get; private set; }

    [Authored] public Button BuySlotsButton { get; private set; }

    [Authored] public Button AddLowRatingButton { get; private set; }

    [Authored] public Button RemoveAllButton { get; private set; }

    [Authored] public PetLevelUpPanelStackItemPanelController LevelingStackPanel { get; private set; }

    [NotAuthored]
    public InstantiableUiList<PetVaultCellController> PetVaultCells { get; private set; } = null!;

    public int VaultColumnConstraintCount => _vaultCellGrid.Columns;

    public void Show()
    {
        Owner.SetActive(true);
        _currencyController.Show();
    }

    public void Hide()
    {
        SortButton.Hide();
        _currencyController.Hide();
        Owner.SetActive(false);
    }

    /// <param name="petList">Fills the cells.</param>
    /// <param name="via">Names the window, for statistics.</param>
    /// <param name="controls">All others are hidden.</param>
    public void Lend(PetListWidget petList, string via, PetVaultControls controls)
    {
        UseButton.Owner.SetActive(controls.HasFlag(PetVaultControls.Use));
        UseButton.ClearRefusal();
        RecycleButton.Owner.SetActive(controls.HasFlag(PetVaultControls.Recycle));
        AddLowRatingButton.Owner.SetActive(controls.HasFlag(PetVaultControls.AddLowRating));
        RemoveAllButton.Owner.SetActive(controls.HasFlag(PetVaultControls.RemoveAll));
        LevelingStackPanel.Owner.SetActive(controls.HasFlag(PetVaultControls.Essence));
        _currencyController.SetAllowed(controls.HasFlag(PetVaultControls.Currency) && !World.Tutorial.TutorialUi.DialogButtonsHidden);
        BuySlotsButton.Owner.SetActive(false);
        _petList = petList;
        SortButton.SetPetListWidget(petList, via);
        SortButton.Show();
    }

    public void SetVaultTitle(int current, int max)
    {
        var count = current >= max ? $"<color=#FFDE33>({current}/{max})</color>" : $"({current}/{max})";
        SetTitle("ui_pet_vault_dialog_title".ToLocalized() + (max > 0 ? $" {count}" : ""));
        _overloadedPanel.SetActive(current >= max);
    }

    public void SetTitle(string title)
    {
        var hasPets = Player.Pets.Pets.AllPets.Count > 0;
        _title.SetLocalizedText(title);
        _overloadedPanel.SetActive(false);
        _emptyPanel.SetActive(!hasPets);
        SortButton.SetInteractable(hasPets);
    }

    public PetVaultCellController? FindCell(Predicate<PetModel> fits) =>
        PetVaultCells.FirstOrDefault(cell => cell.Model is { } pet && fits(pet));

    /// <summary>Scrolls to a pet's cell, which also gets the keys.</summary>
    public void Reveal(PetModel pet)
    {
        if (FindCell(other => other == pet) is not { } cell)
            return;

        Stage.Ui.RebuildAll();
        VaultScroll.Reveal(cell.GetRectTransform());
        Stage.Ui.Select(cell.Owner);
    }

    protected override void OnInit()
    {
        _currencyController.Init(Manager);
        SortButton.Init(Manager);
        LevelingStackPanel.Init(Manager);
        PetVaultCells = new(_petVaultCellPrefab, _vaultCellGrid.Owner, Manager);

        // While the game loads, instead of when the player first looks.
        PetVaultCells.PreparePrefabsCountIfNeeded(Player.Pets.Pets.GetMaxPetCellsCount());
    }

    protected override void OnLateUpdate()
    {
        Stage.Ui.RebuildAll();
        var view = VaultScroll.Viewport.ScreenArea();
        foreach (var cell in PetVaultCells)
        {
            var area = cell.GetRectTransform().ScreenArea();
            cell.IsInSight = area.Max.Y + area.Size.Y > view.Min.Y && area.Min.Y - area.Size.Y < view.Max.Y;
            cell.ShowChooser(cell.Model is not null && _petList is { Selected: null });
        }
    }

    protected override void OnDispose()
    {
        _currencyController.Dispose();
        SortButton.Dispose();
        LevelingStackPanel.Dispose();
        PetVaultCells.Dispose();
    }
}
