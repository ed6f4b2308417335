/*
 * Checks how a camera converts between world and screen, and how renderers report visibility,
 * share materials and play particles, on a stage without a window. The constructor gives the stage
 * a screen of 800 by 400 and puts an unrotated camera at (0, 1, -10), looking along +Z; the
 * expected numbers follow from that. Time passes as the tests call Frame.
 */
using System.Numerics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Tests.Rendering;

public sealed class CameraTests
{
    private readonly Stage _stage = new();
    private readonly Camera _camera;

    public CameraTests()
    {
        _stage.Screen.Resize(800, 400);
        var eye = new SceneObject(_stage, "eye");
        eye.Transform.LocalPosition = new Vector3(0, 1, -10);
        _camera = eye.Add<Camera>();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void ScreenAndWorldAgree(float orthographicSize)
    {
        _camera.OrthographicSize = orthographicSize;
        var point = new Vector3(1.5f, 2, 3);
        var pixel = _camera.WorldToScreen(point);
        // The point is 1.5 to the right of the camera and 1 above it, so its pixel has to lie
        // beyond the middle (400, 200), with Y counted upwards.
        Assert.True(pixel.X > 400 && pixel.Y > 200, $"right is right and up is up: {pixel}");
        // Z is the depth in front of the camera: 3 - (-10) = 13.
        Assert.Equal(13, pixel.Z, 3);

        var ray = _camera.ScreenRay(new Vector2(pixel.X, pixel.Y));
        // The dot product is the distance along the ray at which it comes closest to the point, so
        // this measures how far the ray misses it.
        Assert.True(Vector3.Distance(point, ray.At(Vector3.Dot(point - ray.Origin, ray.Direction))) < 0.001f);
        var corner = _camera.ViewportToWorld(1, 1, 13);
        Assert.Equal(new Vector2(800, 400), Vector2.Round(new Vector2(_camera.WorldToScreen(corner).X, _camera.WorldToScreen(corner).Y)));
    }

    [Fact]
    public void ThingsLearnWhetherTheyAreSeen()
    {
        var thing = new SceneObject(_stage, "thing");
        var renderer = thing.Add<MeshRenderer>(static r => r.Mesh = Shape.Box(1, 1, 1).ToMesh());
        var news = new List<string>();
        renderer.BecameVisible += () => news.Add("seen");
        renderer.BecameInvisible += () => news.Add("gone");

        _stage.Frame(0.03);
        // Nothing has changed since the last frame, so no second "seen" may be told.
        _stage.Frame(0.03);
        // Behind the camera, which stands at z = -10.
        thing.Transform.LocalPosition = new Vector3(0, 0, -20);
        _stage.Frame(0.03);
        thing.Transform.LocalPosition = default;
        _stage.Frame(0.03);
        // The box stays in view here; the change of layer alone has to hide it.
        thing.Layer = Layers.Find("UI3d");
        _stage.Frame(0.03);
        Assert.Equal(["seen", "gone", "seen", "gone"], news);
    }

    [Fact]
    public void MaterialsAreSharedUntilARendererAsksForItsOwn()
    {
        var shared = new Material("lit") { Color = Color.White };
        var (first, second) = (_camera.Owner.Add<MeshRenderer>(), _camera.Owner.Add<MeshRenderer>());
        first.Material = second.Material = shared;
        first.OwnMaterial().Set("_Fade", 0.5f);
        // The second call has to return the same copy as the first, or the 0.5 set before would be
        // lost.
        first.OwnMaterial().SetKeyword("_EMISSION", true);
        Assert.Equal(0.5f, first.Material!.GetFloat("_Fade"));
        Assert.True(first.Material.HasKeyword("_EMISSION"));
        Assert.Equal(Color.White, first.Material.Color);
        Assert.False(second.Material!.Has("_Fade"));
    }

    [Fact]
    public void ParticlesStartPauseAndRunOut()
    {
        var parent = new SceneObject(_stage, "fire").Add<ParticleRenderer>(static p => (p.PlaysAtOnce, p.Burst, p.Rate, p.Lifetime) = (false, 5, 10, new Vector2(1)));
        var child = new SceneObject(_stage, "smoke", parent.Owner).Add<ParticleRenderer>(static p => (p.PlaysAtOnce, p.MaxCount) = (false, 3));
        _stage.Frame(0.1);
        Assert.False(parent.IsPlaying);

        parent.Play();
        child.Emit(10);
        // The parent starts with its burst of 5; the child is asked for 10 but stops at its
        // MaxCount of 3.
        Assert.Equal((5, 3), (parent.Count, child.Count));
        Run(0.55);
        // The burst of 5 plus 0.55 seconds at 10 a second, which makes 5 whole particles more.
        // None has reached its lifetime of 1 second yet.
        Assert.Equal(10, parent.Count);
        parent.Pause();
        Run(3);
        // Three seconds would outlast each particle, so a pause has to halt their ageing as well
        // as the emission.
        Assert.Equal(10, parent.Count);
        parent.Play();
        parent.Stop();
        // Stop ends the emission only; the renderer counts as playing until its last particle has
        // died, which takes at most 1 second.
        Assert.True(parent.IsPlaying);
        Run(1.1);
        Assert.False(parent.IsPlaying || child.IsPlaying);

        void Run(double seconds)
        {
            // Splits the time into frames of at most 0.05 seconds; the 0.001 keeps a rounding
            // remainder from adding a tiny extra frame.
            for (var left = seconds; left > 0.001; left -= 0.05)
                _stage.Frame(Math.Min(left, 0.05));
        }
    }
}
