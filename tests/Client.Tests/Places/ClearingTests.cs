/*
 * Runs the clearing scene frame by frame and checks the tour that plays by itself, and what
 * happens when a player takes over. Run has a stage of its own with a copy of the scene in it, and
 * Play advances that stage in fixed steps. State writes down where things ended up, so that two
 * runs can be compared.
 */
using System.Numerics;
using Murvel.Fixtures.Clearing;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Tests.Places;

/// <summary>The whole scene, played without a window.</summary>
public class ClearingTests
{
    [Fact]
    public void TheTourOpensTheChestKnocksTheDeerOverRestsByTheFireAndEndsTheSameWayEveryTime()
    {
        var first = new Run();
        // Play goes on from where the last call stopped, so the checks fall at 11.5, 14.5, 16 and
        // 26 seconds of the tour.
        first.Play(11.5f);
        Assert.True(first.Chest.IsOpen);
        Assert.False(first.Deer.IsDown);
        first.Play(3);
        Assert.True(first.Deer.IsDown);
        first.Play(1.5f);
        Assert.True(first.Deer.Middle.Y < 0.4f, "it lies on the ground");
        first.Play(10);
        Assert.False(first.Chest.IsOpen);
        Assert.False(first.Deer.IsDown);
        Assert.True(Vector3.Distance(first.Find("Player").Transform.Position, first.Find("fire_place").Transform.Position) < 0.1f);
        Assert.Empty(first.Errors);

        var second = new Run();
        // One call of 26 seconds makes the same 780 frames as the four calls of the first run, 345
        // + 90 + 45 + 300, so the states must match exactly.
        second.Play(26);
        Assert.Equal(first.State(), second.State());
    }

    [Fact]
    public void APlayerWhoTakesOverLeadsTheStrollerAndTheTourEnds()
    {
        var run = new Run();
        run.Play(0.5f);
        var start = run.Find("Player").Transform.Position;
        run.Stage.Input.Feed(Key.D, down: true);
        run.Play(2);
        run.Stage.Input.Feed(Key.D, down: false);
        run.Play(15);
        var way = run.Find("Player").Transform.Position - start;
        Assert.InRange(way.X, 5, 9);
        // The third argument is a tolerance: drifting up to 1.5 to the side is allowed.
        Assert.Equal(0, way.Z, 1.5f);
        // After 17.5 seconds the chest is still closed, although the undisturbed tour has it open
        // at 11.5.
        Assert.False(run.Chest.IsOpen);
    }

    private sealed class Run
    {
        private readonly SceneObject _root;

        public Run()
        {
            // Subscribed before loading, so that Errors also holds what goes wrong in Load and can
            // explain a missing scene. Whatever is not plain information counts, warnings
            // included.
            Stage.Log.Written += (level, text, _) =>
            {
                if (level != LogLevel.Info)
                    Errors.Add(text);
            };
            var scene = Stage.Assets.Load<SceneObject>("scenes/clearing");
            Assert.True(scene is not null, string.Join('\n', Errors));
            _root = scene.Copy();
        }

        public Stage Stage { get; } = new(FixtureContent.Create());

        public List<string> Errors { get; } = [];

        public TreasureChest Chest => Find("entry").Get<TreasureChest>()!;

        public ShyDeer Deer => Find("Deer").Get<ShyDeer>()!;

        public SceneObject Find(string name) => _root.Find(name)!;

        public void Play(float seconds)
        {
            // A step is a thirtieth of a second, so 1.5 gives 45 frames. Rounding comes before the
            // cast, which would otherwise drop a frame when the product falls just short of a
            // whole number.
            for (var i = 0; i < (int)MathF.Round(seconds * 30); i++)
                Stage.Frame(1 / 30.0);
        }

        /// <summary>Where everything that can move ended up, bones and crates included.</summary>
        public IEnumerable<string> State() => Stage.Objects.Roots.SelectMany(Places).ToArray();

        /// <summary>
        /// A parent comes before its children, and children keep their order, so equal trees give
        /// equal lists.
        /// </summary>
        private static IEnumerable<string> Places(SceneObject at) =>
            at.Children.SelectMany(Places).Prepend($"{at.Name} {at.Transform.Position} {at.Transform.Rotation}");
    }
}
