using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Shop;

/// <summary>A grid of what a pack holds. One thing alone, and those that the design calls big, get a large cell.</summary>
public sealed class ShopV2ItemsListController : ShopV2PackPart
{
    [Authored] private SceneObject _itemsRoot;
    [Authored] private ShopV2PackItemController _itemTemplate;
    [Authored] private SceneObject _bigItemsRoot;
    [Authored] private ShopV2PackItemController _bigItemTemplate;
    [Authored] private ShopV2PackItemTimerController _timer;

    /// <summary>Takes the last place when not all fit.</summary>
    [Authored] private SceneObject _tooManyItems;

    /// <summary>Lies on it where a click shows the rest.</summary>
    [Authored] private Button _tooManyItemsButton;

    /// <summary>0 for no limit.</summary>
    [Authored] private int _itemsLimit;
    [Authored] private int _itemsInRow;

    /// <summary>Four would leave one alone in the second row; 0 lets them.</summary>
    [Authored] private int _itemsInRowWhen4;
    [Authored] private bool _isSelectable;
    [Authored] private bool _sortByRarityDesc;

    /// <summary>For the steps of a chain, which are on show before and after they are for sale.</summary>
    [Authored] private bool _alwaysActive;

    private InstantiableUiList<ShopV2PackItemController> _items = null!;
    private InstantiableUiList<ShopV2PackItemController> _bigItems = null!;

    /// <summary>The player wants to see what didn't fit.</summary>
    public event Action? TooManyItemsClicked;

    /// <summary>It shows the purchase that follows so many sales; -1 for the next one.</summary>
    [NotAuthored] public int CustomSoldAmount { get; set; } = -1;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _items = new(_itemTemplate, _itemsRoot, manager);
        _bigItems = new(_bigItemTemplate, _bigItemsRoot, manager);
        Listen(_tooManyItemsButton, nameof(Button.Clicked), () => TooManyItemsClicked?.Invoke());
    }

    protected override void Show(ShopV2PackModel pack)
    {
        var items = GetItems(pack);
        var big = items.Count == 1 ? items : items.FindAll(static item => item.AppearanceType == ShowV2ItemAppearanceType.Big);
        var small = items.Except(big).ToList();
        var isTooMany = _itemsLimit > 0 && small.Count > _itemsLimit;
        var placed = isTooMany ? small[..(_itemsLimit - 1)] : small;
        var last = items.Count == 1 ? items[0] : placed.LastOrDefault();
        _itemsRoot.Get<GridLayout>()?.Columns = placed.Count == 4 && _itemsInRowWhen4 > 0 ? _itemsInRowWhen4 : _itemsInRow;
        _bigItems.Fill(big, Fill);
        _items.Fill(placed, Fill);
        _timer.Setup(pack, _itemsRoot, _isSelectable);
        _tooManyItems.SetActive(isTooMany);
        _tooManyItems.Index = _itemsRoot.Children.Count;
        _bigItemsRoot.SetActive(big.Count > 0);
        _itemsRoot.SetActive(small.Count > 0 || _timer.Owner.ActiveSelf);

        void Fill(ShopV2PackItemController cell, ShopV2ItemModel item)
        {
            cell.Setup(item, _isSelectable, pack);
            cell.SetBonusElementActive(
                (pack.Description.LastItemBonus && item == last)
                    || (pack.Description.ShowCoinAsRibbonBonus && item is ShopV2CoinItemModel));
            cell.UpdateState(_alwaysActive || pack.IsAvailableForPurchase());
        }
    }

    private List<ShopV2ItemModel> GetItems(ShopV2PackModel pack)
    {
        var isCoinOnRibbon = !_isSelectable && pack.Description.ShowCoinAsRibbonBonus;
        var items = pack.GetPotentialItems(CustomSoldAmount)
            .Where(item => item.IsVisible && !(isCoinOnRibbon && item is ShopV2CoinItemModel));
        return [.. _sortByRarityDesc ? items.OrderByDescending(static item => item.GetRarity()) : items];
    }
}
