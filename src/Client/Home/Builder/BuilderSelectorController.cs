using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

public enum SelectorType { Horizontal, Vertical }

/// <summary>Four corners that bob around the selected building.</summary>
public sealed class BuilderSelectorController : ControllerBase
{
    /// <summary>Metres up to the middle of one that lies, and of one that stands.</summary>
    private const float Height = 0.25f;
    private const float UprightHeight = 1.3f;

    /// <summary>Metres from the lower to the upper corners of one that stands.</summary>
    private const float UprightSize = 3.2f;

    /// <summary>They point outwards along -x and -z, and are turned to their places.</summary>
    [Authored] private Transform[] _corners = [];
    [Authored] private Material _materialDefault;

    /// <summary>Of one that stands.</summary>
    [Authored] private Material _materialWalls;

    /// <summary>Metres, and radians a second.</summary>
    [Authored] private float _cornerMeshesAmplitude = 1;
    [Authored] private float _cornerMeshesSpeed = 1;

    private Vector2 _size;

    /// <param name="center">On the ground.</param>
    /// <param name="size">Metres along x and z.</param>
    /// <param name="type">One that stands, as around a wall, takes only the first of them.</param>
    public void Show(Vector3 center, Vector2 size, SelectorType type = SelectorType.Horizontal)
    {
        var stands = type == SelectorType.Vertical;
        Transform.SetWorld(center + Vector3.UnitY * (stands ? UprightHeight : Height), Angles.FromEuler(stands ? -90 : 0, 0, 0));
        _size = stands ? size with { Y = UprightSize } : size;
        SetMaterial(type);
        Owner.SetActive(true);
        OnUpdate();
    }

    public void Hide() => Owner.SetActive(false);

    protected override void OnUpdate()
    {
        var half = _size / 2 + new Vector2((float)Math.Sin(Stage.Time.Now * _cornerMeshesSpeed) * _cornerMeshesAmplitude);
        Place(0, -half.X, -half.Y, 0);
        Place(1, half.X, -half.Y, -90);
        Place(2, -half.X, half.Y, 90);
        Place(3, half.X, half.Y, 180);
    }

    private void SetMaterial(SelectorType type)
    {
        foreach (var mesh in Owner.Down<MeshRenderer>(inactive: true))
            mesh.Material = type == SelectorType.Vertical ? _materialWalls : _materialDefault;
    }

    private void Place(int corner, float x, float z, float yaw) =>
        (_corners[corner].LocalPosition, _corners[corner].LocalRotation) = (new Vector3(x, 0, z), Angles.FromEuler(0, yaw, 0));
}
