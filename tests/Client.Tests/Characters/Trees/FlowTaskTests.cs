/*
 * Runs small behaviour trees, written as XML text, on a bare scene object in an otherwise empty
 * stage, so no play session has to be started. `Run` takes the variables and the tasks, the test
 * steps the tree by hand, and then compares the status, the variables and the log. xUnit makes a
 * new instance for each case, so the owner and the list of log lines are never shared between
 * cases.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Shared.Data;
using static Murvel.Platform.Behaviors.BehaviorStatus;

namespace Murvel.Client.Tests.Characters;

/// <summary>The tasks that need no game.</summary>
public sealed class FlowTaskTests
{
    private readonly SceneObject _owner = new(new Stage(), "owner");
    private readonly List<string> _log = [];

    public FlowTaskTests() => _owner.Stage.Log.Written += (_, text, _) => _log.Add(text);

    /// <summary>
    /// Here x starts at 5. The remainder keeps the sign of the dividend, so -7 by 2 leaves -1, and
    /// an absent divisor counts as zero, which gives infinity. With its bounds crossed the clamp
    /// ends at the maximum, 2. Three list entries count up to 8, while the inverted child fails on
    /// the first entry and stops at 6.
    /// </summary>
    [Theory]
    [InlineData("<DoubleOperator operation='Modulo' double1='-7' double2='2' storeResult='$x'/>", Success, -1)]
    [InlineData("<DoubleOperator operation='Divide' double1='1' storeResult='$x'/>", Success, double.PositiveInfinity)]
    [InlineData("<DoubleClamp doubleVariable='$x' minValue='9' maxValue='2'/>", Success, 2)]
    [InlineData("<DoubleComparison operation='EqualTo' double1='5.0000000001' double2='$x'/>", Success, 5)]
    [InlineData(
        "<UpdateHalfLifeValues><values variable='$x' accumulatedDiff='3' halfLifePeriod='0.1'/></UpdateHalfLifeValues>", Success, 2)]
    [InlineData("<EnumerateIntList><Idle/></EnumerateIntList>", Success, 5)]
    [InlineData("<EnumerateIntList intList='1, 2, 3'>" + Count + "</EnumerateIntList>", Success, 8)]
    [InlineData("<EnumerateIntList intList='1, 2' endOnFailure='true'><Inverter>" + Count + "</Inverter></EnumerateIntList>", Failure, 6)]
    [InlineData("<Sequence><RaiseEvent eventName='go'/><HasReceivedEvent eventName='go'/>" + Count + "</Sequence>", Success, 6)]
    public void OneTickGives(string task, BehaviorStatus status, double value)
    {
        var tree = _owner.Run("<Double name='x' value='5'/>", task);
        Assert.Equal((status, value), (tree.Step(), (double)tree.ValueOf("x")!));
        Assert.Empty(_log);
    }

    [Fact]
    public void ACooldownLetsItsChildRunOnlySoOften()
    {
        // Steps of 1 against a cooldown of 2 let the counter run in the first, third and fifth
        // step, hence 3.
        var tree = _owner.Run("<Double name='x'/>", $"<Repeater forever='true'><Cooldown seconds='2'>{Count}</Cooldown></Repeater>");
        for (var tick = 0; tick < 5; tick++)
            tree.Step(1);
        Assert.Equal(3.0, tree.ValueOf("x"));
    }

    [Fact]
    public void ATreeHasAnotherExecuteOneBranchAndReadsTheResult()
    {
        var sub = _owner.Run(
            "<Bool name='skip'/><Bool name='add'/><Double name='in_x'/><Double name='x'/>",
            """
            <Repeater forever='true'><Sequence>
              <BranchSelector>
                <Branch execution='$skip'><Idle/></Branch>
                <Branch execution='$add'><DoubleOperator double1='$in_x' double2='0.9' storeResult='$x'/></Branch>
              </BranchSelector>
              <PauseBehaviorTree/>
            </Sequence></Repeater>
            """,
            "sub");
        // The sub-tree waits until main's first step starts it with `add` set. It then stores 2 +
        // 0.9 and pauses itself, and main's second step collects the outcome. The Int output cuts
        // 2.9 down to 2, and `add` is false again afterwards.
        sub.DisableBehavior(pause: true);
        var main = _owner.Run(
            "<Int name='result'/>",
            "<ExecuteBehaviorTree subTreeName='sub' subTreeStatusName='add'>" +
            "<variablesOnStart name='in_x' value='2'/><outputs name='x' value='$result'/></ExecuteBehaviorTree>");

        Assert.Equal([Running, Inactive, Success], [main.Step(), sub.Step(), main.Step()]);
        Assert.Equal((2, false), (main.ValueOf("result"), sub.ValueOf("add")));
        Assert.Empty(_log);
    }

    [Fact]
    public void AUseBetweenTwoTicksIsNotLost()
    {
        var tree =
            _owner.Run("<Double name='x'/>", $"<Repeater forever='true'><Sequence><HasReceivedUseAction/>{Count}</Sequence></Repeater>");
        // The first step finds no use. The one sent after it is counted by the second step and is
        // spent by the third, so x stays at 1.
        tree.Step();
        Assert.True(tree.SendEvent<object?>("use", null));
        tree.Step();
        tree.Step();
        Assert.Equal(1.0, tree.ValueOf("x"));
    }

    [Fact]
    public void StatesKeepVariablesUnlessTheyAreReadOnly()
    {
        // The operators start from the state's own n, which is missing and counts as 0, not from
        // the tree's 9: 0 - 7 = -7, and halved towards zero that is -3. A missing text loads as
        // empty. With a read-only state the first operator fails, so the sequence stops and
        // nothing changes.
        const string task = "<Sequence><IntVariableOperator source='$state' variable='$n' integer2='-7'/>" +
            "<IntVariableOperator source='$state' variable='$n' operation='Divide' integer2='2'/>" +
            "<LoadStringVariable source='$state' variable='$text'/></Sequence>";
        foreach (var isReadonly in (bool[])[false, true])
        {
            var state = new SessionState("state", new SessionStateData(), isReadonly);
            var tree = _owner.Run("<SessionState name='state'/><Int name='n' value='9'/><String name='text' value='old'/>", task);
            tree.SetVariableValue("state", state);
            Assert.Equal(
                isReadonly ? (Failure, 9, 0, "old") : (Success, -3, -3, ""),
                (tree.Step(), (int)tree.ValueOf("n")!, state.Int.GetValueOrDefault("n"), (string)tree.ValueOf("text")!));
        }
    }

    [Fact]
    public void ATaskThatThrowsIsLoggedOnceWithItsTreeAndPlaceAndFails()
    {
        var tree =
            _owner.Run("<Double name='x'/>", $"<Repeater forever='true'><Selector>\n<GetPlayerCharacter/>{Count}</Selector></Repeater>");
        tree.Step();
        tree.Step();
        Assert.Equal(2.0, tree.ValueOf("x"));
        Assert.StartsWith("owner: tree 'test', BrkGetPlayerCharacter at test.xml(2): ", Assert.Single(_log));
    }

    [Fact]
    public void ATreeWithARetiredTaskDoesNotRun()
    {
        Assert.Equal(Failure, _owner.Run("", "<Sequence><Idle/><DefenceChallengeGetState/></Sequence>").Step());
        Assert.Contains("Feature deprecated", Assert.Single(_log));
    }

    /// <summary>
    /// Adds one to x, so a tree that uses it must declare a Double of that name.
    /// </summary>
    private const string Count = "<DoubleOperator double1='$x' double2='1' storeResult='$x'/>";
}
