/*
 * Tests a counter that keeps its values in a map and also in a list, with an index of each key's
 * position. The tests read the list, or a text of the inner state, after setting, removing and
 * changing values, and check the limits and the form that cannot be edited.
 */
using System.Text;
using Murvel.Shared.Collections;

namespace Murvel.Shared.Tests.Collections;

public class LookupCounterTests
{
    private static string State(LookupCounter counter)
    {
        var text = new StringBuilder();
        counter.DrawTestState(text);
        return text.ToString();
    }

    /// <summary>
    /// Removing "a" from a, b, c moves the last entry into the gap, which gives c, b. Setting "c"
    /// again then proves that its stored position moved along; a stale one would point past the
    /// end.
    /// </summary>
    [Fact]
    public void KeepsMapListAndPositionsInStep()
    {
        var counter = new LookupCounter();
        counter.SetCounter("a", 1);
        counter.SetCounter("b", 2);
        Assert.Equal("editable data:[a:1,b:2]/lookupList[a:1,b:2]/lookupIndex[a:0,b:1]", State(counter));

        counter.SetCounter("c", 3);
        counter.RemoveCounter("a");
        counter.RemoveCounter("missing");
        Assert.Equal([("c", 3), ("b", 2)], counter.List);
        counter.SetCounter("c", 4);
        Assert.Equal([("c", 4), ("b", 2)], counter.List);

        var copy = new LookupCounter();
        copy.ReplaceValues(counter);
        Assert.Equal(counter.List, copy.List);
    }

    /// <summary>
    /// 3 - 5 is held at 0, and an entry at 0 leaves the list. With limits 1 to 10, 0 + 50 gives 10
    /// and 10 - 30 gives 1, which stays. Limits whose lower end is above the upper one throw, and
    /// no entry is added.
    /// </summary>
    [Fact]
    public void ChangesStayWithinLimitsAndRemoveWhatFallsToZero()
    {
        var counter = new LookupCounter(new Dictionary<string, int> { ["a"] = 3 });
        counter.SetCounterLimits(new() { ["limited"] = (1, 10), ["turned"] = (2, 1) });
        Assert.Equal(0, counter.ApplyChanges("a", -5));
        Assert.Empty(counter.List);
        Assert.Equal(10, counter.ApplyChanges("limited", 50));
        Assert.Equal(1, counter.ApplyChanges("limited", -30));
        Assert.Throws<ArgumentException>(() => counter.ApplyChanges("turned", 1));
        Assert.Equal([("limited", 1)], counter.List);
    }

    /// <summary>
    /// The map is shared with the caller, so "b" shows up in it later, while the list keeps what it
    /// held at construction.
    /// </summary>
    [Fact]
    public void OneThatIsNotEditableReadsItsMapAndRefusesChanges()
    {
        var data = new Dictionary<string, int> { ["a"] = 1 };
        var counter = new LookupCounter(data, editable: false);
        data["b"] = 2;
        Assert.Equal(2, counter.GetCounter("b"));
        Assert.Equal(" data:[a:1,b:2]/lookupList[a:1]", State(counter));
        var e = Assert.Throws<InvalidOperationException>(() => counter.ApplyChanges("a", 1));
        Assert.Equal("this instance of LookupCounter is not editable", e.Message);
    }
}
