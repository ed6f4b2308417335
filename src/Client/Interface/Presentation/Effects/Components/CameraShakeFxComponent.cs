/*
 * Passes its three settings to the battle's camera controller; base.OnSpawn must run first, since
 * it stores the GameManager through which BattleController is found.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Interface;

/// <summary>Shakes the camera at the spawn.</summary>
public sealed class CameraShakeFxComponent : FxComponent
{
    public float Power { get; set; }

    public float Amplitude { get; set; }

    public float Frequency { get; set; }

    public override void OnSpawn(GameManager? gameManager, FxObject fxObject)
    {
        base.OnSpawn(gameManager, fxObject);
        BattleController?.CameraSystemController.Shake(Power, Amplitude, Frequency, time: 0);
    }
}
