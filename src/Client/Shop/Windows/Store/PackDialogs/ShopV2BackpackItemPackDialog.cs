/*
 * Adds to the common pack window a stash that shows for backpacks with a pocket, and a label on
 * the number of cells. Setup takes both from the first backpack among the pack's potential items.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Sells a backpack.</summary>
[TypeKey<DialogController>("shop_v2_new_backpack_pack")]
public sealed class ShopV2BackpackItemPackDialog : ShopV2CommonPackDialog
{
    [Authored] private SceneObject _stashRoot;
    [Authored] private Text _backpackInfoLabel;

    /// <summary>Ready to be shown.</summary>
    public static string DescribeCells(InventoryStackDescription backpack, GameManager manager) =>
        (backpack.HasPocket() ? "ui_offer_inventory_backpack_15_cells_label" : "ui_offer_inventory_backpack_10_cells_label")
        .ToLocalized(TooltipModel.GetBackpackCellsCount(backpack, manager.RunningWorld.References));

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        var backpack = GetBackpack(pack);
        // Comparing with true also switches the stash off when the pack has no backpack.
        _stashRoot.SetActive(backpack?.HasPocket() == true);
        // A label from the offer's view wins unless it is null or empty. It is a term still to be
        // translated, whereas DescribeCells returns finished text, hence the two setters.
        if (pack.GetOfferView(_manager)?.BackpackInfoLabel is [_, ..] term)
            _backpackInfoLabel.SetTerm(term);
        else
            _backpackInfoLabel.SetLocalizedText(backpack is null ? "" : DescribeCells(backpack, _manager));
    }

    private static InventoryStackDescription? GetBackpack(ShopV2PackModel pack) =>
        pack.GetPotentialItems().OfType<ShopV2BackpackItemModel>().FirstOrDefault()?.StackDescription;
}
