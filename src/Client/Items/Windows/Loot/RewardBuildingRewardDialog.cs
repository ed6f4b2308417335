/*
 * Lists a building's next-tier rewards in a modal dialog and, on confirm, offers a shop pack for
 * what its collection still lacks. Show(building) fills the list and remembers the building, which
 * OnConfirmButtonClick reads and OnHide clears.
 */
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>What a building will give once its collection is complete, and a way to buy the rest of that.</summary>
[TypeKey<DialogController>("reward_building_reward")]
public sealed class RewardBuildingRewardDialog : ModalDialogController
{
    [Authored] private SceneObject _itemsRoot;
    [Authored] private TooltipItemCell _itemTemplate;

    private InstantiableUiList<TooltipItemCell> _items = null!;
    private BuildingModel? _building;

    public void Show(BuildingModel building)
    {
        // The list pattern fails for null as well as for an empty list, so without rewards the
        // dialog doesn't open.
        if (RewardBuildingDialog.GetRewards(building.Description.NextTier, _manager) is not [_, ..] rewards)
            return;
        _building = building;
        _items.Fill(rewards, static (cell, reward) => cell.Show(reward));
        Show();
    }

    protected override void OnInit() => _items = new(_itemTemplate, _itemsRoot, _manager);

    protected override void OnShow()
    {
    }

    protected override void OnHide() => _building = null;

    protected override void OnConfirmButtonClick()
    {
        // Copied before the base call: should that hide the dialog, OnHide would set the field to
        // null.
        var building = _building;
        base.OnConfirmButtonClick();
        if (building?.Collection is not { IsCompleted: false } collection || collection.IsFilled())
            return;

        var shop = _manager.RunningPlayer.ShopV2Model;
        // A null or empty transaction leaves nothing to sell, so no pack is created.
        if (shop.BuildingCollections.CalculateCollectionTransactionId(building, collection) is not [_, ..] transaction)
            return;
        var pack = shop.TryCreateBuildingCollectionPack(collection.Description.CollectionShopPackId, building.InstanceId, transaction);
        _manager.ShowPack(pack, "collection", collection.Description.Id);
    }
}
