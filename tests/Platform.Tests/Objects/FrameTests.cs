/*
 * Checks how a stage drives its objects: the order of component callbacks in a frame, what holds
 * when objects come, leave or throw in the middle of one, and how routines advance. Small private
 * components either write their callbacks into a list or run an action the test hands them, so a
 * test builds a scene, calls Frame and compares the list. xUnit makes a new instance for each
 * test, so the stage and the list start out empty.
 */
using System.Collections;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Tests.Objects;

public sealed class FrameTests
{
    private readonly Stage _stage = new();
    private readonly List<string> _calls = [];

    [Fact]
    public void CallbacksComeInOrderAndEndWithTheObject()
    {
        var thing = new SceneObject(_stage, "thing");
        // The set-up action runs before OnCreate; otherwise the recorder would have no list to
        // write "create" into.
        thing.Add<Recorder>(r => r.Calls = _calls);
        Assert.Equal(["create", "enable"], _calls);

        _stage.Frame(1);
        thing.SetActive(false);
        thing.SetActive(true);
        // Destroy only marks the object: it is still alive here, gets "update" and "late" once
        // more in the next frame, and then "disable" and "destroy". The earlier switching off and
        // on took effect at once and did not bring a second "start".
        thing.Destroy();
        Assert.True(thing.Alive());
        _stage.Frame(1);

        Assert.Equal(
            ["create", "enable", "start", "update", "late", "disable", "enable", "update", "late", "disable", "destroy"],
            _calls);
        Assert.False(thing.Alive());
    }

    [Fact]
    public void WhatIsCreatedDuringAStartStartsBeforeItsFirstUpdateToo()
    {
        new SceneObject(_stage, "first").Add<Founder>(founder => founder.Found = () => new SceneObject(_stage, "second").Add<Recorder>(r => r.Calls = _calls));
        _stage.Frame(1);
        Assert.Equal(["create", "enable", "start", "update", "late"], _calls);
    }

    [Fact]
    public void DestroyingNeighboursOnTheWayOutIsFine()
    {
        var parent = new SceneObject(_stage, "parent");
        var children = new[] { "a", "b", "c" }.Select(name => new SceneObject(_stage, name, parent)).ToArray();
        // The last child destroys its siblings and itself while the parent is already being
        // destroyed, so the walk over the children must bear both a shrinking list and a repeated
        // call.
        children[2].Add<Leaver>(leaver => leaver.Leave = () => Array.ForEach(children, static child => child.DestroyNow()));
        parent.Add<Leaver>(leaver => leaver.Leave = () => parent.Get<Recorder>()!.DestroyNow());
        parent.Add<Recorder>(r => r.Calls = _calls);
        parent.DestroyNow();
        Assert.All(children, static child => Assert.False(child.Alive()));
        Assert.Equal("destroy", _calls[^1]);
    }

    [Fact]
    public void NoneIsPassedOverWhenItsNeighbourLeavesWhileTheirParentIsSwitchedOff()
    {
        // The child moves itself to another parent in its own OnDisable, which shortens the list
        // being walked. A walk by plain index would then step over "staying", the next in line.
        var (parent, elsewhere) = (new SceneObject(_stage, "parent"), new SceneObject(_stage, "elsewhere"));
        elsewhere.SetActive(false);
        var leaving = new SceneObject(_stage, "leaving", parent);
        leaving.Add<Leaver>(leaver => leaver.SwitchOff = () => leaving.SetParent(elsewhere));
        var staying = new SceneObject(_stage, "staying", parent).Add<Recorder>(r => r.Calls = _calls);
        parent.SetActive(false);
        Assert.False(staying.IsRunning);
        Assert.False(staying.Owner.ActiveInTree);
    }

    [Fact]
    public void AnObjectBuiltApartWakesOnlyWhenItIsAttached()
    {
        // Handing over a Transform builds the object apart from the running scene, so children and
        // components added below it stay silent until Attach.
        var root = new SceneObject(_stage, "root", new Transform());
        var child = new SceneObject(_stage, "child", root);
        child.Add<Recorder>(r => r.Calls = _calls);
        Assert.Empty(_calls);

        root.Attach(null);
        Assert.Equal(["create", "enable"], _calls);
    }

    [Fact]
    public void AComponentThatThrowsDoesNotStopTheFrame()
    {
        var errors = new List<string>();
        _stage.Log.Written += (_, text, _) => errors.Add(text);
        new SceneObject(_stage, "bad").Add<Thrower>();
        new SceneObject(_stage, "good").Add<Recorder>(r => r.Calls = _calls);

        _stage.Frame(1);

        // The text is made of the object's name, the component's type and the exception's message,
        // and one frame gives one entry.
        Assert.Equal(["bad (Thrower): broken"], errors);
        Assert.Contains("update", _calls);
    }

    [Fact]
    public void RoutinesWaitForWhatTheySayAndEndWithTheirObject()
    {
        var owner = new SceneObject(_stage, "owner");
        // The recorder gets a list of its own, so that its callbacks do not mix with the steps of
        // the routine in _calls.
        var component = owner.Add<Recorder>(r => r.Calls = []);
        // Run carries the routine to its first yield at once, hence "begun" before any frame.
        var routine = component.Run(Steps());
        Assert.Equal(["begun"], _calls);

        _stage.Frame(1);
        Assert.Equal(["begun", "frame"], _calls);
        // Two quarters make up the half second. The wait for the frame's end is then met within
        // that same frame, so "half a second" and "drawn" arrive together.
        _stage.Frame(0.25);
        _stage.Frame(0.25);
        Assert.Equal(["begun", "frame", "half a second", "drawn"], _calls);

        // Switching the owner off ends the routine for good: it counts as done though its last
        // step was not reached.
        owner.SetActive(false);
        _stage.Frame(1);
        Assert.True(routine.IsDone);
        Assert.DoesNotContain("never", _calls);

        IEnumerator Steps()
        {
            _calls.Add("begun");
            yield return null;
            _calls.Add("frame");
            yield return Wait.Seconds(0.5f);
            _calls.Add("half a second");
            yield return Wait.FrameEnd;
            _calls.Add("drawn");
            yield return null;
            _calls.Add("never");
        }
    }

    [Fact]
    public void AFrameInWhichNothingHappensMakesNoGarbage()
    {
        for (var i = 0; i < 100; i++)
            new SceneObject(_stage, "thing").Add<Sleeper>();
        // These frames run before the measurement, so that what is allocated only at the
        // beginning, such as OnCreate's routines and lists that grow, is not counted.
        for (var i = 0; i < 50; i++)
            _stage.Frame(0.03);

        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var i = 0; i < 100; i++)
                _stage.Frame(0.03);
        }));
    }

    private sealed class Founder : Component
    {
        public Action Found { get; set; } = static () => { };

        protected override void OnStart() => Found();
    }

    private sealed class Leaver : Component
    {
        public Action Leave { get; set; } = static () => { };

        public Action SwitchOff { get; set; } = static () => { };

        protected override void OnDisable() => SwitchOff();

        protected override void OnDestroy() => Leave();
    }

    private sealed class Sleeper : Component
    {
        private int _frames;

        protected override void OnCreate() => Run(Sleep());

        protected override void OnUpdate() => _frames++;

        /// <summary>
        /// Never ends, so each sleeper keeps a waiting routine for the frame to resume.
        /// </summary>
        private static IEnumerator Sleep()
        {
            while (true)
                yield return null;
        }
    }

    [Fact]
    public void AComponentThatIsSwitchedOffByAnotherIsSkippedEvenWhenManyNewOnesCome()
    {
        // The crowder is made before its victim and switches it off in the same frame in which the
        // victim would get its first update. The 200 objects added just before that make the
        // stage's collections grow in mid-walk, which must not bring the victim back.
        var first = new SceneObject(_stage, "first").Add<Crowder>();
        first.Victim = new SceneObject(_stage, "victim").Add<Recorder>(r => r.Calls = _calls);

        _stage.Frame(1);

        Assert.DoesNotContain("update", _calls);
    }

    private sealed class Crowder : Component
    {
        public Component Victim { get; set; } = null!;

        protected override void OnUpdate()
        {
            // The newcomers write to lists of their own, so an "update" in _calls could only come
            // from the victim.
            for (var i = 0; i < 200; i++)
                new SceneObject(Stage, "new").Add<Recorder>(r => r.Calls = []);
            Victim.Enabled = false;
        }
    }

    private sealed class Thrower : Component
    {
        protected override void OnUpdate() => throw new InvalidOperationException("broken");
    }

    private sealed class Recorder : Component
    {
        /// <summary>
        /// Must be set in the action given to Add, since OnCreate already writes to it.
        /// </summary>
        public List<string> Calls { get; set; } = null!;

        protected override void OnCreate() => Calls.Add("create");

        protected override void OnEnable() => Calls.Add("enable");

        protected override void OnStart() => Calls.Add("start");

        protected override void OnUpdate() => Calls.Add("update");

        protected override void OnLateUpdate() => Calls.Add("late");

        protected override void OnDisable() => Calls.Add("disable");

        protected override void OnDestroy() => Calls.Add("destroy");
    }
}
