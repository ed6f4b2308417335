using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>Keeps an element of the interface over a point of the world.</summary>
public sealed class FollowPoint : ControllerBase
{
    private Camera? _camera;
    private Vector3 _point;
    private bool _updatePos;

    public void Init(Camera targetCamera) => _camera = targetCamera;

    public void Follow(Vector3 point)
    {
        _updatePos = true;
        SetPosition(point);
    }

    /// <summary>It shows from the next late update on.</summary>
    public void UpdatePoint(Vector3 point) => _point = point;

    public void SetPosition(Vector3 point)
    {
        _point = point;
        if (_camera is not null)
            Transform.Position = _camera.WorldToScreen(point) with { Z = 0 };
    }

    public void Stop() => _updatePos = false;

    protected override void OnLateUpdate()
    {
        if (_updatePos)
            SetPosition(_point);
    }
}
