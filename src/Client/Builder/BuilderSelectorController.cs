namespace Murvel.Client.Builder;

/// <summary>Four corners that bob around the selected building.</summary>
public sealed class BuilderSelectorController : ControllerBase
{
    private const float Height = 0.25f;

    /// <summary>They point outwards along -x and -z, and are turned to their places.</summary>
    [Authored] private Transform[] _corners = [];

    /// <summary>Metres, and radians a second.</summary>
    [Authored] private float _cornerMeshesAmplitude = 1;
    [Authored] private float _cornerMeshesSpeed = 1;

    private Vector2 _size;

    /// <param name="size">Metres along x and z.</param>
    public void Show(Vector3 center, Vector2 size)
    {
        (Transform.Position, _size) = (center + Vector3.UnitY * Height, size);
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

    private void Place(int corner, float x, float z, float yaw) =>
        (_corners[corner].LocalPosition, _corners[corner].LocalRotation) = (new Vector3(x, 0, z), Angles.FromEuler(0, yaw, 0));
}
