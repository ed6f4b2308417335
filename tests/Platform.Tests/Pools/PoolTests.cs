/*
 * Checks that the stage's pools lend out copies of a template object, take them back and lend them
 * again in a fresh state. The constructor builds a new stage and template for each test, since
 * xUnit makes an instance of the class per test. The template carries a Waker, whose counters tell
 * a reused instance from a rebuilt one.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Tests.Pools;

public sealed class PoolTests
{
    private readonly Stage _stage = new();
    private readonly SceneObject _spark;

    public PoolTests()
    {
        _spark = new SceneObject(_stage, "spark", new Transform { LocalPosition = Vector3.UnitX });
        _spark.Add<Waker>();
    }

    [Fact]
    public void AReturnedInstanceIsTakenAgainAsIfNew()
    {
        var parent = new SceneObject(_stage, "parent");
        var first = _stage.Pools.Take(_spark, parent);
        first.Transform.LocalPosition = new Vector3(9);
        _stage.Pools.Return(first);
        Assert.False(first.ActiveInTree);
        Assert.Empty(_stage.Pools.Taken);

        Assert.Same(first, _stage.Pools.Take(_spark, parent));
        // The 9s written during the first loan are gone; the template's own position is back.
        Assert.Equal(Vector3.UnitX, first.Transform.LocalPosition);
        // Created stays at 1 because the object was kept, while Enabled is 2, one for each loan.
        Assert.Equal((1, 2), (first.Get<Waker>()!.Created, first.Get<Waker>()!.Enabled));
        Assert.NotSame(first, _stage.Pools.Take(_spark, parent));
        Assert.Equal(2, _stage.Pools.Taken.Count);
    }

    [Fact]
    public void ADelayedReturnEndsOnlyTheLoanItWasMeantFor()
    {
        var spark = _stage.Pools.Take(_spark);
        _stage.Pools.Return(spark, 0.5f);
        _stage.Frame(0.3);
        Assert.True(spark.ActiveInTree);
        _stage.Pools.Return(spark);
        Assert.Same(spark, _stage.Pools.Take(_spark));
        // The two frames add up to 0.6 seconds, past the 0.5 of the first loan's return, yet the
        // same object is now on its second loan and has to stay.
        _stage.Frame(0.3);
        Assert.True(spark.ActiveInTree);

        _stage.Pools.Return(spark, 0.2f);
        _stage.Frame(0.3);
        Assert.False(spark.ActiveInTree);
    }

    [Fact]
    public void DestroyingAllLeavesNothing()
    {
        var taken = _stage.Pools.Take(_spark);
        var free = _stage.Pools.Take(_spark);
        _stage.Pools.Return(free);
        _stage.Pools.DestroyAll();
        Assert.False(taken.Alive() || free.Alive());
        Assert.NotSame(free, _stage.Pools.Take(_spark));
    }

    private sealed class Waker : Component
    {
        public int Created { get; private set; }

        /// <summary>
        /// Hides the inherited Enabled, so the count is seen only through the type Waker.
        /// </summary>
        public new int Enabled { get; private set; }

        protected override void OnCreate() => Created++;

        protected override void OnEnable() => Enabled++;
    }
}
