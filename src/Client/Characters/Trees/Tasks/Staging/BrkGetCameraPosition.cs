/*
 * Reads the current camera's transform and writes its position and, if wanted, its angles into
 * shared variables.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores where the camera is, and its angles from 0 to 360 degrees.</summary>
public sealed class BrkGetCameraPosition : SimpleAction
{
    public SharedVector3 storePosition = new();
    public SharedVector3 storeRotation = new();

    protected override void Apply()
    {
        var camera = Context.BattleController.CameraSystemController.CurrentCamera.Transform;
        // The remainder keeps the sign in C#, so 360 is added first: -90 becomes 270, and 30
        // becomes 390 and then 30 again.
        var angles = Euler.ToAngles(camera.Rotation) + new Vector3(360);
        storePosition.Value = camera.Position;
        if (!storeRotation.IsNone)
            storeRotation.Value = new Vector3(angles.X % 360, angles.Y % 360, angles.Z % 360);
    }
}
