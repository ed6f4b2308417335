/*
 * Fills a row of segments, one for each basket of the pack, and a counter beside it. Show runs
 * again whenever the base hears of a change, and compares the new count with the last one to pick
 * the segments that pop.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>How many boxes of a mystery pack have been opened.</summary>
public sealed class ShopV2MysteryBoxPackProgressController : ShopV2PackPart
{
    [Authored] private Text _counter;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private ShopV2MysteryBoxPackProgressBarItemController _itemTemplate;

    private InstantiableUiList<ShopV2MysteryBoxPackProgressBarItemController> _items = null!;

    /// <summary>Boxes beyond these are shown as just opened.</summary>
    private int _opened = int.MaxValue;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _items = new(_itemTemplate, _itemsRoot, manager);
    }

    public override void OnHide()
    {
        base.OnHide();
        _opened = int.MaxValue;
    }

    protected override void Show(ShopV2PackModel pack)
    {
        var (opened, boxes) = (pack.IsCooldown ? 0 : pack.SoldAmount, pack.Description.BasketIds.Count);
        // Going from 2 opened to 3, segments 0 to 2 are on and just segment 2 pops. On the first
        // Show after OnHide, _opened is int.MaxValue, so none does.
        _items.Fill(Enumerable.Range(0, boxes), (segment, index) => segment.SetState(index < opened, animate: index >= _opened));
        _opened = opened;
        _counter.SetLocalizedText("ui_slash_counter".ToLocalized(opened, boxes));
    }
}
