/*
 * Asserts that sending events which no objective counts allocates no memory.
 */
namespace Murvel.Model.Tests.Story;

public class ObjectiveGarbageTests
{
    [Fact]
    public void AnEventThatNobodyCountsAllocatesNothing() => Assert.Equal(0, Garbage.Of(new BusyWorld().SendUnwantedEvents));
}
