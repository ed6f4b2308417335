/*
 * Lists a house's residents in a cell grid, with a detail panel and an upgrade button beside it.
 * OnInit builds the widget once around _residentsModels, and OnShow fills in what depends on the
 * current house. While the dialog is shown, changes to the workers or the pet list run
 * RefreshResidents, which replaces the models; RefreshState, handed to the widget, then writes the
 * counter and the regeneration label from them.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Pets;

/// <summary>The workers who live in a house, and the beds that upgrades will add.</summary>
[TypeKey<DialogController>(MurvelHouseDialog.Id)]
public sealed class MurvelHouseDialog : DialogPanelController
{
    public const string Id = "murvel_house";

    [Authored] private UpgradeBuildingButtonController _upgradeButton;
    [Authored] private Image _elementIcon;
    [Authored] private Text _title;
    [Authored] private Text _capacityLabel;
    [Authored] private Text _regenPerkLabel;
    [Authored] private PetConsoleWorkerCell _workerCellPrefab;
    [Authored] private GridLayout _workerCellGrid;
    [Authored] private ScrollView _workerScrollRect;
    [Authored] private ResidentPanel _residentPanel;

    private readonly ObservablePetModels _residentsModels = new();
    private MurvelHouseDialogContext? _context;
    private PetListWidget _workersWidget = null!;

    public override bool RequireBackpack => true;

    /// <summary>
    /// Null without a context or for another kind of building; OnShow hides the dialog then.
    /// </summary>
    private MurvelHouseBuildingModel? House => _context?.Building as MurvelHouseBuildingModel;

    /// <summary>
    /// A context without a location, such as the default one, falls back to the home location.
    /// </summary>
    private LocationModel? Location => _context?.Location ?? _manager.RunningWorld.GlobalMap.GetHomeLocation();

    private PetsSystem Pets => _manager.RunningPlayer.Pets;

    /// <summary>
    /// A context of the wrong type is refused and also clears the one held before.
    /// </summary>
    protected override bool TrySetContext(DialogContext context) => (_context = context as MurvelHouseDialogContext) is not null;

    protected override DialogContext MakeDefaultContext() => new MurvelHouseDialogContext(Id, null, null);

    protected override void OnInit()
    {
        _upgradeButton.Init(_manager);
        _workersWidget = new PetListWidget()
            .UseCellsFromRootView(_workerCellGrid.Owner, _workerCellPrefab, _workerCellGrid.Columns, GetVisibleSlotCount)
            .UseCustomPetsModel(_residentsModels, RefreshState)
            .AddCellLockState(IsCellLocked)
            .AddPetTooltip(new DefaultPetTooltip(), new PetConsoleWorkerLockedCellTooltip())
            .AddSelection(OnResidentSelected, dontSaveSelectionOnHide: true)
            .AddSounds()
            .AddScroll(_workerScrollRect)
            .Init(_manager);
        _residentPanel.Init(_manager, _workersWidget);
    }

    protected override void OnDispose()
    {
        _workersWidget.Dispose();
        _upgradeButton.Dispose();
    }

    protected override void OnShow()
    {
        if (House is not { } house || Location is null)
        {
            Hide();
            return;
        }

        _elementIcon.SetSprite(house.Description.Element.Icon);
        _title.SetTerm(house.Description.View.Name);
        ListenWhileShown(Pets.PetWorkers, nameof(PetWorkersModel.WorkerListChanged), RefreshResidents);
        ListenWhileShown(Pets.Pets, nameof(PetsModel.PetListChanged), RefreshResidents);
        // The pocket doesn't change who lives here, so only the panel is refreshed.
        ListenWhileShown(Pets.PetPocket, nameof(PetPocketModel.PocketChanged), (PetModel _) => _residentPanel.Refresh());
        // Clears the resident left from an earlier showing, since OnResidentSelected ignores null
        // and wouldn't do it.
        _residentPanel.Show(null);
        RefreshResidents();
        _workersWidget.Show();
    }

    protected override void OnHide() => _workersWidget.Hide();

    /// <summary>
    /// Indexes start at 0: with a capacity of 3, cells 0 to 2 are open and cell 3 is locked.
    /// Without a house every cell is locked.
    /// </summary>
    private bool IsCellLocked(int index) => index >= (House?.Description.Capacity ?? 0);

    /// <summary>
    /// The grid has room for the largest capacity among this house and its upgrades. With 2 now and
    /// upgrades to 3 and 5, it shows 5 cells, of which the last 3 are locked. Appending the house's
    /// own description keeps Max from throwing on an empty list when there are no upgrades.
    /// </summary>
    private int GetVisibleSlotCount() => House is not { Description: var own } ? 0
        : own.UpgradeList.OfType<MurvelHouseBuildingDescription>().Append(own).Max(static tier => tier.Capacity);

    // One who is taken off its work moves out and loses the list's selection, but the panel can still undo that.
    private void OnResidentSelected(PetModel? pet)
    {
        if (pet is not null)
            _residentPanel.Show(pet);
    }

    private void RefreshResidents()
    {
        List<PetModel> residents = [];
        Pets.PetWorkers.FillResidents(residents, House?.InstanceId);
        _residentsModels.SetPetModels(residents);
    }

    private void RefreshState(List<PetModel> residents)
    {
        // The widget calls this, not OnShow, so the house and location are checked again here.
        if (House is not { Description: var house } building || Location is not { } location)
            return;

        _upgradeButton.SetBuilding(location, building);
        _capacityLabel.Value = $"({residents.Count}/{house.Capacity})";
        _regenPerkLabel.SetLocalizedText(
            $"mur_building_house_{house.Element.Id}_perk_regen_description".ToLocalized(Pets.CalculateTotalRegenPerMinute(house.Element)));
    }
}
