/*
 * Frames the windows about a clan building or its module: a title and a set of panels, of which
 * one is open at a time. OnInit prepares the panels and binds the toggles, OnShow opens the
 * default panel, and SetMode makes every switch after that. Subclasses say what is shown and how
 * it is upgraded. The window hides itself when its building is removed.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Pets;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>A window about something of the clan base, beside the backpack. It closes when that goes.</summary>
public abstract class ClanBuildingDialogBase<TContext> : BackpackDialog<TContext>
    where TContext : ClanBuildingDialogPanelContext
{
    [Authored] private Text _titleLabel;
    [Authored] private Text _levelLabel;
    [Authored] private Toggle _infoToggle;
    [Authored] private Toggle _collectionToggle;
    [Authored] private Text _collectionToggleLabel;
    [Authored] private List<ClanBuildingPanelController> _panels = [];

    /// <summary>
    /// Null while the window is hidden. Toggles are ignored then, and the next SetMode is sure to
    /// open a panel.
    /// </summary>
    private ClanBuildingPanelController? _currentPanel;

    /// <summary>
    /// A context without a location stands for the player's home location, which may be missing
    /// too.
    /// </summary>
    protected LocationModel? Location => Context.Location ?? _manager.RunningWorld.GlobalMap.GetHomeLocation();

    protected virtual BuildingModuleModel? Module => null;

    protected abstract BuildingCollection? Collection { get; }

    protected abstract ClanBuildingPanelType InfoPanelType { get; }

    /// <summary>What the window opens with.</summary>
    protected virtual ClanBuildingPanelType DefaultPanelType => InfoPanelType;

    /// <summary>
    /// Needs a location, so it is for use only once OnShow has found one.
    /// </summary>
    protected IBuilderConsole Console => _manager.WorldManager.GetBuilderConsole(Location!);

    protected override void OnInit()
    {
        foreach (var panel in _panels)
            panel.Init(_manager);
        Bind(_infoToggle, () => InfoPanelType);
        Bind(_collectionToggle, static () => ClanBuildingPanelType.Collection);
        // The panel list must hold a collection panel; First throws if there is none.
        var collection = _panels.OfType<ClanBuildingCollectionPanelController>().First();
        Listen(collection, nameof(collection.CollectionCompleted), () =>
        {
            // It is emptied last: what lies in it pays for the upgrade.
            var completed = Collection;
            // The collection is read before this call, because an override may hide the window,
            // and afterwards the property might no longer lead to the same one.
            OnCollectionCompleted();
            completed?.Clear();
        });
    }

    protected override void OnShow()
    {
        if (Location is not { } location || Context.Building is not { } building)
            return;

        DragDropHandler = new InventoryDragDropHandler(_manager, null, useDoubleClick: false);
        _collectionToggle.Owner.SetActive(Collection is not null);
        _collectionToggleLabel.SetTerm(Collection?.Description.View.FinalizeActionText);
        ListenWhileShown(location.Buildings, nameof(location.Buildings.Removed), (BuildingModel removed) =>
        {
            // The event comes for each building of the location; only the removal of the shown one
            // closes the window.
            if (removed == building)
                Hide();
        });
        SetMode(DefaultPanelType);
    }

    protected override void OnHide()
    {
        _currentPanel?.Hide();
        // Must be cleared: SetMode does nothing if the wanted type is already current, so a
        // reopened window would keep its panel hidden.
        _currentPanel = null;
        base.OnHide();
    }

    /// <param name="siteTerm">Stands for the level of what has none yet.</param>
    protected void ShowTitle(string name, int tier, string? siteTerm = null)
    {
        _titleLabel.SetLocalizedText(name);
        // Tier 3 shows as level 3; at tier 0 the site term takes its place, and without one the
        // label is cleared.
        _levelLabel.ShowText(tier > 0 ? "ui_workbench_lvl".ToLocalized(tier) : siteTerm?.ToLocalized());
    }

    protected void ShowInfoTab(bool isShown) => _infoToggle.Owner.SetActive(isShown);

    /// <summary>
    /// Acts only on the toggle that goes on, not on the one that goes off in its place. The type is
    /// a function so that it is asked for at the click and can depend on what is shown by then.
    /// </summary>
    protected void Bind(Toggle toggle, Func<ClanBuildingPanelType> panelType) => Listen(toggle, nameof(Toggle.Changed), (bool isOn) =>
    {
        if (isOn && Context.Building is not null && _currentPanel is not null)
            SetMode(panelType());
    });

    protected virtual Toggle GetToggle(ClanBuildingPanelType panelType) =>
        panelType == ClanBuildingPanelType.Collection ? _collectionToggle : _infoToggle;

    /// <summary>All has been brought that the next tier needs.</summary>
    protected abstract void OnCollectionCompleted();

    private void SetMode(ClanBuildingPanelType panelType)
    {
        // Choosing the open panel again doesn't hide and redraw it.
        if (_currentPanel?.PanelType == panelType)
            return;

        _currentPanel?.Hide();
        _currentPanel = _panels.Find(panel => panel.PanelType == panelType);
        // The toggle is set from here because OnShow also changes the mode, without any click.
        GetToggle(panelType).SetSilently(true);
        _currentPanel?.Show(Location!, Context.Building!, Module, Context.IsTooFar);
    }
}
