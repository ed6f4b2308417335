using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>
/// Moves one value between two ends, in game time, after each frame's updates. Templates give the ends, the times and the shape
/// of the movement; code only starts and stops it.
/// </summary>
public abstract class TweenAnimation : ControllerBase
{
    private readonly List<Action<TweenAnimation>> _finishCallbacks = [];
    private readonly List<Action<TweenAnimation>> _removeList = [];
    private bool _pinPong;
    private bool _loop;
    private bool _animate;
    private float _counter;

    /// <summary>From a successful <see cref="Play"/> until its end.</summary>
    [NotAuthored]
    public bool IsPlaying { get; set; }

    /// <summary>How far the value is at each part of the time; values beyond 0 and 1 go beyond the ends.</summary>
    public Curve Curve { get; set; } = Curve.Smooth();

    public bool AutoPlay { get; set; }

    /// <summary>Seconds before the first step.</summary>
    public float Delay { get; set; }

    /// <summary>Seconds that one way takes.</summary>
    public float Duration { get; set; }

    public bool Loop { get; set; }

    /// <summary>Every way there is followed by one back.</summary>
    public bool PinPong { get; set; }

    /// <summary>The ends are relative to the parent, not to the world.</summary>
    public bool InLocal { get; set; }

    /// <summary>How far the value is now.</summary>
    protected float Eased => Curve.At(_counter / Duration);

    public virtual void Play()
    {
        if (Duration <= 0)
            return;
        _counter = 0;
        IsPlaying = true;
        (_loop, _pinPong) = (Loop, PinPong);
        if (Delay > 0)
            Run(Begin());
        else
            _animate = true;
    }

    /// <summary>Leaves the value as it is. Callbacks that wait for the end are forgotten.</summary>
    public void Stop()
    {
        StopAll();
        _finishCallbacks.Clear();
        _animate = IsPlaying = false;
    }

    public void StopAndReset()
    {
        Reset();
        Stop();
    }

    /// <summary>Calls back once, at the end of what plays now or next.</summary>
    public void AddOnFinish(Action<TweenAnimation> act) => _finishCallbacks.Add(act);

    protected abstract void OnProcessUpdate();

    /// <summary>Turns round for the way back.</summary>
    protected abstract void PinPongReset();

    /// <summary>Back to the beginning.</summary>
    protected abstract void Reset();

    protected override void OnCreate()
    {
        if (AutoPlay)
            Play();
    }

    protected override void OnLateUpdate()
    {
        if (!_animate)
            return;
        if (_counter < Duration)
        {
            _counter += Stage.Time.Delta;
            OnProcessUpdate();
        }
        else if (_pinPong)
        {
            _pinPong = false;
            PinPongReset();
            _counter = 0;
        }
        else if (_loop)
        {
            _pinPong = PinPong;
            Reset();
            _counter = 0;
        }
        else
            Finish();
    }

    protected override void OnDestroy()
    {
        StopAndReset();
        _removeList.Clear();
    }

    private IEnumerator Begin()
    {
        yield return Wait.Seconds(Delay);
        _animate = true;
    }

    /// <summary>A callback may play the animation again, and wait for that end too.</summary>
    private void Finish()
    {
        _animate = IsPlaying = false;
        _removeList.AddRange(_finishCallbacks);
        _finishCallbacks.Clear();
        foreach (var callback in _removeList)
            callback(this);
        _removeList.Clear();
    }
}
