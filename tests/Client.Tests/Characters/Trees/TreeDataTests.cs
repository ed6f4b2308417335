/*
 * These tests check how behaviour trees get from text to running objects. Compiler tests send XML
 * through TestTrees.Compile and look at the reported problem, or tick the finished tree and read a
 * variable. Loader tests send JSON through Load, which hands the parsed data and a small table of
 * type names to ReferencesDeserialization, and then examine the tasks and variables in the
 * BehaviorSource. No state is shared between tests, apart from the game log that one of them
 * listens to while it runs.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Behaviors.Values;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Shared.Checks;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Characters;

public sealed class TreeDataTests
{
    [Theory]
    [InlineData("<ChaseActoin/>", "(2,2): error: no task 'ChaseActoin'; did you mean 'ChaseAction'?")]
    [InlineData("<ChaseAction ownr='$me'/>", "(2,14): error: 'ChaseAction' has no field 'ownr'; did you mean 'owner'?")]
    [InlineData("<ChaseAction owner='$mee'/>", "no variable 'mee'; did you mean 'me'?")]
    [InlineData("<ChaseAction owner='me'/>", "a variable is needed here, like '$me'")]
    [InlineData("<ChaseAction radius='$me'/>", "the variable 'me' is a Character, but a Float is needed")]
    [InlineData("<ChaseAction indent='$me'/>", "a constant is needed here")]
    [InlineData("<ChaseAction indent='far'/>", "'far' is no Single")]
    [InlineData("<SetVector3 vector3Value='1 2'/>", "'1 2' is no Vector3")]
    [InlineData("<IsCharacterRelationAttitude attitude='Neutral, Rude'/>", "'Rude' is none of Aggressive, Neutral, Friendly")]
    [InlineData("<Inverter><Idle/><Idle/></Inverter>", "'Inverter' takes exactly one task")]
    [InlineData("<RunBehaviorTree><variables name='foe' value='$me'/></RunBehaviorTree>", "all input variables need to be starts with \"in_\"")]
    [InlineData("<Idle><Idle/></Idle>", "'Idle' takes no tasks inside")]
    [InlineData("<Use tree='test'/>", "'test' uses itself")]
    [InlineData("<Use tree='_twice' stpe='2'><Idle/></Use>", "test.xml(2,20): error: '_twice' has no parameter 'stpe'")]
    [InlineData("<Use tree='_twice'><Idel/></Use>", "test.xml(2,21): error: no task 'Idel'")]
    [InlineData("<Use tree='_twice'/>", "<Inside> needs a <Use> with tasks inside")]
    [InlineData("<Sequence>", "test.xml(2,")]
    public void AMistakeIsToldWithItsPlace(string task, string message)
    {
        var problems = new ProblemList();
        TestTrees.Compile($"<Tree><Variables><Character name='me'/></Variables>\n{task}</Tree>", problems);
        // Assert.Single makes a second problem a failure too, so one mistake must not bring others
        // after it. The message is searched for as a part, which lets a row leave out the file or
        // the place.
        Assert.Contains(message, Assert.Single(problems.All).ToString());
    }

    [Fact]
    public void APartTakesParametersAndTasksAlsoWithinItself()
    {
        // The tree declares no variables itself: "sum" comes from the part, and the task written
        // inside can still name it.
        var tree = new SceneObject(new Stage(), "owner").Run(
            "", "<Use tree='_twice' step='10'><Use tree='_twice'><IntOperator operation='Multiply' integer1='$sum' integer2='2' storeResult='$sum'/></Use></Use>");

        Assert.Equal(BehaviorStatus.Success, tree.Step());
        // Sum starts at 0. The outer use adds 10, the inner one adds its default 1 to make 11, the
        // task inside doubles that to 22, and on the way out 1 and 10 are added: 33. A parameter
        // that leaked between the two uses would change the result.
        Assert.Equal((10 + 1) * 2 + 1 + 10, tree.ValueOf("sum"));
    }

    [Fact]
    public void TheLoaderTakesTypesByNameOrNumberAndSurvivesWhatItDoesNotKnow()
    {
        // A type given as a number is an index into the table that Load passes: 0 is SharedDouble
        // and 1 is SetDouble, while 99 lies beyond its end.
        var source = Load("""
            {
              "Variables": [{ "Type": "BehVar.SharedDouble", "Name": "out", "IsShared": true }, { "Type": "BehVar.Lost" }],
              "RootTask": { "Type": "Future.Task", "Children": [
                { "Type": 1, "doubleValue": { "Type": 0, "mValue": 2.5 }, "storeResult": { "Type": 0, "Name": "out", "IsShared": true } },
                { "Type": 99 },
                { "Type": "BehTask.Basic.Math.DoubleOperator", "operation": "Nonsense" },
                { "Type": "BehTask.Basic.Math.SetVector3", "vector3Value": { "Type": "BehVar.SharedVector3", "mValue": "(1.5, -2, 0)" } },
                { "Type": "BehBrk.BrkIsCharacterContainsItem", "source": "Nonsense" }
              ] }
            }
            """);

        // The unknown root still holds its children. The entry with type 99 leaves no gap, so
        // DoubleOperator is at index 1 and not 2.
        var children = Assert.IsType<UnknownParentTask>(source.RootTask).Children;
        var set = Assert.IsType<SetDouble>(children[0]);
        // It must be the same object, not an equal one, or what the task stores would not reach
        // the tree's variable. Single also shows that the variable of unknown type was dropped.
        Assert.Same(Assert.Single(source.Variables), set.storeResult);
        Assert.Equal(2.5, set.doubleValue.Value);
        // An operation that cannot be read leaves the field at Add, and the task itself is kept.
        // The source of the last child likewise ends up as Equip.
        Assert.Equal(NumberOperation.Add, Assert.IsType<DoubleOperator>(children[1]).operation);
        Assert.Equal(new Vector3(1.5f, -2, 0), Assert.IsType<SetVector3>(children[2]).vector3Value.Value);
        Assert.Equal(ItemCondition.Source.Equip, Assert.IsType<BrkIsCharacterContainsItem>(children[3]).source);
    }

    [Fact]
    public void ATreeWithBadDataIsLoggedAndNeverRuns()
    {
        var logged = "";
        using var listening = GameLog.Listen((_, text, _) => logged += text);
        // Parent and child share the id 3, and that costs the whole tree: no root is left to run.
        Assert.Null(Load("""{ "RootTask": { "Type": "BehTask.Sequence", "ID": 3, "Children": [{ "Type": 1, "ID": 3 }] } }""").RootTask);
        Assert.Contains("two tasks have the id 3", logged);
    }

    [Fact]
    public void EveryTaskCanBeWrittenAndLoaded()
    {
        // IsType wants the exact type, so a task that loaded as UnknownTask or as a base class
        // would fail here. UnknownTask itself is left out of the round.
        foreach (var type in TreeTypes.All.Where(type => TreeTypes.IsTask(type) && type != typeof(UnknownTask)))
            Assert.IsType(type, Load($$"""{ "RootTask": { "Type": "{{TreeTypes.NameOf(type)}}" } }""").RootTask);
    }

    private static BehaviorSource Load(string json)
    {
        var source = new BehaviorSource();
        // The order of this table is what the numbers in the JSON refer to, so a new name belongs
        // at the end.
        ReferencesDeserialization.Load(JSONUtil.ReadJsonUnwrap(json), ["BehVar.SharedDouble", "BehTask.Basic.Math.SetDouble"], source);
        return source;
    }
}
