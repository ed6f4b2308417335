using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Navigation;

/// <summary>An upright capsule that others walk around. Once it rests for half a second the ground below it is taken away.</summary>
public sealed class NavMeshObstacle : Component
{
    private int _version = -1;

    public float Radius { get; set; } = 0.5f;

    public float Height { get; set; } = 2;

    public Vector3 Center { get; set; } = Vector3.UnitY;

    internal bool HasMoved() => _version != Transform.Version;

    internal NavMeshSource Source()
    {
        var place = Matrix.Place(Transform.ToWorld(Center), Quaternion.Identity, Vector3.One);
        _version = Transform.Version;
        return new NavMeshSource(NavMeshShape.Capsule, NavMeshAreas.NotWalkable, place, new Vector3(2 * Radius, Height, 2 * Radius));
    }

    protected override void OnEnable()
    {
        _version = -1;
        Stage.Navigation.Obstacles.Add(this);
    }

    protected override void OnDisable() => Stage.Navigation.Obstacles.Remove(this);
}
