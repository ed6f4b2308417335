using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Sells what a building still lacks. For the stable it tells of horses, and then leads on to the stable's collection.</summary>
[TypeKey<DialogController>("shop_v2_building_collection_pack")]
public sealed class ShopV2BuildingCollectionDialog : ShopV2CommonPackDialog
{
    private const string StableId = "brk2_building_workshop_mounts_stable_0";

    [Authored] private SceneObject _titleIcon;
    [Authored] private Text _bottomDescription;
    [Authored] private SceneObject _topWarningPanel;
    [Authored] private Text _bottomWarning;

    private BuildingModel? _stable;

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        var collection = pack.GetPotentialItems().OfType<ShopV2BuildingCollectionItemModel>().FirstOrDefault();
        _stable = collection?.GetTargetBuilding() is { Description.Id: StableId } stable ? stable : null;
        base.Setup(pack, analyticsContext);
        _titleIcon.SetActive(_stable is not null);
        _bottomDescription.ShowTerm(_stable is null ? null : "ui_mounts_stable_selling_in_horse_sub_desc");
        _topWarningPanel.SetActive(_stable is null && collection?.IsEnoughResources() == false);
        _bottomWarning.ShowTerm(_stable is null ? null : "ui_mounts_stable_selling_in_horse_tip");
        if (_stable is not null)
            _name.SetTerm("ui_mounts_stable_selling_in_horse_title");
    }

    protected override string? GetDescription(ShopV2PackModel pack) =>
        _stable is null ? base.GetDescription(pack) : "ui_mounts_stable_selling_in_horse_desc";

    protected override void AfterPurchase()
    {
        Hide();
        if (_stable is not null)
            _manager.DialogsManager.ShowFullscreenDialog(
                new CollectionDialogContext(_stable, _manager.RunningWorld.GlobalMap.GetHomeLocation()));
    }
}
