/*
 * Checks looks that change with time or differ between characters: a sentry's aiming beam, rust on
 * machines and ears that swing. The first two run in a cleared plot at noon, while the ears are
 * tested on an EffectStage without a game around them. There two copies of one skeleton move in
 * step, and the one without jiggle shows where the ears would be if they were stiff.
 */
using Murvel.Client.Tests.Interface;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Platform.Audio;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Tests.Characters;

public sealed class LookTests
{
    [Fact]
    public void ASentryTakesAimWithABeamThatGrowsAndFades()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot().AtHour(12);
        var sentry = play.Spawn("mur_avatar_machine_sentry", new Vector3(4, 0, -3));
        // Looked up anew at each call, because the weapon or its beam may not be there yet while
        // the test is waiting.
        WeaponLaser? Laser() => sentry.Animation.CurrentWeapon?.WeaponContainer?.LaserBeamVfx;

        bool IsAiming()
        {
            // Once it has saved up for its marked blow, it makes that first.
            sentry.Model.Stats.SkillPoint.ResetAmount();
            return Laser() is { IsPlaying: true };
        }

        play.Until(IsAiming, 10);
        var (line, source) = (Laser()!.Owner.Down<LineRenderer>()[0], Laser()!.Get<AudioSource>()!);
        var first = line.Width;
        play.Until(() => source.Clip is not null, 1);
        play.Pass(0.6).Picture("sentry-aims");
        Assert.True(line.IsVisible && line.Width > 1.5f * first);

        Laser()!.Stop();
        // Stopping does not cut the beam off: the line is still drawn now and must be gone within
        // 0.4 seconds.
        Assert.True(line.Enabled);
        play.Until(() => !line.Enabled, 0.4);
    }

    /// <summary>Whoever has a name looks the same each time.</summary>
    [Theory]
    [InlineData("mur_avatar_machine_tripod", 1, 16)]
    [InlineData("mur_npc_fairly", 0, 0)]
    [InlineData("mur_npc_courier", 0, 0)]
    [InlineData("mur_avatar_boss_1", 0, 0)]
    public void SomeMachinesAreRusty(string look, int least, int most)
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot().AtHour(12);

        var machines = Enumerable.Range(0, 24)
            .Select(i => play.Spawn(look, new Vector3(i % 6 * 2 - 5, 0, i / 6 * 2 - 3))).ToList();
        play.Frames(4).Picture($"rust-{look}");

        // A texture map on the material is what counts as rust, so named characters must have
        // none, while some but not all tripods do.
        Assert.InRange(machines.Count(static machine => machine.ActiveSkeleton.MeshRenderer.Material!.Map is not null), least, most);
    }

    [Fact]
    public void EarsLagBehindAStartAndSettleAtASteadyPace()
    {
        var test = new EffectStage();
        var rabbit = test.Stage.Assets.Load<SceneObject>("murvels/murvel(figure=figure(murvels/rabbit, 1, 0.8))")!;
        var skeleton = rabbit.Down<JiggleSkin>()[0].Owner;
        var (loose, stiff) = (skeleton.Copy(), skeleton.Copy());
        stiff.Get<JiggleSkin>()!.Destroy();

        // The three calls continue one motion, so their order matters: at rest, just after the
        // start, and after 3 seconds at the same speed.
        Assert.Equal(0, LagAfter(0.5, speed: 0), 0.001f);
        Assert.InRange(LagAfter(0.15, speed: 4), 0.05f, 0.6f);
        Assert.Equal(0, LagAfter(3, speed: 4), 0.01f);

        float LagAfter(double seconds, float speed)
        {
            // Both copies get the same new position in each step, 0.2 units at speed 4, so the
            // ears can differ only by the jiggle.
            test.Pass(seconds, () => loose.Transform.Position = stiff.Transform.Position += Vector3.UnitZ * speed * 0.05f);
            return stiff.Find("ear_l")!.Transform.Up.Z - loose.Find("ear_l")!.Transform.Up.Z;
        }
    }
}
