/*
 * Presents a workshop row in one of several states: in use, under construction, ready to complete,
 * ready to build, or with a hint at what is missing. Init wires the buttons and parts once, and
 * Setup derives the state from the row and switches the widgets to match. Subclasses add their
 * content in OnSetup, which runs just for a building in use. The click handlers act on the row
 * that Setup stored, and the end of a construction runs Setup again on that same row.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>A row of the workshop: a building and what it does, or how it can be built or finished.</summary>
public abstract class WorkshopPanelItem : ControllerBase, IInstantiableUiElement
{
    [Authored] private BuildingHeading _heading;
    [Authored] private SceneObject _activeState;
    [Authored] private Text _infoText;
    [Authored] private WorkshopConstructionProgressController _constructionProgress;
    [Authored] private Button _clickButton;

    /// <summary>The whole row, for the mouse; keys go to the one within it.</summary>
    [Authored] private Button _rowButton;

    [Authored] private Button _buildButton;
    [Authored] private Button _completeButton;
    [Authored] private WorkbenchPart[]? _parts;

    /// <summary>
    /// Null until the first Setup, so the click handlers check for it.
    /// </summary>
    private WorkshopRow? _row;

    protected GameManager Manager { get; private set; } = null!;

    protected World World => Manager.RunningWorld;

    public virtual void Init(GameManager manager)
    {
        // Comes first because the parts and subclasses work with the manager.
        Manager = manager;
        foreach (var part in _parts ?? [])
            part.Init(manager);
        Listen(_clickButton, nameof(Button.Clicked), HandleClicked);
        Listen(_rowButton, nameof(Button.Clicked), HandleClicked);
        Listen(_buildButton, nameof(Button.Clicked), HandleBuildClicked);
        Listen(_completeButton, nameof(Button.Clicked), HandleCompleteClicked);
        // The row is the same, but its building is no longer under construction, so Setup now
        // finds it complete and takes it away from the progress panel.
        Listen(_constructionProgress, nameof(_constructionProgress.ConstructionFinished), () => Setup(_row!));
    }

    public void Setup(WorkshopRow row)
    {
        // Ends the listening of the previous row; without it, repeated calls would pile up
        // handlers.
        Hide();
        _row = row;
        // These kinds have a building, which the non-null uses of row.Building below rely on.
        var isStanding = row.Kind is WorkshopRowKind.Built or WorkshopRowKind.RemoteBuilt or WorkshopRowKind.Construction;
        var isInProcess = row is { Kind: WorkshopRowKind.Construction, Building: { } scaffold } && scaffold.IsUnderConstruction();
        // A construction is complete as soon as its time is up. A built one counts as complete
        // when its upgrade is ready, and a remote one doesn't get that far.
        var isComplete = row.Kind == WorkshopRowKind.Construction
            ? !isInProcess
            : row.Kind == WorkshopRowKind.Built && IsReadyToUpgrade(row);
        var canBuild = row.Kind is WorkshopRowKind.Unbuilt or WorkshopRowKind.LocalPlatform
            && row.Description.BuildRecipe is { } recipe && World.Player.Recipes.CanCraft(recipe);
        // A built workbench that is ready to upgrade isn't active: it shows the complete button,
        // and its parts and OnSetup are skipped.
        var isActive = isStanding && !isInProcess && !isComplete;

        if (isStanding)
            _heading.Show(row.Building!, place: row.Kind == WorkshopRowKind.RemoteBuilt ? GetPlace(row) : null);
        else
            _heading.ShowUnbuilt(row.Description.ResolveFinalBuilding(), "ui_workbench_level");
        _activeState.SetActive(isActive);
        // A remote building can be active, but its window can't be opened from here.
        _clickButton.Interactable = _rowButton.Interactable = isActive && row.Kind == WorkshopRowKind.Built;
        _buildButton.Owner.SetActive(canBuild);
        _completeButton.Owner.SetActive(isComplete);
        _constructionProgress.Setup(isInProcess ? row.Building : null);
        // The first state that fits gives the text. A row that can be built has none, as its
        // button speaks for it.
        _infoText.ShowText(
            isInProcess ? "mur_building_management_upgrade_in_progress_text".ToLocalized()
            : isComplete ? "mur_building_management_construction_complete_desc".ToLocalized()
            : canBuild ? null
            : GetHint(row));
        if (!isActive)
            return;
        // Parts get null as the workbench if the building is of another type.
        foreach (var part in _parts ?? [])
            part.SetWorkbench(row.Location!, row.Building as WorkbenchBuildingModel);
        OnSetup(row.Building!);
    }

    public void Hide()
    {
        EndListeningWhileShown();
        foreach (var part in _parts ?? [])
            part.Hide();
        // Takes the construction away, so that a hidden row doesn't go on raising
        // ConstructionFinished.
        _constructionProgress.Setup(null);
    }

    /// <summary>The row shows a building that is in use.</summary>
    protected virtual void OnSetup(BuildingModel building)
    {
    }

    /// <summary>Of the building's own window; null if that can't be opened.</summary>
    protected virtual DialogContext? CreateContext(BuildingModel building, LocationModel location) =>
        building is WorkbenchBuildingModel { IsBroken: false } workbench ? WorkbenchWindows.CreateContext(workbench, location) : null;

    private static string GetPlace(WorkshopRow row) =>
        "mur_building_management_look_location_name".ToLocalized(row.Description.Location?.Name.ToLocalized() ?? "");

    /// <summary>
    /// Null for standing buildings, which need no hint.
    /// </summary>
    private static string? GetHint(WorkshopRow row) => row.Kind switch
    {
        WorkshopRowKind.RemoteLocked => GetPlace(row),
        WorkshopRowKind.Unbuilt or WorkshopRowKind.LocalPlatform => BuilderShortcut.GetLevelHint(row.Description),
        _ => null,
    };

    /// <summary>What a later page of the story's log unlocks isn't ready, whatever lies in store.</summary>
    private bool IsReadyToUpgrade(WorkshopRow row) => row.Location?.Builder.CheckUpgradeBuilding(row.Building) == CheckBuilding.Ok
        && (row.Building?.Collection?.Description.Recipe is not { } recipe || World.Player.Recipes.CanCraft(recipe));

    private void HandleClicked()
    {
        // A broken workbench gives no context, so the click does nothing.
        if (_row is { Building: { } building, Location: { } location } && CreateContext(building, location) is { } context)
            ShowChildDialog(context);
    }

    /// <summary>What the builder's menu doesn't list is built by bringing materials to its platform.</summary>
    private void HandleBuildClicked()
    {
        if (_row is { Kind: WorkshopRowKind.LocalPlatform, Description.ShowInMenu: false })
            ShowChildDialog(new CollectionDialogContext(_row.Building, _row.Location));
        else
            Manager.OpenBuilderFor(_row?.Description, startsDraft: true);
    }

    private void HandleCompleteClicked()
    {
        if (_row is not { Building: { } building, Location: { } location })
            return;
        // An upgrade of a standing building goes through its own dialog; a finished construction
        // is completed right here.
        if (building is not ConstructionBuildingModel)
            UpgradeBuildingButtonController.OpenUpgradeDialog(Manager, building, location);
        else if (IsReadyToUpgrade(_row))
        {
            // Closing the windows hides this row, so the steps after it use the locals and not
            // _row.
            Manager.DialogsManager.CloseAllDialogs();
            Manager.WorldManager.GetBuilderConsole(location).UpgradeBuilding(
                building, allowPayFromInbox: false, skipConstructionTime: true);
        }
    }

    private void ShowChildDialog(DialogContext context)
    {
        // Read before the new window is shown, while the current context is still the one to
        // return to.
        context.ParentContext = Manager.DialogsManager.FullscreenDialogHost?.ContextManager.Current;
        Manager.DialogsManager.ShowFullscreenDialog(context);
    }
}
