using Murvel.Client.Characters;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Objects;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Characters;

/// <summary>Trees that tests write for themselves.</summary>
internal static class TestTrees
{
    public static RawNode Compile(string variables, string task)
    {
        var problems = new ProblemList();
        var tree = Compile($"<Tree><Variables>{variables}</Variables>{task}</Tree>", problems);
        Assert.Empty(problems.All);
        return tree;
    }

    /// <summary>It may use "_twice", which adds its parameter "step" to the variable "sum" before and after what is inside.</summary>
    public static RawNode Compile(string xml, ProblemList problems)
    {
        const string add = "<IntOperator integer1='$sum' integer2='{step}' storeResult='$sum'/>";
        var file = new TreeFile("test.xml", xml);
        var part = new TreeFile("_twice.xml", $"<Tree step='1'><Variables><Int name='sum'/></Variables><Sequence>{add}<Inside/>{add}</Sequence></Tree>");
        return TreeCompiler.Compile(file, new Dictionary<string, TreeFile> { ["test"] = file, ["_twice"] = part }, problems);
    }

    /// <summary>Puts a tree on an object. The test ticks it.</summary>
    public static BehaviorTree Run(this SceneObject owner, string variables, string task, string id = "test")
    {
        var source = new BehaviorSource { ReferenceId = id };
        ReferencesDeserialization.Load(Compile(variables, task), null, source);
        var tree = owner.Add<BehaviorTree>();
        tree.PatchReusableExternalTree(new ExternalBehaviorTree(source));
        tree.EnableBehavior();
        return tree;
    }

    public static BehaviorStatus Step(this BehaviorTree tree, double seconds = 0.2)
    {
        tree.Tick(seconds);
        return tree.ExecutionStatus;
    }

    public static object? ValueOf(this Behavior tree, string name) => tree.GetVariable(name)!.GetValue();
}
