/*
 * Loads assets through addresses such as "test/box(2, seed=5)" and checks how arguments bind, what
 * a wrong address reports, how long assets live and when asynchronous loads complete. The stage
 * has no content folder and gets this test assembly instead, so the recipes at the end of the
 * class are found by their attributes. Most of them return a Made, whose text shows the arguments
 * that arrived. What the stage logs is gathered in `_log`.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Murvel.Platform.Assets;
using Murvel.Platform.Meshes;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Tests.Assets;

public sealed class RecipeTests
{
    private readonly Stage _stage = new(new Content(null, typeof(RecipeTests).Assembly));
    private readonly List<string> _log = [];

    public RecipeTests() => _stage.Log.Written += (_, text, _) => _log.Add(text);

    /// <summary>
    /// Arguments go by place until they are named. A single number fills all three parts of a
    /// vector, enum names ignore case, and an argument may itself be an address; items of a list
    /// are parted by spaces. The recipe with "*" gets the whole address, brackets included.
    /// </summary>
    [Theory]
    [InlineData("test/box", "<1, 1, 1> Red 0")]
    [InlineData("test/box(size=1 2 3, look=green)", "<1, 2, 3> Green 0")]
    [InlineData("test/box(2, seed=5)", "<2, 2, 2> Red 5")]
    [InlineData("test/pair(test/box(2, seed=5), right=test/box)", "<2, 2, 2> Red 5 + <1, 1, 1> Red 0")]
    [InlineData("test/all(test/box test/box(2, seed=5))", "<1, 1, 1> Red 0 + <2, 2, 2> Red 5")]
    [InlineData("bag/old_axe(1)", "any bag/old_axe(1)")]
    public void ArgumentsBindByNameAndPlace(string address, string expected) =>
        Assert.Equal(expected, _stage.Assets.Load<Made>(address)?.Text);

    [Theory]
    [InlineData("test/box(sise=2)", "'test/box' has no parameter 'sise'; did you mean 'size'?")]
    [InlineData("test/box(seed=x)", "'test/box', seed: 'x' is not a number")]
    [InlineData("test/box(look=gren)", "'test/box', look: no Look is called 'gren'; did you mean 'Green'?")]
    [InlineData("test/pair(test/box)", "'test/pair' needs 'right'")]
    [InlineData("test/bax", "no Made at 'test/bax'; did you mean 'test/box'?")]
    [InlineData("test/box(1", "unbalanced brackets in 'test/box(1'")]
    [InlineData("test/broken", "'test/broken' can't be loaded: out of clay")]
    public void AWrongAddressGivesNothingAndOneLine(string address, string expected)
    {
        Assert.Null(_stage.Assets.Load<Made>(address));
        // The second load must fail as quietly as the first was loud: the log still holds one
        // line.
        Assert.Null(_stage.Assets.Load<Made>(address));
        Assert.Equal([expected], _log);
    }

    [Fact]
    public void AllUsersOfAnAddressShareOneAsset() =>
        Assert.Same(_stage.Assets.Load<Made>("test/box(seed=3)"), _stage.Assets.Load<Made>("test/box(seed=3)"));

    [Fact]
    public void AShapeThatNobodyUsesGoesAfterAWhile()
    {
        var used = _stage.Assets.Load<Mesh>("mesh/tree(seed=1)");
        var unused = LoadAndForget();
        // Two rounds of Tidy leave the unused mesh alive and four let it go. `used` survives them
        // because the local variable is still read further down.
        for (var journey = 0; journey < 2; journey++)
            _stage.Assets.Tidy(GC.Collect);
        Assert.True(unused.IsAlive);
        for (var journey = 0; journey < 2; journey++)
            _stage.Assets.Tidy(GC.Collect);

        Assert.False(unused.IsAlive);
        Assert.Same(used, _stage.Assets.Load<Mesh>("mesh/tree(seed=1)"));
        // An address whose asset has gone is not lost; loading it makes the mesh again.
        Assert.NotNull(_stage.Assets.Load<Mesh>("mesh/tree(seed=2)"));

        // Not inlined, so that no reference to the mesh lingers in the test method's own frame and
        // keeps it alive through the collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference LoadAndForget() => new(_stage.Assets.Load<Mesh>("mesh/tree(seed=2)"));
    }

    [Fact]
    public void AShapeThatIsPackedLetsGoOfItsArraysAndGivesThemBack()
    {
        var mesh = _stage.Assets.Load<Mesh>("mesh/tree(seed=1)")!;
        // These are copies. Holding the mesh's own arrays here would keep them from being
        // collected, and the check on `kept` would fail.
        Vertex[] vertices = [.. mesh.Vertices];
        int[] indices = [.. mesh.Indices];
        var kept = Keep();
        _stage.Assets.Pack();
        GC.Collect();

        Assert.False(kept.IsAlive);
        // The counts are read before the arrays, since reading Vertices or Indices is what brings
        // the packed data back.
        Assert.Equal((vertices.Length, indices.Length), (mesh.VertexCount, mesh.IndexCount));
        Assert.Equal(vertices, mesh.Vertices);
        Assert.Equal(indices, mesh.Indices);

        mesh.Vertices[0].Color = 7;
        // Tells the mesh that its arrays were written to. The next packing must then keep the new
        // colour 7 and not fall back on what was packed before.
        mesh.Changed();
        _stage.Assets.Pack();
        Assert.Equal(7u, mesh.Vertices[0].Color);

        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference Keep() => new(mesh.Vertices);
    }

    [Fact]
    public void APictureGoesLikeAShapeUnlessItSharesATexture()
    {
        // Both are loaded and dropped in the same way, so after four rounds the one difference
        // left is that the icon shares its texture, which keeps it.
        var (picture, icon) = (LoadAndForget("picture(mesh/tree(seed=1))"), LoadAndForget("icon/axe"));
        for (var journey = 0; journey < 4; journey++)
            _stage.Assets.Tidy(GC.Collect);

        Assert.False(picture.IsAlive);
        Assert.True(icon.IsAlive);

        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference LoadAndForget(string address) => new(_stage.Assets.Load<Sprite>(address));
    }

    [Fact]
    public void CompletionComesInTheAssetStepNeverWhileSubscribing()
    {
        var told = new List<string?>();
        var handle = _stage.Assets.LoadAsync<Made>("test/box");
        handle.Completed += h => told.Add(h.Result?.Text);
        var failed = _stage.Assets.LoadAsync<Made>("nothing/here");
        failed.Completed += h => told.Add(h.Status.ToString());
        var released = _stage.Assets.LoadAsync<Made>("test/box");
        released.Completed += _ => told.Add("released");
        // Released before the frame in which loads complete, so its callback must never run,
        // although the address is a good one.
        released.Release();
        Assert.Empty(told);

        _stage.Frame(1);
        Assert.Equal(["<1, 1, 1> Red 0", "Failed"], told);

        // The load is long complete, but a late subscriber still waits for the next frame and
        // isn't called from within the subscription.
        handle.Completed += _ => told.Add("late");
        Assert.Equal(2, told.Count);
        _stage.Frame(1);
        Assert.Equal("late", told[^1]);
    }

    private enum Look
    {
        Red,
        Green,
    }

    private static class Recipes
    {
        /// <summary>
        /// `size` is nullable because a default value has to be a constant, which Vector3.One is
        /// not; null therefore stands for it.
        /// </summary>
        [Recipe("test/box")]
        public static Made Box(Vector3? size = null, Look look = Look.Red, int seed = 0) => new($"{size ?? Vector3.One} {look} {seed}");

        [Recipe("test/pair")]
        public static Made Pair(Made left, Made right) => new($"{left.Text} + {right.Text}");

        [Recipe("test/all")]
        public static Made All(List<Made> parts) => new(string.Join(" + ", parts.Select(part => part.Text)));

        /// <summary>
        /// Throws so that the loader has to turn an exception into one logged line with its message
        /// and a null result.
        /// </summary>
        [Recipe("test/broken")]
        public static Made Broken() => throw new InvalidOperationException("out of clay");

        [Recipe("bag/*")]
        public static Made Any(string address) => new($"any {address}");
    }

    private sealed record Made(string Text);
}
