/*
 * Checks how effects spawn, live, end and come back from the pool, with a fresh EffectStage for
 * each test. A test spawns by path, lets Pass run the frames and reads the state of the effect it
 * kept. Since a despawned object may be handed out again, some tests hold on to the first instance
 * and check it in its next life.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Rendering;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Interface;

public sealed class EffectTests
{
    private static readonly Vector3 FarAway = new(500, 0, 0);

    private readonly EffectStage _test = new();

    [Fact]
    public void EveryEffectOfTheDesignShowsSomethingAndCanBeEnded()
    {
        var views = TestContent.Tables.GetNode("fx_views");
        Assert.True(views.Count > 50);
        foreach (var id in views.Keys)
        {
            var fx = _test.Spawn(TestContent.References.FxViews[id].Prefab, new() { MoveTime = 1, LifeCycleDuration = 5 });
            _test.Pass(0.2);
            // A particle renderer counts only while it has particles; other renderers count by
            // being there.
            Assert.True(fx.Owner.Down<Renderer>().Exists(static part => part is not ParticleRenderer { Count: 0 }), $"{id} shows nothing");
            fx.SoftInterrupt();
            _test.Pass(0.05);
            // An effect without a life time of its own may stay for ever, so it is asked to go.
            // The rest must end by themselves in the 13 seconds below.
            if (fx is { IsSpawned: true, LifeTime: <= 0 })
                fx.RequestDespawn();
        }
        _test.Pass(13);
        Assert.Equal(0, _test.Effects.Count);
        Assert.Empty(_test.Complaints);
    }

    [Fact]
    public void APooledEffectForgetsTheLifeTimeOfItsLastLife()
    {
        var first = _test.Spawn("fx/glint", new() { LifeTimeOverride = 0.2f });
        _test.Pass(0.3);
        Assert.False(first.IsSpawned);

        // The pool hands back the same object. It must outlive the 0.2 seconds of its first life,
        // and the third life must ignore the 0.5 seconds asked for in the second.
        Assert.Same(first, _test.Spawn("fx/glint"));
        _test.Pass(1);
        first.RequestDespawnIn(0.5f);
        _test.Pass(0.4);
        Assert.True(first.IsSpawned);
        _test.Pass(0.2);
        Assert.False(first.IsSpawned);

        _test.Spawn("fx/glint");
        _test.Pass(3);
        Assert.True(first.IsSpawned);
    }

    [Fact]
    public void WhatNobodySeesIsNotSpawned()
    {
        Assert.Null(_test.Spawn("fx/hit", new() { Position = FarAway }));
        Assert.NotNull(_test.Spawn("fx/hit", new() { Position = FarAway, SpawnIfOutOfCamera = true }));
        // With a target the effect spawns out of sight even without the flag, and it faces the
        // target: from x = 500 towards the origin is -1 in x.
        var aimed = _test.Spawn("fx/hit", new() { Position = FarAway, Target = _test.Set.Transform });
        Assert.Equal(-1, aimed.Transform.Forward.X, 3);
    }

    [Fact]
    public void AnAnchorGivesPlaceAndScaleAndTheParticlesAreBornThere()
    {
        // The anchor's scale of 0.1 must reach the particles even though the effect itself asks
        // for 5.
        var anchor = new SceneObject(_test.Stage, "anchor") { Transform = { LocalPosition = new(1, 0, 0), LocalScale = new(0.1f) } };
        var fx = _test.Spawn("fx/hit", new() { Anchor = anchor.Transform, Scale = new(5) });
        _test.Pass(0.05);
        Assert.All(
            fx.Owner.Down<ParticleRenderer>(), part => Assert.True(part.Bounds.Size.Length() < 1 && part.Bounds.Contains(Vector3.UnitX)));
    }

    [Fact]
    public void AWispFliesToItsDestinationAndFiresTheNextEffectThere()
    {
        var wisp = _test.Spawn("fx/wisp", new() { MoveToPosition = new(2, 0, 0), MoveTime = 1 });
        _test.Pass(0.5);
        // Half of the time brings half of the way in x, while the height of 1.3 shows that the
        // path rises above its end.
        Assert.Equal((1, 1.3f), (MathF.Round(wisp.Transform.Position.X, 1), MathF.Round(wisp.Transform.Position.Y, 1)));
        _test.Pass(0.6);
        Assert.Equal(2, Assert.Single(_test.Set.Down<FxObject>()).Transform.Position.X, 2);
        Assert.False(wisp.IsSpawned);
    }

    /// <summary>
    /// Left alone, the shield is there at 3.5 seconds and gone at 4.2, around its 4 seconds.
    /// Interrupted at 1, it is still there at 1.3 and gone at 2, so it takes time to dissolve.
    /// </summary>
    [Theory]
    [InlineData(false, 2.5)]
    [InlineData(true, 0.3)]
    public void TheShieldDissolvesInAndOut(bool interrupted, double stillThere)
    {
        var fx = _test.Spawn("fx/shield", new() { LifeCycleDuration = 4 });
        var shield = fx.Get<TeleportInvincibilityFxComponent>()!;
        Assert.Equal(0, shield.Shown);
        _test.Pass(1);
        Assert.Equal(1, shield.Shown);
        if (interrupted)
            fx.SoftInterrupt();
        _test.Pass(stillThere);
        Assert.True(fx.IsSpawned);
        _test.Pass(0.7);
        Assert.False(fx.IsSpawned);
    }

    [Fact]
    public void TheHealingTokenRunsByItsAnimation()
    {
        var token = _test.Spawn("@MurHealingVfx");
        _test.Pass(2);
        token.Get<MurHealingFxComponent>()!.PlayHealingAnim([]);
        _test.Pass(0.2);
        Assert.Contains(_test.Set.Down<FxObject>(), fx => fx.Owner.Name == "blessing");
        _test.Pass(0.7);
        Assert.False(token.IsSpawned);
    }

    [Fact]
    public void DebrisIsBackInPlaceForTheNextLife()
    {
        var parts = _test.Spawn("fx/demolish").Owner.Down<RigidBody>().Select(body => body.Transform).ToList();
        var rest = parts.ConvertAll(part => part.LocalPosition);
        // Pass runs the physics step after each frame, which moves the pieces. The list holds the
        // transforms of the first life, so the last check relies on the pool giving the same
        // object back.
        _test.Pass(1, _test.Stage.Physics.Step);
        Assert.Contains(parts.Zip(rest), part => Vector3.Distance(part.Second, part.First.LocalPosition) > 1);
        _test.Pass(2, _test.Stage.Physics.Step);
        _test.Spawn("fx/demolish");
        Assert.Equal(rest, parts.ConvertAll(part => part.LocalPosition));
    }

    [Fact]
    public void DestroyedEffectsAreForgotten()
    {
        _test.Spawn("fx/glint").Owner.DestroyNow();
        _test.Pass(0.05);
        Assert.Equal(0, _test.Effects.Count);
        // No frame runs between this destruction and Dispose, so the manager has had no update in
        // which to forget the effect.
        _test.Spawn("fx/glint").Owner.DestroyNow();
        _test.Effects.Dispose();
        Assert.Null(FxManager.Instance);
        Assert.Empty(_test.Complaints);
    }

    [Fact]
    public void RunningEffectsAllocateNothing()
    {
        _test.Spawn("fx/teleport");
        _test.Spawn("fx/weather/rain");
        // Five seconds go first, so that what is allocated only at the start is not measured. The
        // counter covers this thread alone.
        _test.Pass(5);
        var before = GC.GetAllocatedBytesForCurrentThread();
        _test.Pass(1);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 0);
    }

    [Fact]
    public void ABeamReachesItsTargetAndWithdrawsWithoutItsCaster()
    {
        var caster = new SceneObject(_test.Stage, "caster") { Transform = { LocalPosition = new(0, 0, -6) } };
        var beam = _test.Stage.Assets.Load<LaserEffectController>("fx/arena/beam")!.Copy();
        var points = beam.Owner.Down<LineRenderer>()[0].Points;
        beam.Init(caster.Transform, _test.Set.Transform);
        beam.Cast(DirectionType.IntoTarget);
        _test.Pass(0.15);
        // The beam covers 3 of the 6 units to its target in 0.15 seconds, so it arrives within the
        // next 0.2.
        Assert.Equal((3, false), (MathF.Round(points[1].Z, 2), beam.TargetReached));
        _test.Pass(0.2);
        // The caster goes before the beam withdraws, so the start point must travel to the end
        // without it.
        caster.DestroyNow();
        beam.Cast(DirectionType.FromCaster);
        _test.Pass(0.35);
        Assert.Equal((points[1], true), (points[0], beam.TargetReached));
    }
}
