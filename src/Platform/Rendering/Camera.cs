using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Rendering;

/// <summary>Looks along its object's forward direction. Screen points are pixels from the lower left.</summary>
public sealed class Camera : Component
{
    private RenderTexture? _target;
    private int _order;

    /// <summary>Vertical angle in degrees.</summary>
    public float FieldOfView { get; set; } = 40;

    /// <summary>Parallel projection: half the height of the view in metres; 0 for perspective.</summary>
    public float OrthographicSize { get; set; }

    public float Near { get; set; } = 0.3f;

    public float Far { get; set; } = 200;

    /// <summary>Which layers it sees, see <see cref="Layers"/>.</summary>
    public int Mask { get; set; } = Layers.All & ~Layers.Mask("UI", "UI3d");

    public CameraClear Clear { get; set; }

    public Color Background { get; set; } = Color.Black;

    /// <summary>Draws into this instead of the screen.</summary>
    public RenderTexture? Target
    {
        get => _target;
        set
        {
            _target = value;
            Owner?.Stage.Rendering.SortCameras();
        }
    }

    /// <summary>Lower ones draw first.</summary>
    public int Order
    {
        get => _order;
        set
        {
            _order = value;
            Owner?.Stage.Rendering.SortCameras();
        }
    }

    /// <summary>Full-screen materials that work on the finished picture, which they find in "_Source".</summary>
    public List<Material> Passes { get; } = [];

    /// <summary>It sees the world mirrored in the level plane at this height, and nothing that lies below it.</summary>
    public float? MirrorHeight { get; set; }

    public bool SeesFog { get; set; } = true;

    public bool SeesShadows { get; set; } = true;

    /// <summary>
    /// Metres in front of the camera around which the shadows are drawn, and how far they reach towards the sun and beyond.
    /// </summary>
    public ShadowReach ShadowReach { get; set; } = new(Focus: 30, Before: 10, After: 8);

    public float Aspect => Target is null ? Stage.Screen.Aspect : (float)Target.Width / Target.Height;

    public Matrix WorldToCamera
    {
        get
        {
            var view = Matrix.Scale(new Vector3(1, 1, -1)) * Matrix.Place(Transform.Position, Transform.Rotation, Vector3.One).Inverse();
            return MirrorHeight is { } height ? view * Projections.Mirror(height) : view;
        }
    }

    /// <summary>Camera space, where the view runs along negative z, to clip space from -1 to 1.</summary>
    public Matrix Projection
    {
        get
        {
            var projection = OrthographicSize > 0
                ? Projections.Orthographic(OrthographicSize * Aspect, OrthographicSize, Near, Far)
                : Projections.Perspective(FieldOfView, Aspect, Near, Far);
            return MirrorHeight is { } height ? Projections.ClipBelow(projection, WorldToCamera, height) : projection;
        }
    }

    /// <summary>From where it sees things: with a mirror, from the other side of that.</summary>
    public Vector3 Eye => MirrorHeight is { } height ? Projections.Mirror(height).Point(Transform.Position) : Transform.Position;

    public Vector2 PixelSize => Target is null ? Stage.Screen.Size : new Vector2(Target.Width, Target.Height);

    public Frustum Frustum => new(Projection * WorldToCamera);

    /// <summary>Draws one picture at once, even if the camera is switched off.</summary>
    public void Render() => Stage.Rendering.Draw(this);

    /// <summary>From (0, 0) lower left to (1, 1) upper right, with the distance along the view in metres.</summary>
    public Vector3 ViewportToWorld(float x, float y, float distance)
    {
        var halfHeight = OrthographicSize > 0 ? OrthographicSize : MathF.Tan(FieldOfView * MathF.PI / 360) * distance;
        var local = new Vector3((2 * x - 1) * halfHeight * Aspect, (2 * y - 1) * halfHeight, distance);
        return Transform.Position + Vector3.Transform(local, Transform.Rotation);
    }

    public Ray ScreenRay(Vector2 pixel)
    {
        var viewport = pixel / PixelSize;
        var near = ViewportToWorld(viewport.X, viewport.Y, Near);
        return new Ray(near, Vector3.Normalize(ViewportToWorld(viewport.X, viewport.Y, Near + 1) - near));
    }

    /// <summary>The pixel of a point, and as z its distance along the view, negative behind the camera.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var seen = WorldToCamera.Point(point);
        var clip = Projection.Apply(new Vector4(seen, 1));
        var pixel = (new Vector2(clip.X, clip.Y) / clip.W + Vector2.One) / 2 * PixelSize;
        return new Vector3(pixel, -seen.Z);
    }

    /// <summary>The pixels that a box can cover; the whole picture if the box reaches behind the camera.</summary>
    public Area AreaOf(Bounds box)
    {
        var picture = new Area(Vector2.Zero, PixelSize);
        var (min, max) = (picture.Max, picture.Min);
        for (var corner = 0; corner < 8; corner++)
        {
            var point = WorldToScreen(new Vector3(
                (corner & 1) == 0 ? box.Min.X : box.Max.X, (corner & 2) == 0 ? box.Min.Y : box.Max.Y, (corner & 4) == 0 ? box.Min.Z : box.Max.Z));
            if (point.Z <= Near)
                return picture;
            var pixel = new Vector2(point.X, point.Y);
            (min, max) = (Vector2.Min(min, pixel), Vector2.Max(max, pixel));
        }

        return Area.Between(min, max).Clip(picture);
    }

    /// <summary>What it saw when it was last asked.</summary>
    internal List<Renderer> InView { get; } = [];

    protected override void OnEnable() => Stage.Rendering.Add(this);

    protected override void OnDisable() => Stage.Rendering.Remove(this);
}
