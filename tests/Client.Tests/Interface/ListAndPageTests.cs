/*
 * Checks two building blocks of the windows: a list that reuses its row objects, and a state
 * machine that shows one page at a time. Both hang their objects under a root canvas on a stage
 * that is made for each test. The pages write to a shared log, which shows the order of showing
 * and hiding.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

public sealed class ListAndPageTests : IDisposable
{
    private readonly WindowStage _game = new();
    private readonly SceneObject _root;

    public ListAndPageTests() => _root = Canvas.Create(_game.Stage, "root").Owner;

    private enum Tab
    {
        First,
        Second,
        /// <summary>
        /// No page is ever added for this one.
        /// </summary>
        Missing,
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AListKeepsItsRowsAndShowsAsManyAsItHasValues()
    {
        var list = new InstantiableUiList<CellItemView>(_game.Stage.Assets.Load<CellItemView>("kit/Item")!, _root, _game.Game);

        list.Fill([1, 2, 3], static (row, amount) => row.SetAmount(amount));
        var first = list[0];
        list.Fill([7, 8], static (row, amount) => row.SetAmount(amount));

        Assert.Same(first, list[0]);
        Assert.Equal(["7", "8"], _root.Down<Text>().Select(static text => text.Value));
        // The third row is kept but inactive, which is why the texts above number only two.
        Assert.Equal(3, _root.Down<CellItemView>(inactive: true).Count);
    }

    [Fact]
    public void OnePageIsShownAtATime()
    {
        var (pages, log) = (new UiFsm<Tab>(), new List<string>());
        pages.Init(_game.Game);
        foreach (var page in new Page[] { new(Tab.First, log), new(Tab.Second, log) })
        {
            new SceneObject(_game.Stage, "page", _root).Add(page);
            pages.AddState(page);
        }

        pages.ChangeState(Tab.First);
        pages.ChangeState(Tab.Second);
        // The failed change must leave the second page alone: it stays active and logs no
        // "-Second" yet.
        Assert.Throws<InvalidOperationException>(() => pages.ChangeState(Tab.Missing));
        Assert.True(pages.IsStateActive(Tab.Second));
        // Disposing hides the current page, which gives the last entry of the log.
        pages.Dispose();

        Assert.Equal("+First -First +Second -Second", string.Join(' ', log));
    }

    private sealed class Page(Tab tab, List<string> log) : AbstractState<Tab>
    {
        public override Tab StateType => tab;

        protected override void OnShow() => log.Add($"+{tab}");

        protected override void OnHide() => log.Add($"-{tab}");
    }
}
