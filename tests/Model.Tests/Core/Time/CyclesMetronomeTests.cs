/*
 * Tests the metronome that gives each item its tick a fixed number of times per second and spreads
 * the items over steps of 0.01 seconds. Items join and leave through SetMetronome, and their ticks
 * are written to a shared list in the order in which they come.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Tests.Core;

public sealed class CyclesMetronomeTests
{
    private readonly CyclesMetronome _metronome = new(5);
    private readonly List<string> _ticks = [];

    [Fact]
    public void ItemsAreSpreadOverTheCycle()
    {
        // Five times per second makes a cycle of 0.2 seconds, or 20 steps. The 21st item therefore
        // shares the first step with item 0.
        for (var i = 0; i <= 20; i++)
            Add(i.ToString());
        _metronome.Update(0.01);
        Assert.Equal(["0", "20"], _ticks);
        // Two halves add up to one step, so the remainder of a frame is kept.
        _metronome.Update(0.005);
        _metronome.Update(0.005);
        Assert.Equal(["0", "20", "1"], _ticks);
    }

    [Fact]
    public void EachItemTicksOncePerPeriodAndALongFrameMakesNoBurst()
    {
        var item = Add("item");
        for (var i = 0; i < 100; i++)
            _metronome.Update(0.01);
        Assert.Equal((5, 0.2), (_ticks.Count, item.Period));
        // A minute would be 300 ticks, but at most one is made up for.
        _metronome.Update(60);
        Assert.InRange(_ticks.Count, 5, 6);
        _metronome.Update(-1);
        Assert.InRange(_ticks.Count, 5, 6);
    }

    [Fact]
    public void ItemsMayComeAndGoWhileOthersTick()
    {
        // All have their turn in the same step.
        var fast = new CyclesMetronome(100);
        // Assigned only after the closure that uses it, but before Update runs that closure.
        Item last = null!;
        var first = new Item(() =>
        {
            _ticks.Add("first");
            last.SetMetronome(null);
            for (var i = 0; i < 40; i++)
                new Item(() => _ticks.Add("new")).SetMetronome(fast);
        });
        first.SetMetronome(fast);
        new Item(() => _ticks.Add("second")).SetMetronome(fast);
        last = new Item(() => _ticks.Add("last"));
        last.SetMetronome(fast);

        fast.Update(0.01);
        Assert.Equal(["first", "second"], _ticks.Where(tick => tick != "new"));
        // The first, the second and the 40 new ones; "last" was removed before its turn.
        Assert.Equal(42, fast.Count);
    }

    /// <summary>
    /// At 100 times per second the cycle is a single step, so 101 would need less than one.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(101)]
    public void ItRefusesARateBeyondItsSteps(int timesPerSecond) =>
        Assert.Throws<ArgumentException>(() => new CyclesMetronome(timesPerSecond));

    private Item Add(string name)
    {
        var item = new Item(() => _ticks.Add(name));
        item.SetMetronome(_metronome);
        return item;
    }

    private sealed class Item(Action action) : MetronomeItem
    {
        public double Period { get; private set; }

        public override void Tick(double period)
        {
            Period = period;
            action();
        }
    }
}
