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

    /// <summary>Puts a part of the game's own trees on a character, which the part knows as "me". The test ticks it.</summary>
    public static BehaviorTree RunPart(this SceneObject owner, string part)
    {
        var file = new TreeFile("test.xml", $"<Tree><Variables><Character name='me'/></Variables><Sequence><GetSelfCharacter storeResult='$me'/><Use tree='{part}'/></Sequence></Tree>");
        var text = File.ReadAllText(Path.Combine(TestContent.Folder, "design", "characters", "trees", part + ".xml"));
        var problems = new ProblemList();
        var tree = TreeCompiler.Compile(file, new Dictionary<string, TreeFile> { ["test"] = file, [part] = new TreeFile(part + ".xml", text) }, problems);
        Assert.Empty(problems.All);
        return owner.Run(tree, "test");
    }

    /// <summary>Puts a tree on an object. The test ticks it.</summary>
    public static BehaviorTree Run(this SceneObject owner, string variables, string task, string id = "test") => owner.Run(Compile(variables, task), id);

    private static BehaviorTree Run(this SceneObject owner, RawNode compiled, string id)
    {
        var source = new BehaviorSource { ReferenceId = id };
        ReferencesDeserialization.Load(compiled, null, source);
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
