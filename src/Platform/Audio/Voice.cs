namespace Murvel.Platform.Audio;

/// <summary>
/// One sound that plays. The game's thread says how loud it is and keeps its time, so a game without a sound device sees the same;
/// the device's thread reads the samples.
/// </summary>
internal sealed class Voice(AudioClip clip, bool loop, float pitch)
{
    private double _position;
    private float _left;
    private float _right;
    private volatile bool _isStopped;

    public float Time { get; private set; }

    public bool IsOver => _isStopped || (!loop && Time >= clip.Length);

    /// <summary>Wanted volumes of the two sides; the sound glides there.</summary>
    public (float Left, float Right) Gain { get; set; }

    /// <summary>All samples are out, or it was stopped and has faded away.</summary>
    public bool IsSpent { get; private set; }

    public void Stop() => _isStopped = true;

    public void Pass(float seconds)
    {
        Time += seconds * pitch;
        if (loop)
            Time %= clip.Length;
    }

    /// <summary>Adds itself to left and right samples that take turns.</summary>
    public void Mix(Span<float> output, int rate)
    {
        if (clip.Samples is not { } samples)
        {
            IsSpent = _isStopped;
            return;
        }
        var frames = output.Length / 2;
        var gain = _isStopped ? (Left: 0f, Right: 0f) : Gain;
        // A blow must not fade in.
        if (_position == 0)
            (_left, _right) = gain;
        var (glideLeft, glideRight) = ((gain.Left - _left) / frames, (gain.Right - _right) / frames);
        var step = (double)clip.Rate / rate * pitch;
        for (var i = 0; i < frames; i++)
        {
            if (_position >= clip.Frames - 1)
            {
                if (!loop)
                {
                    IsSpent = true;
                    return;
                }
                _position %= clip.Frames;
            }
            var at = (int)_position;
            var next = at + 1 < clip.Frames ? at + 1 : 0;
            var share = (float)(_position - at);
            _left += glideLeft;
            _right += glideRight;
            output[2 * i] += Sample(samples, at, next, share, 0) * _left;
            output[2 * i + 1] += Sample(samples, at, next, share, clip.Channels - 1) * _right;
            _position += step;
        }
        IsSpent = _isStopped;
    }

    private float Sample(short[] samples, int at, int next, float share, int channel) =>
        float.Lerp(samples[at * clip.Channels + channel], samples[next * clip.Channels + channel], share) / short.MaxValue;
}
