namespace Murvel.Platform.Audio;

/// <summary>
/// One sound that plays. The game's thread says how loud it is and keeps its time, so a game without a sound device sees the same;
/// the device's thread reads the samples.
/// </summary>
internal sealed class Voice
{
    private AudioClip _clip = null!;

    /// <summary>Once it has begun to play, it goes on with these.</summary>
    private short[]? _samples;
    private bool _loop;
    private float _pitch;
    private double _position;
    private float _left;
    private float _right;
    private volatile bool _isStopped;

    public float Time { get; private set; }

    /// <summary>When it begins, by the mixer's clock.</summary>
    public double StartsAt { get; private set; }

    /// <summary>When it is cut off, by the mixer's clock.</summary>
    public double EndsAt { get; set; }

    public bool IsOver => _isStopped || (!_loop && Time >= _clip.Length);

    /// <summary>Wanted volumes of the two sides; the sound glides there.</summary>
    public (float Left, float Right) Gain { get; set; }

    /// <summary>All samples are out, or it was stopped and has faded away.</summary>
    public bool IsSpent { get; private set; }

    /// <summary>Only while the device's thread doesn't have it.</summary>
    public void Begin(AudioClip clip, bool loop, float pitch, double startsAt = 0)
    {
        (_clip, _samples, _loop, _pitch, _position, _isStopped, Time, IsSpent) = (clip, null, loop, pitch, 0, false, 0, false);
        (StartsAt, EndsAt) = (startsAt, double.PositiveInfinity);
    }

    public void Stop() => _isStopped = true;

    /// <param name="now">By the mixer's clock.</param>
    public void Pass(float seconds, double now = double.MaxValue)
    {
        if (now < StartsAt)
            return;
        if (now >= EndsAt)
            Stop();
        Time += seconds * _pitch;
        if (_loop)
            Time %= _clip.Length;
    }

    /// <summary>Adds itself to left and right samples that take turns.</summary>
    /// <param name="now">The moment of the first sample, by the mixer's clock.</param>
    public void Mix(Span<float> output, int rate, double now = 0)
    {
        var frames = output.Length / 2;
        var (first, last) = (FrameAt(StartsAt), FrameAt(EndsAt));
        if (first < last)
            MixPart(output[(2 * first)..(2 * last)], rate, isLast: last < frames);
        IsSpent |= last < frames;
        if (IsSpent)
            _samples = null;

        int FrameAt(double moment) => (int)Math.Clamp(Math.Round((moment - now) * rate), 0, frames);
    }

    private void MixPart(Span<float> output, int rate, bool isLast)
    {
        if ((_samples ??= _clip.Samples) is not { } samples)
        {
            IsSpent = _isStopped;
            return;
        }
        var frames = output.Length / 2;
        var gain = _isStopped || isLast ? (Left: 0f, Right: 0f) : Gain;
        // A blow must not fade in.
        if (_position == 0)
            (_left, _right) = gain;
        var (glideLeft, glideRight) = ((gain.Left - _left) / frames, (gain.Right - _right) / frames);
        var step = (double)_clip.Rate / rate * _pitch;
        for (var i = 0; i < frames; i++)
        {
            if (_position >= _clip.Frames - 1)
            {
                if (!_loop)
                {
                    IsSpent = true;
                    return;
                }
                _position %= _clip.Frames;
            }
            var at = (int)_position;
            var next = at + 1 < _clip.Frames ? at + 1 : 0;
            var share = (float)(_position - at);
            _left += glideLeft;
            _right += glideRight;
            output[2 * i] += Sample(samples, at, next, share, 0) * _left;
            output[2 * i + 1] += Sample(samples, at, next, share, _clip.Channels - 1) * _right;
            _position += step;
        }
        IsSpent = _isStopped;
    }

    private float Sample(short[] samples, int at, int next, float share, int channel) =>
        float.Lerp(samples[at * _clip.Channels + channel], samples[next * _clip.Channels + channel], share) / short.MaxValue;
}
