/*
 * Runs small behavior trees tick by tick and reads from a log which tasks ran and which were
 * ended. Start wraps a root task in an external tree, gives it to a Behavior on a new object and
 * enables it, after which the test calls Tick itself. Step tasks write their names to _log, while
 * what the stage logs is gathered in _errors. Question stands for a condition that a test can
 * switch between ticks, and Broken for a task that throws.
 */
using Murvel.Platform.Behaviors;
using Murvel.Platform.Behaviors.Composites;
using Murvel.Platform.Behaviors.Decorators;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Tests.Behaviors;

public sealed class BehaviorTests
{
    private const BehaviorStatus Yes = BehaviorStatus.Success, No = BehaviorStatus.Failure, Wait = BehaviorStatus.Running;

    private readonly Stage _stage = new();
    private readonly List<string> _log = [];
    private readonly List<string> _errors = [];

    public BehaviorTests() => _stage.Log.Written += (_, text, _) => _errors.Add(text);

    /// <summary>
    /// Reading this makes new composites, which matters because the test adds children to the one
    /// it gets. With a succeeding, b failing and c succeeding, the sequence stops at b and the
    /// selector at a. Priority 1 puts c first. Utility 1 puts b first, and as it fails, a follows.
    /// The parallel ones run all three.
    /// </summary>
    public static TheoryData<CompositeTask, BehaviorStatus, string> Orders => new()
    {
        { new Sequence(), No, "a b" },
        { new Selector(), Yes, "a" },
        { new PrioritySelector(), Yes, "c" },
        { new UtilitySelector(), Yes, "b a" },
        { new ParallelSequence(), No, "a b c" },
        { new ParallelSelector(), Yes, "a b c" },
    };

    [Theory]
    [MemberData(nameof(Orders))]
    public void CompositesRunTheirChildrenInTheirOrder(CompositeTask tree, BehaviorStatus result, string order)
    {
        // The disabled step would succeed if it ran, so its name in the log would show that it
        // wasn't skipped.
        tree.Children.AddRange(
            [new Step(_log, "a", Yes), new Step(_log, "off", Yes) { IsDisabled = true }, new Step(_log, "b", No) { Utility = 1 }, new Step(_log, "c", Yes) { Priority = 1 }]);
        var behavior = Start(tree);
        behavior.Tick(0.1);
        Assert.Equal((result, order), (behavior.ExecutionStatus, string.Join(' ', _log)));
    }

    [Fact]
    public void AChangedConditionBreaksOffWhatCameAfterIt()
    {
        var (danger, tired) = (new Question(), new Question());
        var flee = new Step(_log, "flee", Wait);
        var rest = new Sequence { Aborts = AbortMode.Self, Children = { tired, new Step(_log, "rest", Wait) } };
        // Both is needed for the two changes below: danger first breaks off rest, which comes
        // later in the selector, and when it passes, alarm breaks off its own flee.
        var alarm = new Sequence { Aborts = AbortMode.Both, Children = { danger, flee } };
        var behavior = Start(new Selector { Children = { alarm, rest, new Step(_log, "roam", Wait) } });

        tired.Holds = true;
        Ticks("rest", "rest");
        danger.Holds = true;
        Ticks("rest ends", "flee", "flee");
        (danger.Holds, tired.Holds) = (false, false);
        Ticks("flee ends", "roam");

        // Ticks once for each expected entry that isn't an end, because an end is logged in the
        // same tick as the task that takes over. "rest ends", "flee", "flee" are three entries but
        // two ticks.
        void Ticks(params string[] expected)
        {
            _log.Clear();
            foreach (var entry in expected.Where(static entry => !entry.EndsWith("ends")))
                behavior.Tick(0.1);
            Assert.Equal(expected, _log);
        }
    }

    [Fact]
    public void APausedTreeGoesOnWhereItWasAndAStoppedOneFromItsBeginning()
    {
        // As a isn't instant, the first tick ends with it and b waits for the next, which gives
        // the pause a place between the two.
        var behavior = Start(new Sequence { Children = { new Step(_log, "a", Yes) { IsInstant = false }, new Step(_log, "b", Wait) } });
        behavior.Tick(0.1);
        behavior.DisableBehavior(pause: true);
        // A tick while paused does nothing: the log still holds one entry.
        behavior.Tick(0.1);
        Assert.Equal((BehaviorStatus.Inactive, 1), (behavior.ExecutionStatus, _log.Count));
        behavior.EnableBehavior();
        behavior.Tick(0.1);
        // Without the pause this ends the running b, which logs "b ends", and the next start
        // begins with a again.
        behavior.DisableBehavior();
        Assert.Equal(BehaviorStatus.Success, behavior.ExecutionStatus);
        behavior.EnableBehavior();
        behavior.Tick(0.1);
        Assert.Equal(["a", "b", "b ends", "a"], _log);
    }

    [Fact]
    public void ATaskThatThrowsHasFailedAndRepeatersRestBetweenTheirRuns()
    {
        var step = new Step(_log, "a", Yes);
        var broken = new Selector { Children = { new Broken(), step } };
        // The repeater does one run a tick, so it is still running after the first of its two. In
        // both runs the selector passes the broken task and reaches the step, yet the error is
        // logged just once.
        var behavior = Start(new Repeater { Count = { Value = 2 }, Children = { broken } });
        behavior.Tick(0.1);
        Assert.Equal((BehaviorStatus.Running, 1, 1), (behavior.ExecutionStatus, _log.Count, _errors.Count));
        behavior.Tick(0.1);
        Assert.Equal((BehaviorStatus.Success, 2, 1), (behavior.ExecutionStatus, _log.Count, _errors.Count));
    }

    [Fact]
    public void VariablesTruncateNumbersAndCopyOtherVariables()
    {
        var (whole, real, flag) = (new SharedInt(), new SharedFloat(), new SharedBool { Value = true });
        // Truncation goes towards zero: -2.9 becomes -2, where rounding down would give -3.
        whole.SetValue(new SharedDouble { Value = -2.9 });
        real.SetValue(new SharedInt { Value = 7 });
        flag.SetValue(new SharedInt());
        Assert.Equal((-2, 7f, false), (whole.Value, real.Value, flag.Value));

        var behavior = Start(new Sequence());
        // No variable of this name exists yet, so it is created. It takes the value and not the
        // variable: whole becomes 3 afterwards and the copy stays at -2.
        behavior.SetVariableValue("new", whole);
        whole.SetValue(3.99f);
        Assert.Equal((-2, 3), (behavior.GetVariable("new")!.GetValue(), whole.Value));
    }

    [Fact]
    public void OneTreeServesSeveralObjectsOneAfterAnother()
    {
        var source = new BehaviorSource(static tree =>
        {
            // The task and the tree's variable list share this one object, so what the event adds
            // is what GetVariable reads.
            var heard = new SharedInt { Name = "heard", IsShared = true };
            tree.Variables.Add(heard);
            tree.RootTask = new Listener { Heard = heard };
        });
        var tree = new ExternalBehaviorTree(source);
        for (var round = 0; round < 2; round++)
        {
            var behavior = new SceneObject(_stage, "owner").Add<Behavior>();
            behavior.PatchReusableExternalTree(tree);
            behavior.SetVariableValue("heard", 2.0);
            behavior.EnableBehavior();
            // No tick has run, so the handler must be registered by the time EnableBehavior
            // returns. 2 from the variable and 3 from the event make the 5 below.
            Assert.True(behavior.SendEvent("use", 3));
            // The handler takes an int, so an event without a value finds nobody.
            Assert.False(behavior.SendEvent("use"));
            Assert.Equal(5, behavior.GetVariable("heard")!.GetValue());
            behavior.ClearRefExternalBehavior();
            Assert.False(behavior.SendEvent("use", 3));
            Assert.Null(behavior.GetVariable("heard"));
        }
        Assert.Empty(_errors);
    }

    [Fact]
    public void TheFieldsOfATaskEndWhereTheGamesBasesBegin()
    {
        // A type's own fields come before those of its base, private ones included. This has to be
        // checked before StopAt, which changes the static TaskFields for later calls.
        Assert.Equal(["Speed", "_steps", "Context"], TaskFields.Of(typeof(Walk)).Select(static field => field.Name));
        TaskFields.StopAt(typeof(GameTask));
        Assert.Equal(["Speed", "_steps"], TaskFields.Of(typeof(Walk)).Select(static field => field.Name));
    }

    private abstract class GameTask : ActionTask
    {
        public string Context = "";
    }

    private sealed class Walk : GameTask
    {
        public SharedFloat Speed = new();
        private readonly int _steps = 1;

        public override BehaviorStatus OnUpdate() => _steps > 0 ? Yes : No;
    }

    private Behavior Start(BehaviorTask root)
    {
        var behavior = new SceneObject(_stage, "owner").Add<Behavior>();
        behavior.PatchReusableExternalTree(new ExternalBehaviorTree(new BehaviorSource { RootTask = root }));
        behavior.EnableBehavior();
        return behavior;
    }

    private sealed class Step(List<string> log, string name, BehaviorStatus result) : ActionTask
    {
        public float Priority { get; init; }

        public float Utility { get; init; }

        public override BehaviorStatus OnUpdate()
        {
            log.Add(name);
            return result;
        }

        /// <summary>
        /// A step with the result Running never finishes by itself, so its end in the log means
        /// that it was broken off or stopped. Ends of other steps are left out.
        /// </summary>
        public override void OnEnd()
        {
            if (result == BehaviorStatus.Running)
                log.Add($"{name} ends");
        }

        public override float GetPriority() => Priority;

        public override float GetUtility() => Utility;
    }

    private sealed class Question : ConditionalTask
    {
        public bool Holds { get; set; }

        public override BehaviorStatus OnUpdate() => Holds ? Yes : No;
    }

    private sealed class Broken : ActionTask
    {
        public override BehaviorStatus OnUpdate() => throw new InvalidOperationException("broken");
    }

    private sealed class Listener : ActionTask
    {
        public SharedInt Heard = new();

        /// <summary>
        /// Reads Heard when the event comes and not at registration.
        /// </summary>
        public override void OnAwake() => Owner!.RegisterEvent<int>("use", number => Heard.Value += number);

        public override BehaviorStatus OnUpdate() => BehaviorStatus.Running;
    }
}
