using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>A pointer on the minimap's edge, for whoever has something to point at.</summary>
public sealed class MinimapPointerController : ControllerBase
{
    [Authored] private SceneObject _root;
    [Authored] private Image _image;

    /// <summary>From the minimap's middle, in the interface's pixels.</summary>
    [Authored] private float _radius;

    /// <summary>Lent to somebody.</summary>
    [NotAuthored]
    public bool IsActive { get; private set; }

    public void Init()
    {
        IsActive = true;
        SetVisible(true);
        SetColor(Color.White);
    }

    public void Dispose() => IsActive = false;

    public void SetVisible(bool isVisible) => _root.SetActive(isVisible);

    /// <param name="angle">Degrees against the clock; 0 is up.</param>
    public void SetPositionFromAngle(float angle)
    {
        var rect = (Rect)Transform;
        rect.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(angle));
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle + 90));
        rect.AnchoredPosition = _radius * new Vector2(cos, sin);
    }

    public void SetColor(Color color) => _image.Color = color;
}
