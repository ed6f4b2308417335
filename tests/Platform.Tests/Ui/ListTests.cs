/*
 * Checks that a recycling list shows many items with few rows and places them rightly. The
 * constructor builds a view of 300 by 500 with rows of 50, so ten fit at once, and Numbers counts
 * how often rows are created, bound and released. The tests set options first, call ResetItems to
 * apply them, then scroll and look at the holders. Setting the scroll position in steps with a
 * frame between them makes rows change hands.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Platform.Tests.Ui;

public sealed class ListTests
{
    private readonly UiStage _ui = new();
    private readonly Numbers _list;

    public ListTests()
    {
        var view = _ui.Box(0, 0, 300, 500);
        var content = _ui.Box(0, 0, 300, 500, view);
        _list = view.Add<Numbers>(list =>
        {
            list.Content = (Rect)content.Transform;
            list.ItemPrefab = new SceneObject(_ui.Stage, "row", new Rect());
            list.ItemSize = 50;
        });
    }

    [Fact]
    public void AThousandItemsShareTheRowsThatAreSeen()
    {
        _list.ResetItems(1000);
        // Ten rows fill the view, and two more are kept ready below it.
        Assert.Equal(Enumerable.Range(0, 12), _list.VisibleHolders.Select(holder => holder.ItemIndex));
        Assert.Equal(50_000, _list.Content!.Size.Y);

        // Position 1 is the top and 0 the end. Float steps of 0.01 need not hit zero exactly, so
        // the end is set once more after the loop.
        for (var position = 1f; position >= 0; position -= 0.01f)
        {
            _list.NormalizedPosition = new(0, position);
            _ui.Frame();
        }
        _list.NormalizedPosition = default;
        _ui.Frame();
        Assert.Equal(999, _list.VisibleHolders[^1].ItemIndex);
        Assert.InRange(_list.Created, 12, 13);
        // Each visible row must have been bound to the item it now stands for, not still show the
        // one before.
        Assert.All(_list.VisibleHolders, holder => Assert.Equal(holder.ItemIndex, holder.Shown));
        // A row is released once for each binding except the one it holds now. With no rows left,
        // as below, both counts are equal.
        Assert.Equal(_list.Bound - _list.VisibleHolders.Count, _list.Released);

        _list.ResetItems(3);
        Assert.Equal([0, 1, 2], _list.VisibleHolders.Select(holder => holder.ItemIndex));
        _list.ResetItems(0);
        Assert.Empty(_list.VisibleHolders);
        Assert.Equal(_list.Bound, _list.Released);
        Assert.Empty(_ui.Log);
    }

    [Fact]
    public void ASelectedRowIsLetGoOnceItIsScrolledAway()
    {
        _list.ResetItems(1000);
        // Row 11 is held but lies below the view, which ends after row 9. Selecting it makes the
        // list scroll there, which brings row 12 into being.
        _ui.Stage.Ui.Select(_list.HolderOf(11)!.Root.Owner);
        for (var i = 0; i < 60; i++)
            _ui.Frame();
        Assert.NotNull(_list.HolderOf(12));

        for (var position = 1f; position >= 0; position -= 0.01f)
        {
            _list.NormalizedPosition = new(0, position);
            _ui.Frame();
        }
        // Being selected must not keep a row from recycling, nor cost additional rows.
        Assert.Null(_list.HolderOf(11));
        Assert.InRange(_list.Created, 12, 13);
    }

    [Fact]
    public void AnItemScrollsToItsPlaceInTheViewWhateverTheSizes()
    {
        // The tall row has to be named before ResetItems, so that it is known when sizes are
        // collected. Its middle then stands at the middle of the view, 250.
        _list.TallRow = 40;
        _list.ResetItems(100);
        _list.ScrollTo(40, viewportPosition: 0.5f, itemPivot: 0.5f);
        var row = _list.HolderOf(40)!.Root;
        Assert.Equal((200, 250), (row.Size.Y, row.ScreenArea().Center.Y));

        _list.SmoothScrollTo(0, 0.5f);
        // Unlike ScrollTo above, the smooth way needs frames to arrive. At the end the first item
        // touches the top of the view, 500.
        for (var i = 0; i < 20; i++)
            _ui.Frame();
        Assert.Equal(500, _list.HolderOf(0)!.Root.ScreenArea().Max.Y);
        Assert.Null(_list.HolderOf(40));
    }

    [Fact]
    public void CellsStandSideBySideInLines()
    {
        _list.Columns = 3;
        _list.Spacing = 6;
        _list.ResetItems(100);
        var cell = _list.HolderOf(5)!.Root.ScreenArea();
        // The width is (300 - 2 * 6) / 3 = 96. Item 5 is third in the second line: x = 2 * 102 =
        // 204, and y = 500 - 50 - 6 - 50 = 394.
        Assert.Equal((204, 394, 96, 50), (cell.Min.X, cell.Min.Y, cell.Size.X, cell.Size.Y));
        // A hundred items in threes make 34 lines with 33 gaps.
        Assert.Equal(34 * 50 + 33 * 6, _list.Content!.Size.Y);
    }

    private sealed class Row : ViewsHolder
    {
        /// <summary>
        /// Keeps the index of the last binding, to be compared with the index that the list gives
        /// the holder.
        /// </summary>
        public int Shown { get; set; }
    }

    private sealed class Numbers : RecyclingList<Row>
    {
        public int TallRow { get; set; } = -1;

        public int Created { get; private set; }

        public int Bound { get; private set; }

        public int Released { get; private set; }

        /// <summary>
        /// Only the exception is written. The other items keep ItemSize, and -1 means that there is
        /// no tall row.
        /// </summary>
        protected override void CollectItemsSizes(ItemSizes sizes)
        {
            if (TallRow >= 0)
                sizes[TallRow] = 200;
        }

        protected override Row CreateViewsHolder(int itemIndex)
        {
            Created++;
            return base.CreateViewsHolder(itemIndex);
        }

        protected override void UpdateViewsHolder(Row holder)
        {
            Bound++;
            holder.Shown = holder.ItemIndex;
        }

        protected override void OnBeforeRecycleOrDisableViewsHolder(Row holder, int newItemIndex) => Released++;
    }
}
