/*
 * Shows the cost of a building's next tier and orders the upgrade through the location's builder
 * console. Show stores the target that the other methods read, and OnHide clears it. UpdateState
 * asks the builder whether the upgrade is possible and sets the costs, reason and button, at
 * opening and at each change of the storage. The dialog closes all dialogs when its building is
 * removed from the location.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Shop;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>Pays for the next tier of a building that has no collection.</summary>
[TypeKey<DialogController>("upgrade_furniture")]
public sealed class UpgradeBuildingDialogController : ModalDialogController
{
    [Authored] private Button _upgradeButton;
    [Authored] private ShopV2BuyBuildingButtonController _buyButton;
    [Authored] private Text _reasonLabel;
    [Authored] private Text _header;
    [Authored] private CollectionUpgradeInfoController _tiers;
    [Authored] private CostListController _buildingResources;

    /// <summary>
    /// Null while the dialog is closed; the state update and the click then do nothing.
    /// </summary>
    private (LocationModel Location, BuildingModel Building)? _target;

    public void Show(LocationModel location, BuildingModel building)
    {
        // Must be set before the dialog opens, because OnShow takes everything from it.
        _target = (location, building);
        Show();
    }

    protected override void OnInit()
    {
        _buyButton.Init(_manager);
        Listen(_upgradeButton, nameof(Button.Clicked), OnUpgradeClick);
    }

    protected override void OnShow()
    {
        // A building without a next tier leaves the dialog unfilled and without these listeners.
        if (_target is not (var location, { Description.NextTier: { } next } building))
            return;
        _manager.RunningWorld.Tutorial.UpgradeBuildingDialogVisited = true;
        _buyButton.Show(location, building);
        ListenWhileShown(location.Builder.StorageInventories, nameof(StorageInventories.InventoriesChanged), UpdateState);
        ListenWhileShown(location.Buildings, nameof(LocationBuildings.Removed), OnBuildingRemoved);

        // The header names the finished building, past any scaffold, and its tier counts from 0:
        // tier 2 is shown as 3.
        var result = next.ResolveFinalBuilding();
        _header.SetLocalizedText("ui_upgrade_furniture_dialog_header_universal".ToLocalized(result.GetName(), result.Tier + 1));
        _tiers.Show(building);
        UpdateState();
    }

    protected override void OnHide()
    {
        _tiers.Hide();
        _target = null;
    }

    private static string? GetReasonText(CheckBuilding reason) => reason switch
    {
        CheckBuilding.Price => "build_button_not_enough_materials".ToLocalized(),
        CheckBuilding.SimultaneousConstructionsLimit => "ui_upgrade_furniture_dialog_limit".ToLocalized(),
        CheckBuilding.WagonNotHome => "ui_upgrade_furniture_dialog_not_at_home".ToLocalized(),
        _ => null,
    };

    /// <summary>
    /// Without a target it answers Error, so nothing is treated as allowed.
    /// </summary>
    private CheckBuilding GetReason() =>
        _target is var (location, building) ? location.Builder.CheckUpgradeBuilding(building) : CheckBuilding.Error;

    private void UpdateState()
    {
        if (_target is not var (location, building))
            return;
        var reason = GetReason();
        _buildingResources.Show(
            _manager, location.Builder.StorageInventories, building.Description.UpgradeRecipe?.Ingredients.AsEnumerable() ?? []);
        _reasonLabel.ShowText(GetReasonText(reason));
        // GetReasonText has words for three refusals only. Any other one, such as Error, leaves
        // the label without text but still blocks the button with the general "not now".
        _upgradeButton.SetBlocked(reason == CheckBuilding.Ok ? null : GetReasonText(reason) ?? "ui_use_blocked_not_now".ToLocalized());
    }

    private void OnUpgradeClick()
    {
        // UpdateState follows only the storage, while the limit on constructions or a wagon's
        // place may have changed since, so the check is repeated before ordering.
        if (_target is var (location, building) && GetReason() == CheckBuilding.Ok)
            _manager.WorldManager.GetBuilderConsole(location).UpgradeBuilding(
                building, allowPayFromInbox: false, skipConstructionTime: false);
    }

    private void OnBuildingRemoved(BuildingModel building)
    {
        if (building == _target?.Building)
            _manager.DialogsManager.CloseAllDialogs();
    }
}
