using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>The workbenches, the idle workbenches or the stores of a location: built, being built or still to come.</summary>
[TypeKey<DialogController>(WorkshopDialog.Id)]
public sealed class WorkshopDialog : DialogPanelController
{
    public const string Id = "workshop";

    [Authored] private Text _title;
    [Authored] private Button _takeAllButton;
    [Authored] private ScrollView _scroll;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private SceneObject _empty;
    [Authored] private WorkshopWorkbenchPanelItem _workbenchPrefab;
    [Authored] private WorkshopIdlePanelItem _idlePrefab;
    [Authored] private WorkshopStoragePanelItem _storagePrefab;

    private InstantiableUiList<WorkshopWorkbenchPanelItem> _workbenches = null!;
    private InstantiableUiList<WorkshopIdlePanelItem> _idles = null!;
    private InstantiableUiList<WorkshopStoragePanelItem> _storages = null!;
    private WorkshopDialogContext _context = null!;
    private bool _isStale;

    /// <summary>Where a list stood from which another window was opened.</summary>
    private (DialogContext? Context, Vector2 Position) _left;

    public override bool RequireWorkbenchUpdate => true;

    public WorkshopTab CurrentTab => _context.Tab;

    private World World => _manager.RunningWorld;

    /// <summary>Workbenches in which products wait for the player. A feeder holds food for the murvels.</summary>
    private IEnumerable<RegularWorkbench> Finished =>
        from building in _context.Location.Buildings.Get<WorkbenchBuildingModel>()
        let workbench = building.Workbench as RegularWorkbench
        where workbench is not (null or PetFeederWorkbench) && workbench.GetAvailableToTakeItemIndex() >= 0
        select workbench;

    protected override bool TrySetContext(DialogContext context)
    {
        _context = (context as WorkshopDialogContext)!;
        return context is WorkshopDialogContext;
    }

    protected override DialogContext MakeDefaultContext() =>
        new WorkshopDialogContext(World.GlobalMap.GetHomeLocation()!, WorkshopTab.Workbenches);

    protected override void OnInit()
    {
        _workbenches = new(_workbenchPrefab, _itemsRoot, _manager);
        _idles = new(_idlePrefab, _itemsRoot, _manager);
        _storages = new(_storagePrefab, _itemsRoot, _manager);
        Listen(_takeAllButton, nameof(Button.Clicked), TakeAll);
    }

    protected override void OnShow()
    {
        // An upgrade removes one building and adds another: the list waits for both.
        ListenWhileShown(_context.Location.Buildings, nameof(LocationBuildings.Added), (BuildingModel _) => { _isStale = true; });
        ListenWhileShown(_context.Location.Buildings, nameof(LocationBuildings.Removed), (BuildingModel _) => { _isStale = true; });
        ListenWhileShown(World.WorldEventBus, nameof(WorldEventBus.OnCraftQueueChanged), UpdateTakeAll);
        ListenWhileShown(World.WorldEventBus, nameof(WorldEventBus.OnCraftCompleted), (string _, int _) => UpdateTakeAll());
        UpdateTakeAll();
        ShowTab(CurrentTab);
        _scroll.NormalizedPosition = _left.Context == _context ? _left.Position : Vector2.UnitY;
    }

    protected override void OnHide()
    {
        _left = (_context, _scroll.NormalizedPosition);
        HideRows();
    }

    private void HideRows()
    {
        _isStale = false;
        foreach (var row in (WorkshopPanelItem[])[.. _workbenches, .. _idles, .. _storages])
            row.Hide();
    }

    protected override void OnLateUpdate()
    {
        if (_isStale)
            ShowTab(CurrentTab);
    }

    private void UpdateTakeAll() => _takeAllButton.Owner.SetActive(
        CurrentTab != WorkshopTab.Storages && World.GlobalMapMovement.IsNear(_context.Location.GlobalMapLocationId) && Finished.Any());

    private void TakeAll()
    {
        string? refusal = null;
        foreach (var workbench in Finished.Where(static workbench => workbench is not IncubatorWorkbench).ToList())
        {
            var answer = TakeCraftResultReason.Ok;
            while (answer == TakeCraftResultReason.Ok)
                answer = workbench.TryTakeCraftResult(out _, out _, out _);
            if (answer == TakeCraftResultReason.NoFreeSpace)
                refusal = "ui_notify_inventory_is_full";
        }

        // What hatches is shown in a window of its own, so eggs are opened one at a time.
        var incubator = Finished.OfType<IncubatorWorkbench>().FirstOrDefault();
        if (incubator?.TryTakeCraftResult(out _, out _, out _) == TakeCraftResultReason.NoFreeSpace)
            refusal ??= "ui_hint_result_no_space";

        _manager.SoundManager.PlaySound(UiSounds.TakeLoot);
        if (refusal is not null)
            _manager.UiManager.NotifyManager.ShowBad(refusal.ToLocalized(), _takeAllButton.NoticePlace());
        UpdateTakeAll();
    }

    private void ShowTab(WorkshopTab tab)
    {
        HideRows();
        _title.Term = tab switch
        {
            WorkshopTab.Storages => "mur_building_management_tab_storages",
            WorkshopTab.Idles => "mur_building_management_tab_idles",
            _ => "mur_building_management_tab_workbenches",
        };
        var rows = new WorkshopRows(World, _context.Location).Of(tab);
        _empty.SetActive(rows.Count == 0);
        _workbenches.Fill(tab == WorkshopTab.Workbenches ? rows : [], static (view, row) => view.Setup(row));
        _idles.Fill(tab == WorkshopTab.Idles ? rows : [], static (view, row) => view.Setup(row));
        _storages.Fill(tab == WorkshopTab.Storages ? rows : [], static (view, row) => view.Setup(row));
    }
}
