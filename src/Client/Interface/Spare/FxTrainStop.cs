/*
 * Lowers an animator's "Speed" evenly from 1 to 0 once Stop is set, then clears Stop by itself.
 */
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Lets a toy train roll to a stop.</summary>
public sealed class FxTrainStop : Component
{
    [Authored] private float _time = 1;
    [Authored] private Animator _animator;

    private float _timer;

    public bool Stop { get; set; }

    protected override void OnUpdate()
    {
        if (!Stop)
            return;
        _timer += Stage.Time.Delta;
        Stop = _timer < _time;
        // With _time at 2 and 0.5 seconds gone the speed is 0.75. The division only runs while
        // _timer is below _time, so a _time of 0 goes straight to 0.
        _animator.SetFloat("Speed", Stop ? 1 - _timer / _time : 0);
    }
}
