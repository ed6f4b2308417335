using System.Numerics;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Tools.Panels;

/// <summary>Flies over the ground with W, A, S and D, or towards the pointer while the left button is held.</summary>
public sealed class DebugCameraController : Component
{
    /// <summary>Metres a second.</summary>
    [Authored] private float _speed = 10;

    private static readonly (Key Key, Vector3 Way)[] Keys =
        [(Key.W, Vector3.UnitZ), (Key.S, -Vector3.UnitZ), (Key.D, Vector3.UnitX), (Key.A, -Vector3.UnitX)];

    protected override void OnUpdate()
    {
        var input = Stage.Input;
        var way = Keys.Where(key => input.Held(key.Key)).Aggregate(Vector3.Zero, static (sum, key) => sum + key.Way);
        if (input.Held(MouseButton.Left) && Stage.Ui.HitAll(input.MousePosition).Count == 0)
            way += new Vector3(2 * input.MousePosition.X / Stage.Screen.Width - 1, 0, 2 * input.MousePosition.Y / Stage.Screen.Height - 1);
        var forward = Vector3.Cross(Transform.Right, Vector3.UnitY);
        Transform.Position += (way.X * Transform.Right + way.Z * forward) * (_speed * Stage.Time.RealDelta);
    }
}
