/*
 * Expects that sending events no objective counts allocates nothing.
 */
namespace Murvel.Model.Tests.Objectives;

public class ObjectiveGarbageTests
{
    [Fact]
    public void AnEventThatNobodyCountsAllocatesNothing() => Assert.Equal(0, Garbage.Of(new BusyWorld().SendUnwantedEvents));
}
