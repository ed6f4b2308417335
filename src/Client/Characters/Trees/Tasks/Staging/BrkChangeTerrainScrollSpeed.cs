/*
 * Passes the new speed and LerpTime to the location controller in a single call and keeps no state
 * itself.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Changes how fast the ground passes by.</summary>
public sealed class BrkChangeTerrainScrollSpeed : SimpleAction
{
    public SharedVector3 Speed = new();
    public SharedFloat LerpTime = new();

    protected override void Apply() => Context.LocationController.ChangeScrollSpeed(Speed.Value, LerpTime.Value);
}
