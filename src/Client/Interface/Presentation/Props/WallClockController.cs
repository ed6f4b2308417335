/*
 * Turns the two hands from the model's time, a number of hours with a fraction, in each update.
 * The model is fetched once, on creation; without it or its time the hands stay as they are.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Shows the game's time of day.</summary>
public sealed class WallClockController : Component
{
    private const float HoursToAngle = 30;

    [Authored] private Transform _hourArrow;
    [Authored] private Transform _minArrow;
    [Authored] private Vector3 _rotateAxis = Vector3.UnitZ;

    private DayNightTimeModel? _dayNightTime;

    protected override void OnCreate() => _dayNightTime = GameManager.Instance?.Player?.DayNightTime;

    protected override void OnUpdate()
    {
        if (_dayNightTime?.CurrentTime is not { } hour)
            return;
        // At 15.5 the fraction 0.5 gives 180 degrees, and the hour hand gets 465, a full turn and
        // 105.
        _minArrow.LocalEuler = _rotateAxis * (hour % 1) * 360;
        _hourArrow.LocalEuler = _rotateAxis * hour * HoursToAngle;
    }
}
