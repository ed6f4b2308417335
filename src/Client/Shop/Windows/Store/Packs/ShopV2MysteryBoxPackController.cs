/*
 * Shows a pack of boxes by its alternative name, with one big box icon taken from the world's
 * references rather than from the pack. Init ties the item list's overflow click to the content
 * dialog, which opens at the last basket.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The card of a row of boxes. It shows what the last one holds.</summary>
public sealed class ShopV2MysteryBoxPackController : ShopV2StandardPackController
{
    [Authored] private Image _largeIcon;
    [Authored] private ShopV2ItemsListController _items;

    public override ShopV2PackType Type => ShopV2PackType.MysteryBox;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        Listen(_items, nameof(_items.TooManyItemsClicked), ShowLastBox);
    }

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        // One less than the number of baskets: a pack of three gives 2, the same number that
        // ShowLastBox passes on.
        _items.CustomSoldAmount = pack.Description.BasketIds.Count - 1;
        base.Setup(pack, analyticsContext);
        // Has to follow base.Setup, which writes the pack's ordinary name here.
        _name.SetTerm(pack.Description.AltName);
        _largeIcon.SetSprite(_manager.RunningWorld.References.ShopV2MysteryBox.BigBoxIcon);
    }

    private void ShowLastBox()
    {
        if (_pack is not null && _analyticsContext is not null)
            _manager.DialogsManager.Get<ShopV2MysteryBoxContentDialog>()?.Show(_pack, _pack.Description.BasketIds.Count - 1, _analyticsContext);
    }
}
