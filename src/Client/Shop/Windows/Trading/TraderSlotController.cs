/*
 * Draws one deal of a trader and reports when it is chosen. Init comes first and sets up the
 * listener and tooltips once; Setup can then be repeated to show another lot or another selection.
 * TraderLot is the state they share: Setup writes it, while the click and the tooltips read it
 * when they are used. ShowPrice settles whether the price is drawn in items or in donuts.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Shop;

/// <summary>One of a trader's deals: what it gives, what it costs, and how often it can still be made.</summary>
public sealed class TraderSlotController : ControllerBase, IInstantiableUiElement, ISelectHandler
{
    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private Text _amount;
    [Authored] private Text _name;
    [Authored] private CellCommonController _cellCommon;
    [Authored] private SceneObject _highlight;
    [Authored] private SceneObject _soldMarker;
    [Authored] private SceneObject _countRoot;
    [Authored] private Text _count;
    [Authored] private Image _priceIcon;
    [Authored] private Text _price;
    [Authored] private Text _oldPrice;
    [Authored] private Color _oldPriceColor;
    [Authored] private Color _selectedPriceColor;

    /// <summary>Of the gold that the deal gives.</summary>
    [Authored] private TooltipProviderController _goldTooltip;

    /// <summary>Of the item that it costs.</summary>
    [Authored] private TooltipProviderController _priceTooltip;

    private GameManager _manager = null!;
    private Action<ITraderLotModel>? _onSelected;

    /// <summary>
    /// Null until the first Setup; OnSelect and both tooltips allow for that.
    /// </summary>
    [NotAuthored] public ITraderLotModel? TraderLot { get; private set; }

    /// <summary>What the player pays in donuts now; null if donuts don't buy it.</summary>
    public static CoinDefinitionDescription? GetDonutPrice(ITraderLotModel lot, World world) =>
        lot.GetDonutPrice(world.Player.Vips.Global.IsActive, lot.CheckDiscountActive(world.TsNow.Now));

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), OnSelect);
        // The lot is looked up each time the tooltip is asked for, so this needn't be set again
        // when Setup changes the deal.
        _goldTooltip.Setup(() => TraderLot is { RewardGold: > 0 }
            ? TooltipModel.BuildFromId(Player.GoldResourceId, manager.RunningWorld)
            : null);
        // Holds under the same conditions as the item price in ShowPrice, so the tooltip appears
        // only where that item's icon is drawn.
        _priceTooltip.Setup(() => TraderLot is { RewardGold: > 0, IsSold: false } lot && lot.PriceStacks.Keys.FirstOrDefault() is { } itemId
            ? TooltipModel.BuildFromId(itemId, manager.RunningWorld)
            : null);
    }

    public void Setup(ITraderLotModel lot, bool isSelected, Action<ITraderLotModel> onSelected)
    {
        (TraderLot, _onSelected) = (lot, onSelected);
        var world = _manager.RunningWorld;
        // A result that matches no known stack leaves item null, and the deal is then drawn as
        // gold, with its name, icon and common rarity.
        var (item, gold) =
            (world.References.InventoryStacks.GetValueOrDefault(lot.ResultStackId), world.References.BuiltInResourceViews.Gold);
        var name = (item?.GetName(world.Player.BattlepassLevel) ?? gold.Name).ToLocalized();
        _icon.SetSprite(item?.Sprite ?? gold.Icon);
        _icon.SetAlpha(lot.IsSold ? 0.4f : 1);
        // Five of an item add a second line to the name, while 50 gold are written in the amount
        // label instead. A single piece of either gets no figure.
        _name.SetLocalizedText(item is not null && lot.ResultAmount > 1
            ? $"{name}\r\n{"trader_pack_count".ToLocalized(lot.ResultAmount)}"
            : name);
        _amount.Value = item is null && lot.RewardGold > 1 ? lot.RewardGold.ToStringLookup() : "";
        if (item is null)
            _cellCommon.Setup(Rarity.Common);
        else
            _cellCommon.Setup(_manager, item);
        _highlight.SetActive(isSelected);
        _soldMarker.SetActive(lot.IsSold);
        // An amount of zero hides the counter altogether.
        _countRoot.SetActive(lot.Amount > 0);
        _count.SetNumber(lot.Amount);
        ShowPrice(lot, isSelected, world);
    }

    public void OnSelect()
    {
        if (TraderLot is not null)
            _onSelected?.Invoke(TraderLot);
    }

    /// <summary>Donuts, or what gold is exchanged for. The other deals name their price once they are selected.</summary>
    private void ShowPrice(ITraderLotModel lot, bool isSelected, World world)
    {
        // The usual price leaves out VIP status and discount. Both are null where donuts don't buy
        // the deal.
        var (donuts, usual) = (GetDonutPrice(lot, world)?.Price, lot.GetDonutPrice(isVip: false, isDiscount: false)?.Price);
        // Only the first price stack is shown. Without any, itemId is null and the item branch is
        // ruled out.
        var (itemId, items) = lot.PriceStacks.FirstOrDefault();
        var isInItems = itemId is not null && lot is { RewardGold: > 0, IsSold: false };
        // Holding 3 where 5 are asked marks the price as short. Without a home builder the
        // comparison with null is false, so nothing is marked.
        var isShort = isInItems && world.GlobalMap.HomeBuilder?.StorageInventories.StackAmount(itemId!) < items;
        _priceIcon.Owner.SetActive(isInItems || usual is not null);
        _priceIcon.SetSprite(isInItems
            ? world.References.InventoryStacks[itemId!].Sprite
            : world.References.ResourceViewDescriptions[Player.DonutResourceId].IconSmall);
        _price.Owner.SetActive(isInItems || usual is not null);
        _price.SetNumber(isInItems ? items : donuts ?? 0);
        // A shortage outranks the selection colour, so it stays visible on the selected slot.
        _price.Color = isShort ? ItemColors.Worse : isSelected ? _selectedPriceColor : ItemColors.Same;
        // Appears only when the price differs now: 100 usual and 80 today shows both, while equal
        // prices, or none at all, hide it.
        _oldPrice.Owner.SetActive(usual != donuts);
        _oldPrice.SetNumber(usual ?? 0);
        _oldPrice.Color = isSelected ? _selectedPriceColor : _oldPriceColor;
    }
}
