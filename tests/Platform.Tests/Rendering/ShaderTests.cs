/*
 * Checks parts of the stage that work without a window: the check of asset addresses, the variety
 * of particles, assets prepared ahead and the physics step. Each test starts with a new stage.
 * Where a result needs an independent counterpart, the test makes further stages and compares the
 * two.
 */
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Tests.Rendering;

public sealed class ShaderTests
{
    private readonly Stage _stage = new();

    [Fact]
    public void AnUnknownShaderIsAnErrorOfTheContent()
    {
        Assert.Null(_stage.Assets.CheckAddress("mat/shader(Mur/OpaqueLit)"));
        Assert.Contains("did you mean 'Mur/OpaqueLit'", _stage.Assets.CheckAddress("mat/shader(Mur/OpaqeLit)"));
    }

    [Fact]
    public void EmittersDifferFromEachOther()
    {
        var (first, second) = (Emit(), Emit());
        _stage.Frame(0.2);
        // Both emitters have the same place and settings, so equal bounds would mean that they
        // throw their particles alike.
        Assert.NotEqual(first.Bounds, second.Bounds);

        ParticleRenderer Emit() => new SceneObject(_stage, "sparks").Add<ParticleRenderer>(static particles => particles.Burst = 5);
    }

    [Fact]
    public void PreparedAssetsAreTheSameAsOthersAndStaleAddressesDoNoHarm()
    {
        const string tree = "mesh/tree(seed=2)";
        var errors = 0;
        _stage.Log.Written += (_, _, _) => errors++;
        // Only the tree is to end up as preparable; the other four have to be passed over without
        // a word in the log.
        _stage.Assets.Prepare([tree, "mesh/gone", "mesh/tree(colour=3)", "mesh/tree(", "mat/lit"]);
        // The new stage loads the tree unprepared, as the measure for the prepared one.
        Assert.Equal(new Stage().Assets.Load<Mesh>(tree)!.Vertices, _stage.Assets.Load<Mesh>(tree)!.Vertices);
        Assert.Equal([tree], _stage.Assets.Preparable);
        Assert.Equal(0, errors);
    }

    [Theory]
    [InlineData(0.02f)]
    [InlineData(0.005f)]
    public void ThingsFallAlikeWhateverTheStep(float seconds)
    {
        Assert.Equal(Fall(1f / 30), Fall(seconds), 0.1f);

        static float Fall(float step)
        {
            var stage = new Stage { Physics = { StepSeconds = step } };
            var ball = new SceneObject(stage, "ball");
            ball.Add<SphereCollider>();
            ball.Add<RigidBody>(static body => body.Drag = 2);
            // Runs one second of physics whatever the step: 30 steps of 1/30, 50 of 0.02 or 200 of
            // 0.005.
            for (var i = 0; i < MathF.Round(1 / step); i++)
                stage.Physics.Step();
            return ball.Transform.Position.Y;
        }
    }
}
