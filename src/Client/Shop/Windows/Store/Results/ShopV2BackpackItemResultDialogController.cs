/*
 * Fills a dialog about a newly bought backpack and opens it. Show takes the backpack, whether
 * anything went to the shop inbox, and the backpack worn earlier, and from these chooses the
 * texts. OnInit prepares the item view that Show fills.
 */
using Murvel.Client.Interface;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Shows a new backpack, and says where it and the old one are.</summary>
[TypeKey<DialogController>("shop_v2_backpack_item_result")]
public sealed class ShopV2BackpackItemResultDialogController : ModalDialogController
{
    [Authored] private ShopV2PackItemController _backpackView;
    [Authored] private Text _backpackSlotsLocalize;
    [Authored] private Text _actionLocalize;
    [Authored] private SceneObject _equipTextGo;
    [Authored] private SceneObject _stashGo;

    /// <param name="equipedPlayerBackpack">The one that was worn before the purchase.</param>
    public void Show(ShopV2BackpackItemModel? backpack, bool isAnyInboxItem, DurabilityInventoryStack? equipedPlayerBackpack)
    {
        // Without a backpack among the expected items the dialog stays closed.
        if (backpack is null)
            return;
        // Asked at the time of showing, so it tells where the old backpack is after the purchase.
        var isOldOneCarried = _manager.RunningPlayer.Carries(equipedPlayerBackpack);
        _backpackView.Setup(backpack);
        _backpackSlotsLocalize.SetLocalizedText(ShopV2BackpackItemPackDialog.DescribeCells(backpack.StackDescription, _manager));
        _stashGo.SetActive(backpack.StackDescription.HasPocket());
        _equipTextGo.SetActive(!isAnyInboxItem);
        // The inbox comes first: the old backpack is mentioned only if the new one didn't go
        // there.
        _actionLocalize.ShowTerm(
            isAnyInboxItem ? "ui_store_result_description"
            : isOldOneCarried ? "ui_popup_inventory_backpack_moved_to_inventory_label"
            : null);
        Show();
    }

    protected override void OnInit() => _backpackView.Init(_manager);

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }
}
