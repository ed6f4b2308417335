/*
 * Shakes the camera again and again with the authored strength, while both the decor and the
 * battle are initialised.
 */
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Decor that shakes the camera at regular times.</summary>
public sealed class CameraShakeLocationDecorController : LocationDecorController
{
    [Authored] private float _power;
    [Authored] private float _amplitude;
    [Authored] private float _frequency;
    [Authored] private float _everySeconds;

    private double _lastShake;

    protected override void OnUpdate()
    {
        // _lastShake starts at 0, so with _everySeconds at 5 the first shake can come only once
        // stage time passes 5.
        if (!IsInited || !BattleController.Inited || Stage.Time.Now <= _lastShake + _everySeconds)
            return;
        _lastShake = Stage.Time.Now;
        BattleController.CameraSystemController.Shake(_power, _amplitude, _frequency, 0);
    }
}
