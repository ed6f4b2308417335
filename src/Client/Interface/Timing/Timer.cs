using Murvel.Client.Core;
using Murvel.Platform.Stages;

namespace Murvel.Client.Interface;

/// <summary>Does something at once and then again and again, in real time, whatever the game does.</summary>
public sealed class Timer : ControllerBase
{
    private Action? _onTime;
    private float _value;
    private float _interval;
    private bool _isPlaying;
    private bool _once;

    /// <param name="interval">Seconds.</param>
    /// <param name="once">It ends after the first time.</param>
    public void Init(float interval, Action onTime, bool autoplay, bool once)
    {
        (_interval, _onTime, _isPlaying, _once) = (interval, onTime, autoplay, once);
    }

    public void Play() => _isPlaying = true;

    public void Pause() => _isPlaying = false;

    public void Dispose()
    {
        _isPlaying = false;
        _onTime = null;
    }

    protected override void OnUpdate()
    {
        if (!_isPlaying)
            return;
        _value -= Stage.Time.RealDelta;
        if (_value >= 0)
            return;
        _value = _interval;
        _onTime?.Invoke();
        if (_once)
            Dispose();
    }
}
