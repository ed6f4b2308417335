/*
 * Drives a BodyAnimator frame by frame and checks which action and clip it is in, which events it
 * calls and how it moves the bones. The constructor sets up one body with a skeleton, a Witness
 * and a small graph of actions, then runs a first frame so that each test starts from a running
 * animator. Tests set triggers or parameters, advance time with `Frames` and read the result from
 * the animator, the Witness or a Diary. One test leaves this body aside and runs the game's own
 * graphs and rigs instead.
 */
using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Tests.Animation;

public class BodyAnimatorTests
{
    private static readonly AnimationClip Idle = Clip("idle", "<Clip length='2' loop='true'><Pose at='0' head='0 0 0'/></Clip>");
    /// <summary>
    /// One second long, with events at the start, the middle and the end, so the texts heard tell
    /// how far it has played. The head reaches 40 degrees at 0.5 s and has no later pose.
    /// </summary>
    private static readonly AnimationClip Chop = Clip("chop", """
        <Clip length="1"><Pose at="0" head="0"/><Pose at="0.5" head="40 0 0"/><Event at="0" call="OnSeen" text="begin"/>
        <Event at="0.5" call="OnSeen" text="blow"/><Event at="1" call="OnSeen" text="end"/></Clip>
        """);

    /// <summary>Metres. On the blanket of the cottage's bed.</summary>
    private const float BedHeight = 0.58f;

    private readonly Stage _stage = new();
    private readonly SceneObject _body;
    private readonly BodyAnimator _animator;
    private readonly Witness _witness;

    public BodyAnimatorTests()
    {
        _body = new SceneObject(_stage, "body");
        _body.Add<Skeleton>(skeleton => skeleton.Rig = RigRecipes.Biped());
        _witness = _body.Add<Witness>();
        // The four actions cover the kinds of ending: "Chop" returns to standing, "Bow" goes on
        // through steps, the second of which waits for "Fire", and "Die" stays. "Chop" alone
        // carries a Diary from the start.
        _animator = _body.Add<BodyAnimator>(animator => animator.Graph = new AnimatorGraph
        {
            Modes = [new MoveMode { Clips = [Idle, Clip("walk", "<Clip length='1' loop='true'><Event at='0.25' call='OnSeen' text='step'/></Clip>")] }],
            Actions =
            [
                new AnimatorAction { Trigger = "ActionIdle" },
                new AnimatorAction { Trigger = "Chop", Clips = [Chop], Behaviours = [new Diary()] },
                new AnimatorAction { Trigger = "Bow", Clips = [Chop], Steps = [new ActionStep { Clips = [Idle] }, new ActionStep { On = "Fire", Clips = [Chop] }] },
                new AnimatorAction { Trigger = "Die", Clips = [Chop], Stays = true },
            ],
        });
        Frames(1);
    }

    /// <summary>
    /// The first rule that covers an action decides. "Die" matches "Di*" and so gets one Diary, not
    /// the two of the later rule; with one for "Bow" and the one "Chop" already has, that makes 3.
    /// </summary>
    [Fact]
    public void ARuleGivesBehavioursToTheActionsThatItCovers()
    {
        _animator.Graph!.Rules =
        [
            new BehaviourRule { Triggers = ["Bow", "Di*"], Behaviours = [new Diary()] },
            new BehaviourRule { Triggers = ["Die"], Behaviours = [new Diary(), new Diary()] },
        ];
        // The rules were put into a graph that the animator already holds, so it is assigned again
        // to run the setter and have them taken in.
        _animator.Graph = _animator.Graph;

        Assert.Equal(3, _animator.Behaviours.Count());
    }

    [Fact]
    public void AnUnknownTriggerIsReportedOnceAndForgotten()
    {
        var warnings = new List<string>();
        _stage.Log.Written += (_, text, _) => warnings.Add(text);

        _animator.SetTrigger("Juggle");
        _animator.SetTrigger("Juggle");
        // "Fire" is no action's own trigger but is what the second step of "Bow" waits for, so it
        // counts as known and adds no warning.
        _animator.SetTrigger("Fire");

        Assert.Contains("'Juggle'", Assert.Single(warnings));
        Assert.False(_animator.GetBool("Juggle"));
    }

    [Fact]
    public void ATriggerPlaysItsClipOnceCallsItsEventsAndReturnsToStanding()
    {
        _animator.SetTrigger("Chop");
        // Six frames of 0.1 s pass the event at 0.5 s but not the one at 1 s; six more pass the
        // end of the clip.
        Frames(6);
        Assert.True(_animator.IsIn("Chop"));
        Assert.Equal(["begin", "blow"], _witness.Seen);
        Frames(6);
        Assert.True(_animator.IsIn("ActionIdle"));
        Assert.Equal(["begin", "blow", "end"], _witness.Seen);
        // The calls nest: the machine is entered before the state and left after it.
        Assert.Equal(["machine+", "state+", "state-", "machine-"], _animator.Behaviours.OfType<Diary>().Single().Lines);
    }

    [Fact]
    public void TheSpeedOfActionsIsAParameterAndAStopLeavesEarly()
    {
        _animator.SetFloat("ActionAnimSpeed", 0.25f);
        _animator.SetTrigger("Chop");
        Frames(20);
        // 20 frames of 0.1 s at a quarter of the speed play 0.5 s of a clip of 1 s. The tolerance
        // leaves room for about one frame, which is worth 0.025 here.
        Assert.Equal(0.5f, _animator.State.NormalizedTime, 0.03f);
        _animator.SetTrigger("StopActionGently");
        Frames(1);
        Assert.False(_animator.IsIn("Chop"));
    }

    [Fact]
    public void ATriggerThatWasResetInTimeDoesNothingAndAnUnknownOneNeither()
    {
        _animator.SetTrigger("Chop");
        // A trigger takes effect in a frame, so a reset before the next one withdraws it without a
        // trace.
        _animator.ResetTrigger("Chop");
        _animator.SetTrigger("Dance");
        Frames(3);
        Assert.True(_animator.IsIn("ActionIdle"));
        Assert.Equal(0, _animator.ClipLength("dance"));
    }

    [Fact]
    public void StepsFollowByThemselvesOrWaitForTheirTrigger()
    {
        _animator.SetTrigger("Bow");
        // 2.5 s outlast the opening clip of 1 s, so the first step has followed by itself. It then
        // loops until "Fire" comes. `IsIn` answers to the trigger of the action as well as to the
        // name of the clip playing.
        Frames(25);
        Assert.True(_animator.IsIn("idle") && _animator.IsIn("Bow"));
        _animator.SetTrigger("Fire");
        Frames(2);
        Assert.True(_animator.IsIn("chop"));
        // Together with the two frames before, this makes 1.4 s, enough for the last clip to end
        // and the action with it.
        Frames(12);
        Assert.True(_animator.IsIn("ActionIdle"));
    }

    [Fact]
    public void PosesChangeOverSmoothlyAndTheLastOneOfADeathStays()
    {
        var head = _body.Get<Skeleton>()!.Find("head")!;
        _animator.SetTrigger("Die");
        var last = 0f;
        for (var i = 0; i < 40; i++)
        {
            Frames(1, 0.025);
            // The clip turns the head by 40 degrees in 0.5 s, on average 2 degrees for each of
            // these 0.025 s frames. The upper limit of 8 leaves room for blending but catches a
            // jump to the pose; the lower one forbids turning back.
            Assert.InRange(head.LocalEuler.X - last, -0.01f, 8);
            last = head.LocalEuler.X;
        }
        Frames(30);
        Assert.Equal(40, head.LocalEuler.X, 0.1f);
        Assert.True(_animator.IsIn("Die"));
    }

    [Fact]
    public void StepsAreHeardWhileWalkingAndAnotherClipCanTakeThePlaceOfOne()
    {
        // The value is an index into the clips of the move mode, so 1 picks "walk". Its loop of 1
        // s has a step at 0.25 s, which 3 s of frames pass three times.
        _animator.SetFloat("MoveAnimIdx", 1);
        Frames(30);
        Assert.Equal(["step", "step", "step"], _witness.Seen);
        // Clips are replaced by name, and the result tells whether the graph has such a clip. The
        // action keeps its trigger, so afterwards the body is in "Chop" while playing "idle".
        Assert.True(_animator.Replace("chop", Idle));
        Assert.False(_animator.Replace("nothing", Idle));
        _animator.SetTrigger("Chop");
        Frames(5);
        Assert.True(_animator.IsIn("Chop") && _animator.IsIn("idle"));
    }

    /// <summary>
    /// The clip moves the root along z, and the body's turn of 90 degrees about y makes that a way
    /// along x. The animator only reports the way; the body stays where it is, because moving it is
    /// left to the listener.
    /// </summary>
    [Fact]
    public void TheWayOfTheRootIsHandedOverTurnedWithTheBody()
    {
        _animator.Replace("chop", Clip("leap", "<Clip length='1'><Pose at='0' root.move='0 0 0'/><Pose at='1' root.move='0 0 1'/></Clip>"));
        _body.Transform.LocalEuler = new Vector3(0, 90, 0);
        _animator.SetTrigger("Chop");
        Frames(14);
        Assert.Equal(0, Vector3.Distance(new Vector3(1.8f, 0, 0), _witness.Way), 0.01f);
        Assert.Equal(Vector3.Zero, _body.Transform.Position);
    }

    [Fact]
    public void AHandReachesForItsGoal()
    {
        var goal = new Vector3(0.3f, 1.2f, 0.4f);
        // The goal is set from within the pose callback, which runs during a frame, so one frame
        // is enough for the hand to arrive.
        _witness.Reach = () => _animator.SetHand(Hand.Right, goal, Quaternion.Identity);
        Frames(1);
        Assert.Equal(0, Vector3.Distance(goal, _body.Get<Skeleton>()!.Find("hand_r")!.Position), 0.005f);
    }

    /// <summary>
    /// Takes each action of the real content for 2 s on a body of its own. The lowest point of the
    /// body may sink at most 0.035 into the ground and may not hover above `highest`. Actions with
    /// a clip that travels are left out.
    /// </summary>
    [Theory]
    [InlineData("biped", "rig/biped")]
    [InlineData("quadruped", "rig/quadruped")]
    public void WhateverTheGamesBodiesDoTheyTouchTheGroundAndStayAboveIt(string graph, string rig)
    {
        var stage = new Stage(new Content(Content.FindFolder()));
        var animators = stage.Assets.Load<AnimatorGraph>(graph)!;
        foreach (var action in animators.Actions.Where(static action => !action.Clips.Any(static clip => clip.Travels)))
        {
            var body = new SceneObject(stage, action.Trigger);
            var skeleton = body.Add<Skeleton>(made => made.Rig = stage.Assets.Load<Rig>(rig)!);
            body.Add<BodyAnimator>(animator => animator.Graph = animators).SetTrigger(action.Trigger);
            var highest = action.Trigger == "ActionRestInBed" ? BedHeight : skeleton.Rig.Height * 0.2f;
            for (var i = 0; i < 40; i++)
            {
                stage.Frame(0.05);
                // `Skip(1)` leaves out the first bone, so `index` starts at 0 for the second one
                // and needs the 1 added to find its partner in `Bones`. The radius is taken off
                // because the position is the middle of the bone, not its surface.
                var lowest = skeleton.Rig.Bones.Skip(1).Select((bone, index) => skeleton.Bones[index + 1].Position.Y - bone.Radius).Min();
                Assert.InRange(lowest, -0.035f, highest);
            }
            body.DestroyNow();
        }
    }

    [Fact]
    public void MistakesInAClipAreToldWithTheirPlace()
    {
        // One parse gathers all three mistakes instead of stopping at the first. Columns count
        // from 1 and point at the name at fault: "lenght" starts at 7, "head" at 31 and the name
        // of the event element at 42.
        var error = Assert.Throws<FormatException>(() => Clip("bad", "<Clip lenght='1'><Pose at='0' head='a'/><Event at='1'/></Clip>"));
        Assert.Equal(
            ["bad.xml(1,7): error: a clip has no 'lenght'; did you mean 'length'?", "bad.xml(1,31): error: head: 'a' is not up to three numbers",
                "bad.xml(1,42): error: an event needs the name of a method in 'call'"],
            error.Message.Split('\n'));
    }

    private static AnimationClip Clip(string name, string text) => AnimationClip.Parse(text, name);

    private void Frames(int count, double seconds = 0.1)
    {
        for (var i = 0; i < count; i++)
            _stage.Frame(seconds);
    }

    /// <summary>
    /// Stands in the body beside the animator and records what the animator calls.
    /// </summary>
    private sealed class Witness : Component, IPoseListener
    {
        public List<string> Seen { get; } = [];

        public Vector3 Way { get; private set; }

        public Action? Reach { get; set; }

        public void OnAnimatorIK(int layer) => Reach?.Invoke();

        /// <summary>
        /// DeltaPosition covers one frame, so the way of a whole clip is the sum of the calls.
        /// </summary>
        public void OnAnimatorMove() => Way += Get<BodyAnimator>()!.DeltaPosition;

        /// <summary>
        /// The clips call this by the name in their `call` attribute, with `text` as the argument.
        /// Renaming it breaks them without an error from the compiler.
        /// </summary>
        private void OnSeen(string text) => Seen.Add(text);
    }

    private sealed class Diary : AnimatorBehaviour
    {
        public List<string> Lines { get; } = [];

        public override void OnStateEnter(BodyAnimator animator, AnimatorState state, int layer) => Lines.Add("state+");

        public override void OnStateExit(BodyAnimator animator, AnimatorState state, int layer) => Lines.Add("state-");

        public override void OnStateMachineEnter(BodyAnimator animator, int stateMachine) => Lines.Add("machine+");

        public override void OnStateMachineExit(BodyAnimator animator, int stateMachine) => Lines.Add("machine-");
    }
}
