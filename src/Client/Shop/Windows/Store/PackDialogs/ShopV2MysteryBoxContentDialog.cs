/*
 * Shows the contents of one box, picked by its level, of a pack sold box by box. Show does all the
 * work: it hands over the level, runs the inherited Setup, then writes its own header and icon and
 * opens the window.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>What one box of a mystery pack holds, and its price if it is the next.</summary>
[TypeKey<DialogController>("shop_v2_mystery_box_content")]
public sealed class ShopV2MysteryBoxContentDialog : ShopV2CommonPackDialog
{
    [Authored] private ShopV2ItemsListController _items;
    [Authored] private Image _icon;
    [Authored] private SceneObject _bottomPanel;

    /// <param name="level">From 0.</param>
    public void Show(ShopV2PackModel pack, int level, ShopV2AnalyticsContext analyticsContext)
    {
        // Given before Setup, so the level is in place when the pack arrives.
        _items.CustomSoldAmount = level;
        Setup(pack, analyticsContext);
        _name.SetLocalizedText("ui_mystery_box_content_header".ToLocalized(level + 1));
        // With two boxes sold, only level 2, the third box, gets the panel.
        _bottomPanel.SetActive(level == pack.SoldAmount);
        _icon.SetSprite(ShopV2MysteryBoxPackDialogItemController.GetIcon(pack, level, _manager.RunningWorld.References.ShopV2MysteryBox));
        Show();
    }

    protected override string? GetDescription(ShopV2PackModel pack) => null;
}
