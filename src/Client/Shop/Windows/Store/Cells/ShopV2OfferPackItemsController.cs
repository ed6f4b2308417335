/*
 * Splits the visible items of a pack over the authored rows, each of which has its own list of
 * cells made from one template. Init builds those lists and has to run before Show, which indexes
 * them by row. Show places the timer before it fills the rows, because a row without items stays
 * visible when it holds the shown timer.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Pools;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>What an offer holds, in the rows that its design names.</summary>
public sealed class ShopV2OfferPackItemsController : ShopV2PackPart
{
    private static readonly int[] OneRowOfThree = [3];

    [Authored] private SceneObject[] _itemsRows = [];
    [Authored] private ShopV2PackItemController _itemTemplate;
    [Authored] private ShopV2PackItemTimerController _timer;

    private List<InstantiableUiList<ShopV2PackItemController>> _items = [];

    /// <summary>The cells that are shown.</summary>
    public IEnumerable<ShopV2PackItemController> Items => _items.SelectMany(static row => row).Where(static cell => cell.Owner.ActiveSelf);

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _items = [.. _itemsRows.Select(row => new InstantiableUiList<ShopV2PackItemController>(_itemTemplate, row, manager))];
    }

    protected override void Show(ShopV2PackModel pack)
    {
        var design = pack.Description;
        var lengths = design.ItemsInRows.Count > 0 ? design.ItemsInRows : OneRowOfThree;
        var items = pack.GetPotentialItems().FindAll(static item => item.IsVisible);
        // The timer goes to the last row in use: with two lengths and three rows that is index 1.
        _timer.Setup(pack, _itemsRows[Math.Min(lengths.Count, _itemsRows.Length) - 1], allowSelection: true);
        for (var row = 0; row < _itemsRows.Length; row++)
        {
            var length = lengths.ElementAtOrDefault(row);
            // With lengths 2 and 3, the second row skips two items and takes the next three. Rows
            // beyond the lengths take none.
            var own = items.Skip(lengths.Take(row).Sum()).Take(length).ToList();
            _items[row].Fill(own, (cell, item) =>
            {
                cell.Setup(item, allowSelection: true, pack);
                // This has to follow Setup, which switches the bonus mark off.
                cell.SetBonusElementActive((design.ShowCoinAsRibbonBonus && item is ShopV2CoinItemModel)
                    || (design.LastItemBonus && own.IndexOf(item) == length - 1));
                cell.UpdateState(pack.IsAvailableForPurchase());
            });
            _itemsRows[row].SetActive(own.Count > 0 || (_timer.Owner.ActiveSelf && _timer.Owner.Parent == _itemsRows[row]));
        }

        // Filling may have added cells behind the timer, so it is moved to the end again.
        _timer.Owner.Index = _timer.Owner.Parent!.Children.Count;
    }
}
