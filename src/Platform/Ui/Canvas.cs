using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>
/// The root of an interface that covers the screen: one world unit is a pixel, from the lower left. Its own units scale with
/// the screen, so that a layout made for <see cref="ReferenceSize"/> fits.
/// </summary>
public sealed class Canvas : Component
{
    private const float ReferenceAspect = 1920f / 1080;

    /// <summary>Follows the side that is shorter, so that the whole reference size is always seen.</summary>
    private static readonly Curve ShorterSide = new(new CurveKey(ReferenceAspect, 0), new CurveKey(ReferenceAspect, 1));

    private int _sortOrder;
    private float? _matchHeight;
    private Curve _matchByAspect = ShorterSide;
    private Vector2 _referenceSize = new(1920, 1080);

    /// <summary>Canvases with higher numbers cover those with lower ones.</summary>
    public int SortOrder
    {
        get => _sortOrder;
        set
        {
            _sortOrder = value;
            Stage.Ui.SortCanvases();
        }
    }

    public Vector2 ReferenceSize
    {
        get => _referenceSize;
        set
        {
            _referenceSize = value;
            Fit();
        }
    }

    /// <summary>
    /// What the scale follows: 0 the width of the screen, 1 its height, in between a mix of both. Null leaves it to
    /// <see cref="MatchByAspect"/>.
    /// </summary>
    public float? MatchHeight
    {
        get => _matchHeight;
        set
        {
            _matchHeight = value;
            Fit();
        }
    }

    /// <summary>Gives <see cref="MatchHeight"/> for each proportion of the screen, its width by its height.</summary>
    public Curve MatchByAspect
    {
        get => _matchByAspect;
        set
        {
            _matchByAspect = value;
            Fit();
        }
    }

    /// <summary>Pixels to a unit.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>Creates the root object of an interface.</summary>
    public static Canvas Create(Stages.Stage stage, string name, int sortOrder = 0)
    {
        var root = new SceneObject(stage, name, new Rect());
        var canvas = new Canvas { _sortOrder = sortOrder };
        root.Add(canvas);
        root.Attach(null);
        return canvas;
    }

    /// <summary>Where a point of the world appears, in pixels; z is its distance from the camera, negative behind it.</summary>
    public static Vector3 WorldToCanvas(Rendering.Camera camera, Vector3 point) => camera.WorldToScreen(point);

    protected override void OnEnable()
    {
        Stage.Ui.Add(this);
        Stage.Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDisable()
    {
        Stage.Ui.Remove(this);
        Stage.Screen.Resized -= Fit;
    }

    private void Fit()
    {
        if (!IsRunning || Transform is not Rect { ParentRect: null } rect)
            return;
        var screen = Stage.Screen.Size;
        var ratio = screen / _referenceSize;
        Scale = (_matchHeight ?? _matchByAspect.At(screen.X / screen.Y)) switch
        {
            0 => ratio.X,
            1 => ratio.Y,
            var match => MathF.Pow(2, float.Lerp(MathF.Log2(ratio.X), MathF.Log2(ratio.Y), match)),
        };
        rect.LocalScale = new Vector3(Scale, Scale, 1);
        rect.SizeDelta = screen / Scale;
        rect.AnchoredPosition = screen * rect.Pivot;
    }
}
