/*
 * Plays a timeline of two tracks on a stage and checks where the camera is, whether the title
 * shows and which events came. The camera flies through points at x = 0, 10 and 20 in 4 s, while
 * the title is active from 1 s to 2 s. The director is itself a component on the stage, so time
 * passes for it through `Frames`, at 0.1 s a frame.
 */
using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Tests.Animation;

public class TimelineTests
{
    private readonly Stage _stage = new();
    private readonly SceneObject _camera;
    private readonly SceneObject _title;
    private readonly TimelineDirector _director;
    private readonly List<string> _events = [];

    public TimelineTests()
    {
        _camera = new SceneObject(_stage, "camera");
        _title = new SceneObject(_stage, "title");
        Transform[] points = [Point(0), Point(10), Point(20)];
        _director = new SceneObject(_stage, "director").Add<TimelineDirector>(made => made.Timelines =
        [
            new Timeline
            {
                Tracks =
                [
                    new FlightTrack { Target = _camera.Transform, Points = points, End = 4 },
                    new ActivationTrack { Target = _title, Start = 1, End = 2 },
                ],
            },
        ]);
        _director.Played += () => _events.Add("played");
        _director.Stopped += () => _events.Add("stopped");
    }

    [Fact]
    public void ItFliesPastItsPointsShowsThingsInTheirTimeAndEnds()
    {
        _director.Play();
        // Play applies the tracks at once: the title, active until now, is hidden before a frame
        // has run, since its time starts at 1 s.
        Assert.False(_title.ActiveSelf);
        Frames(15);
        Assert.True(_title.ActiveSelf);
        // This makes 2 s, half of the flight, so the camera is at the middle point and the title's
        // time is just over. The 25 frames below lead to 4.5 s, past the end.
        Frames(5);
        Assert.Equal(10, _camera.Transform.Position.X, 0.01f);
        Assert.False(_title.ActiveSelf);
        Frames(25);
        Assert.Equal(20, _camera.Transform.Position.X, 0.01f);
        Assert.Equal(["played", "stopped"], _events);
    }

    [Fact]
    public void SkippingShowsTheEndAtOnce()
    {
        _director.Play();
        _director.Time = _director.Duration;
        // Setting the time moves nothing by itself here; Evaluate puts the things in their places
        // without a frame. The director notices the end in the frame that follows.
        _director.Evaluate();
        Assert.Equal(20, _camera.Transform.Position.X);
        Frames(1);
        Assert.False(_director.IsPlaying);
    }

    private Transform Point(float x)
    {
        var point = new SceneObject(_stage, "point");
        point.Transform.Position = new Vector3(x, 0, 0);
        return point.Transform;
    }

    private void Frames(int count)
    {
        for (var i = 0; i < count; i++)
            _stage.Frame(0.1);
    }
}
