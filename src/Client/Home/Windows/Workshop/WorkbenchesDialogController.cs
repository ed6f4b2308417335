/*
 * Fills the home production window with a fields row and three lists of rows, and offers to repair
 * broken buildings. OnInit creates the lists once; OnShow fills them from the home location and
 * starts listening for changes of VIP and of broken buildings. Both changes lead to
 * UpdateVisibility, which picks the repair button that fits. OnHide hides the rows again, which
 * ends what they do while shown.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>All production at home: the fields, every kind of workbench, the sheds, and workbenches that have a row each.</summary>
[TypeKey<DialogController>(WorkbenchesDialogController.Id)]
public sealed class WorkbenchesDialogController : DialogPanelController
{
    public const string Id = "workbenches";

    /// <summary>
    /// Sheds have a fixed list of sub types, and so a row even before they are built.
    /// </summary>
    private static readonly string[] ShedTypes = ["brk2_building_workshop_shed_chicken", "brk2_building_workshop_shed_cow"];

    [Authored] private WorkshopFieldsController _fields;
    [Authored] private SceneObject _kindsRoot;
    [Authored] private SceneObject _shedRoot;
    [Authored] private SceneObject _instancesRoot;
    [Authored] private WorkbenchController _workbenchPrefab;
    [Authored] private WorkshopShedController _shedPrefab;
    [Authored] private Button _repairAllButton;
    [Authored] private Button _repairAllButtonWithoutVip;

    private InstantiableUiList<WorkbenchController> _kinds = null!;
    private InstantiableUiList<WorkshopShedController> _sheds = null!;
    private InstantiableUiList<WorkbenchController> _instances = null!;

    public override bool RequireWorkbenchUpdate => true;

    private World World => _manager.RunningWorld;

    /// <summary>
    /// Null while the player is away from home. The repair buttons depend on it, but the rows
    /// don't: they read the home location from the global map.
    /// </summary>
    private BattleController? HomeScene => World.GlobalMapMovement.IsInsideHomeLocation ? _manager.BattleController : null;

    /// <summary>The rows come before the buttons above them.</summary>
    public override void SelectDefaultControl() => Stage.Ui.SelectFirst(_fields.Owner);

    protected override void OnInit()
    {
        _fields.Init(_manager);
        _kinds = new(_workbenchPrefab, _kindsRoot, _manager);
        _sheds = new(_shedPrefab, _shedRoot, _manager);
        _instances = new(_workbenchPrefab, _instancesRoot, _manager);
        Listen(_repairAllButton, nameof(Button.Clicked), OnRepairAllBuildingClick);
        // Without VIP the button opens the offer of the VIP pack and repairs nothing.
        Listen(_repairAllButtonWithoutVip, nameof(Button.Clicked), () =>
            _manager.ShowPack(World.Player.ShopV2Model.GetVipPack(skipFree: false), "vip_promo", "put_all_button_redirect"));
    }

    protected override void OnShow()
    {
        // Without a home location no row is filled and nothing is listened to.
        if (World.GlobalMap.GetHomeLocation() is not { Buildings: var buildings } home)
            return;
        // The tiers of a workbench share one sub type, so Distinct turns three tiers into one row.
        // Kinds with a panel per instance are left to _instances.
        var kinds = World.References.Buildings.Values.OfType<WorkbenchBuildingDescription>()
            .Where(static tier => tier is { HideFromWorkbenchDialog: false, PanelPerInstance: false }).Select(static tier => tier.SubType)
            .Distinct();

        _fields.SetWorkbench(home, null);
        // The building may be null, in which case the row presents the kind as not built.
        _kinds.Fill(kinds, (row, kind) => row.Show(home, kind, buildings.GetWorkbenchBuilding(kind)));
        _sheds.Fill(ShedTypes, (row, kind) => row.Show(home, kind, buildings.GetWorkbenchBuilding(kind)));
        _instances.Fill(
            buildings.Get<WorkbenchBuildingModel>().Where(static building => building.Description.PanelPerInstance),
            (row, building) => row.Show(home, building.Description.SubType, building));

        ListenWhileShown(World.Player.Vips.Global, nameof(VipModel.OnActiveChanged), UpdateVisibility);
        // Breaking or repairing a building while the window is open changes whether a repair
        // button is needed.
        ListenWhileShown(
            HomeScene?.BuilderController, nameof(BuilderController.OnBuildingChangeBrokenState),
            (BuildingModel _, bool _) => UpdateVisibility());
        UpdateVisibility();
    }

    protected override void OnHide()
    {
        foreach (var row in (WorkbenchPart[])[_fields, .. _kinds, .. _sheds, .. _instances])
            row.Hide();
    }

    private void UpdateVisibility()
    {
        // At most one of the two buttons shows: the first needs VIP, the second its absence and a
        // legacy VIP level that is high enough. With nothing broken, or away from home, both are
        // hidden.
        var (isBroken, isVip) = (HomeScene?.Location.Builder.IsAnyBuildingBroken() == true, World.Player.Vips.Global.IsActive);
        _repairAllButton.Owner.SetActive(isBroken && isVip);
        _repairAllButtonWithoutVip.Owner.SetActive(isBroken && !isVip && World.Player.Vips.Legacy.IsReachedMinLevelToShowVip());
    }

    private void OnRepairAllBuildingClick()
    {
        if (HomeScene is not { } battle)
            return;
        // Taken before the repair, because a change of the broken state can run UpdateVisibility
        // and hide the button that the notice is placed at.
        var (notices, place) = (_manager.UiManager.NotifyManager, _repairAllButton.NoticePlace());
        BuilderRepairAllHelper.RepairAllIfPossible(battle);
        if (World.Player.Invasion.IsUnderAttack)
            notices.ShowBad("ui_use_blocked_not_now".ToLocalized(), place);
        else
            notices.ShowGood($"{"ui_vip_repair_all_top".ToLocalized()} {"ui_vip_repair_all_bottom".ToLocalized()}", place);
    }
}
