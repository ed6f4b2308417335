/*
 * These tests drive BehaviorDesignerLibrary, which lends behaviour trees to users and keeps some
 * for reuse. The constructor fills one library with three equal trees, and Borrow makes a user
 * that asks for some of them. A request is only served by a later UpdateLoading, so the tests call
 * that before they look at a tree with TreeOf. RemoveIntegration gives the trees back, after which
 * the tests check what was reset, kept or dropped.
 */
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Tests.Characters;

public sealed class TreeLibraryTests
{
    private readonly Stage _stage = new();
    private readonly BehaviorDesignerLibrary _library = new();

    public TreeLibraryTests()
    {
        // The trees repeat forever, so one that has started stays Running. A round adds 1 to
        // "ticks" and copies "foe", which leaves traces that a reused tree must have lost.
        var trees = new Descriptions<BehaviorDesignerTreeDescription>();
        foreach (var id in (string[])["a", "b", "c"])
        {
            trees[id] = new(id, TestTrees.Compile(
                "<Int name='ticks' value='1'/><Character name='foe'/>",
                "<Repeater forever='true'><Sequence><IntOperator integer1='$ticks' integer2='1' storeResult='$ticks'/>" +
                "<SetCharacter source='$foe'/></Sequence></Repeater>"));
        }

        _library.Init(new BehaviorDesignerLibraryDescription([], trees, TestContent.References));
    }

    [Fact]
    public void APooledTreeRemembersNobody()
    {
        // One "a" is asked for in the pool, so what the first user gives back has a place to stay
        // for the second.
        _library.SetPoolParameters(new() { ["a"] = 1 }, [], 0);
        var first = Borrow("a");
        _library.UpdateLoading();
        var (tree, source) = (TreeOf(first), TreeOf(first).Source);
        tree.SetVariableValue("foe", new TestWorld().Character);
        // The description knows no such variable, so it has to be gone when the tree is lent
        // again.
        tree.SetVariableValue("added", new SharedInt());
        first.ForceTick(0.2);
        // The path goes from the Repeater to its Sequence and on to the second task. Its
        // storeResult is not tied to a named variable, so resetting the tree's variables alone
        // would not clear it.
        var copy = (BrkSetCharacter)((ParentTask)((ParentTask)source.RootTask!).Children[0]).Children[1];
        // Without this, the null expected after the return would prove nothing.
        Assert.NotNull(copy.storeResult.Unwrap);
        first.RemoveIntegration();
        // The component on the user is destroyed, but the source behind it lives on and is handed
        // to the next user.
        Assert.True(tree.IsDestroyed);
        Assert.Null(copy.Owner);

        var second = Borrow("a");
        _library.UpdateLoading();
        Assert.Same(source, TreeOf(second).Source);
        Assert.Equal(["ticks", "foe"], source.Variables.Select(variable => variable.Name));
        // The tick raised it to at least 2. The reused tree starts from the authored 1 again.
        Assert.Equal(1, TreeOf(second).ValueOf("ticks"));
        Assert.Null(((SharedBrkCharacterModelVariable)source.Variables[1]).Unwrap);
        Assert.Null(copy.storeResult.Unwrap);
    }

    [Fact]
    public void InPlayOnlyThoseWhoWaitAreServedAndTheFirstTreeRunsOnceAllAreThere()
    {
        var metronome = new CyclesMetronome(5);
        _library.SetRuntimeMode(true);
        // Nobody borrows "c". Its four wanted copies are there to show that preloading stands
        // still during play.
        _library.SetPoolParameters(new() { ["c"] = 4 }, [], 0);
        var user = Borrow("a", "b");
        user.SetMetronome(metronome);
        _library.UpdateLoading();
        // One update brings only the first of the two trees, and it may not start while the other
        // is missing.
        Assert.Equal((0, BehaviorStatus.Inactive), (metronome.Count, TreeOf(user).ExecutionStatus));

        // One more update would do for "b". The rest would give "c" its chance to load, if it were
        // allowed one.
        for (var frame = 0; frame < 5; frame++)
            _library.UpdateLoading();
        Assert.Equal(
            [BehaviorStatus.Running, BehaviorStatus.Inactive], user.TreeObjects.Select(tree => tree.InternalBehaviorTree!.ExecutionStatus));
        // The total of 2 is "a" and "b" alone.
        Assert.Equal((2, 2), (metronome.Count, _library.CollectStats().TotalLoaded));

        // Neither "a" nor "b" has a place in the pool, so both are unloaded on return.
        user.RemoveIntegration();
        Assert.Equal((0, 0), (metronome.Count, _library.CollectStats().TotalLoaded));
    }

    [Fact]
    public void PreloadingTakesTurnsInChunksOfFive()
    {
        _library.SetRuntimeMode(true);
        // With runtime mode alone nothing is preloaded, as the test above shows. Being unfocused
        // as well lets it go on.
        _library.SetRuntimeUnfocusedMode(true);
        _library.SetPoolParameters(new() { ["a"] = 12, ["b"] = 3 }, [], 0);
        var order = "";
        while (_library.HasLoadingTasks)
        {
            var before = _library.GetOrCreateProgram("a").LoadedInstanceCount;
            _library.UpdateLoading();
            // An update that does not add an "a" is written down as "b", so one that loaded
            // nothing would show up as a letter too many.
            order += _library.GetOrCreateProgram("a").LoadedInstanceCount > before ? "a" : "b";
        }

        // Five of "a" come first, then the three that "b" wants, which is less than a full chunk,
        // then the seven still missing from "a", as nobody else is waiting.
        Assert.Equal("aaaaabbbaaaaaaa", order);
    }

    [Fact]
    public void TheHotCacheLetsGoOfWhatWasUsedLongestAgo()
    {
        // Either tree may keep 2, but only 2 may stay in all, so one kind has to make room for the
        // other.
        _library.SetPoolParameters([], new() { ["a"] = 2, ["b"] = 2 }, 2);
        foreach (var id in (string[])["b", "a"])
        {
            // Both are borrowed before either is given back, otherwise the second user could get
            // the first one's tree and only one would be loaded. "b" goes first and is therefore
            // the older.
            var users = new[] { Borrow(id), Borrow(id) };
            _library.UpdateLoading();
            Array.ForEach(users, user => user.RemoveIntegration());
        }

        // The cache is trimmed by the update that follows this call.
        _library.SetHotCacheDirty();
        _library.UpdateLoading();
        Assert.Equal(new Dictionary<string, int> { ["a"] = 2, ["b"] = 0 }, _library.CollectStats().LoadedReusableTrees);
    }

    [Fact]
    public void ATreeThatWasNotGivenBackIsReportedAndTaken()
    {
        var logged = "";
        using var listening = GameLog.Listen((_, text, _) => logged += text);
        var user = Borrow("a");
        _library.UpdateLoading();
        _library.ValidateAfterDispose();
        Assert.Null(user.TreeObjects[0].InternalBehaviorTree);
        Assert.Contains("not all tree objects are returned", logged);
    }

    /// <summary>
    /// Only valid after UpdateLoading has served the user. Before that there is no tree here.
    /// </summary>
    private static BehaviorTree TreeOf(BehaviorDesignerIntegrationObject user) => user.TreeObjects[0].InternalBehaviorTree!;

    private BehaviorDesignerIntegrationObject Borrow(params string[] trees)
    {
        // The user is configured and enabled but has no tree yet when it is returned.
        var user = _library.CreateBehaviorDesignerIntegrationObject(new SceneObject(_stage, "user"));
        user.Configure("test", trees);
        user.SetBehaviourEnabled(true);
        return user;
    }
}
