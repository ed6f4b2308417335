/*
 * Steps animations frame by frame and compares where they stand. Make builds one on a new object
 * with a length of ten frames, and Pass runs frames of 0.1 s, so the frame counts in the tests can
 * be read as tenths of a way. The turn between two ways takes a frame of its own, which the counts
 * include.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Tests.Interface;

public sealed class TweenTests
{
    private readonly Stage _stage = new();

    [Fact]
    public void ThereAndBackIsOnePlay()
    {
        var ends = 0;
        var line = Make<LineAnimation>(made => (made.PinPong, made.From, made.To) = (true, new Vector3(2, 0, 0), new Vector3(4, 0, 0)));
        line.Play();
        line.AddOnFinish(_ => Again());
        Pass(5);
        Assert.Equal(3, line.Transform.Position.X, 1e-3f);
        Pass(5);
        Assert.Equal(4, line.Transform.Position.X, 1e-3f);
        // Frame 21 in all: ten there, one for the turn and ten back. The end is reported a frame
        // later, in the 22nd.
        Pass(11);
        Assert.Equal((2f, 0), (MathF.Round(line.Transform.Position.X, 3), ends));
        Pass(1);
        Assert.Equal((true, 1), (line.IsPlaying, ends));
        Pass(22);
        Assert.Equal((false, 2), (line.IsPlaying, ends));

        // A callback belongs to one play. If this one were kept, it would start the line a third
        // time and the final check would find it playing. One added during the callback has to
        // survive it.
        void Again()
        {
            ends++;
            line.Play();
            line.AddOnFinish(_ => ends++);
        }
    }

    [Fact]
    public void ALoopBeginsAnewUntilItIsStopped()
    {
        var scale = Make<ScaleAnimation>(made => (made.Loop, made.To) = (true, Vector3.One));
        scale.AddOnFinish(_ => Assert.Fail("a loop has no end"));
        scale.Play();
        Pass(10);
        Assert.Equal(Vector3.One, scale.Transform.LocalScale);
        // The eleventh frame puts the loop back to its start instead of ending it.
        Pass(1);
        Assert.Equal(Vector3.Zero, scale.Transform.LocalScale);
        Pass(5);
        scale.Stop();
        var stopped = scale.Transform.LocalScale;
        Pass(20);
        Assert.Equal(stopped, scale.Transform.LocalScale);
    }

    [Fact]
    public void StoppedWhileItWaitsItNeverBegins()
    {
        var line = Make<LineAnimation>(made => (made.Delay, made.To) = (0.5f, Vector3.One));
        line.Play();
        // 0.3 s lie within the delay of 0.5 s; waiting already counts as playing.
        Pass(3);
        Assert.True(line.IsPlaying);
        line.Stop();
        Pass(20);
        Assert.Equal(Vector3.Zero, line.Transform.Position);
    }

    [Fact]
    public void TheWayBackOnACurveTakesItsPointsInTurn()
    {
        // The two points pull to opposite sides, so taking them in the wrong order on the way back
        // would show in Y.
        var curve = Make<CubicSplineAnimation>(made => (made.PinPong, made.To, made.Point, made.Point2)
            = (true, new Vector3(3, 0, 0), new Vector3(0, 4, 0), new Vector3(3, -4, 0)));
        curve.Play();
        Pass(3);
        var there = curve.Transform.Position;
        Assert.True(there.Y > 0.5f);
        // Seven frames finish the way, one turns and seven lead back, which leaves three to the
        // start: the same place as after the first three.
        Pass(7 + 1 + 7);
        Assert.Equal(there.X, curve.Transform.Position.X, 1e-3f);
        Assert.Equal(there.Y, curve.Transform.Position.Y, 1e-3f);
    }

    /// <summary>One way takes ten frames.</summary>
    private T Make<T>(Action<T> setUp) where T : TweenAnimation, new() => new SceneObject(_stage, "moved").Add<T>(made =>
    {
        // Slightly under a second, so that ten steps of 0.1 reach the end in spite of rounding. A
        // test's setUp runs afterwards and can override it.
        made.Duration = 1 - 1e-4f;
        setUp(made);
    });

    private void Pass(int frames)
    {
        for (var i = 0; i < frames; i++)
            _stage.Frame(0.1);
    }
}
