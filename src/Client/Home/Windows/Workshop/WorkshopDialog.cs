/*
 * Shows one tab of a location's buildings as rows, with the location and tab taken from a
 * WorkshopDialogContext. OnShow listens to the location's buildings, builds the tab and restores
 * the scroll position. Changes to the buildings merely set _isStale, and OnLateUpdate rebuilds the
 * tab once, however many came before it. ShowTab hides the old rows before it fills the new ones,
 * and OnHide remembers the position for a return.
 */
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
    [Authored] private ScrollView _scroll;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private SceneObject _empty;
    [Authored] private WorkshopWorkbenchPanelItem _workbenchPrefab;
    [Authored] private WorkshopIdlePanelItem _idlePrefab;
    [Authored] private WorkshopStoragePanelItem _storagePrefab;

    private CanvasGroupInstantiableUiList<WorkshopWorkbenchPanelItem> _workbenches = null!;
    private CanvasGroupInstantiableUiList<WorkshopIdlePanelItem> _idles = null!;
    private CanvasGroupInstantiableUiList<WorkshopStoragePanelItem> _storages = null!;
    private WorkshopDialogContext _context = null!;
    private bool _isStale;

    /// <summary>Where a list stood from which another window was opened.</summary>
    private (DialogContext? Context, Vector2 Position) _left;

    public override bool RequireWorkbenchUpdate => true;

    public WorkshopTab CurrentTab => _context.Tab;

    private World World => _manager.RunningWorld;

    /// <summary>
    /// A context of another type is refused, and _context is then null.
    /// </summary>
    protected override bool TrySetContext(DialogContext context)
    {
        _context = (context as WorkshopDialogContext)!;
        return context is WorkshopDialogContext;
    }

    /// <summary>
    /// Relies on there being a home location.
    /// </summary>
    protected override DialogContext MakeDefaultContext() =>
        new WorkshopDialogContext(World.GlobalMap.GetHomeLocation()!, WorkshopTab.Workbenches);

    protected override void OnInit()
    {
        // The three lists share one root, so hidden rows must not take up space in the layout
        // between the visible ones.
        _workbenches = new(_workbenchPrefab, _itemsRoot, _manager, ignoreLayoutWhenHidden: true);
        _idles = new(_idlePrefab, _itemsRoot, _manager, ignoreLayoutWhenHidden: true);
        _storages = new(_storagePrefab, _itemsRoot, _manager, ignoreLayoutWhenHidden: true);
    }

    protected override void OnShow()
    {
        // An upgrade removes one building and adds another: the list waits for both.
        ListenWhileShown(_context.Location.Buildings, nameof(LocationBuildings.Added), (BuildingModel _) => { _isStale = true; });
        ListenWhileShown(_context.Location.Buildings, nameof(LocationBuildings.Removed), (BuildingModel _) => { _isStale = true; });
        ShowTab(CurrentTab);
        // Set after ShowTab, since a normalized position is relative to the content. The old
        // position is used just for the context it was saved with; another one starts at (0, 1).
        _scroll.NormalizedPosition = _left.Context == _context ? _left.Position : Vector2.UnitY;
    }

    protected override void OnHide()
    {
        // Read before the rows are hidden, as that changes the content which the position refers
        // to.
        _left = (_context, _scroll.NormalizedPosition);
        HideRows();
    }

    private void HideRows()
    {
        // Cleared here because both ways out of a stale list, a rebuild and a closed window, pass
        // through this method.
        _isStale = false;
        foreach (var row in (WorkshopPanelItem[])[.. _workbenches, .. _idles, .. _storages])
            row.Hide();
    }

    protected override void OnLateUpdate()
    {
        if (_isStale)
            ShowTab(CurrentTab);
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
        // Rows are worked out anew from the world on each call, so a rebuild picks up added and
        // removed buildings.
        var rows = new WorkshopRows(World, _context.Location).Of(tab);
        _empty.SetActive(rows.Count == 0);
        // Lists of the other tabs are filled with nothing, which clears what an earlier tab left
        // in them.
        _workbenches.Fill(tab == WorkshopTab.Workbenches ? rows : [], static (view, row) => view.Setup(row));
        _idles.Fill(tab == WorkshopTab.Idles ? rows : [], static (view, row) => view.Setup(row));
        _storages.Fill(tab == WorkshopTab.Storages ? rows : [], static (view, row) => view.Setup(row));
    }
}
