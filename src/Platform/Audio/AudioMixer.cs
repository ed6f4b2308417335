using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Audio;

/// <summary>Plays the sounds of a stage as its listener hears them. Without a sound device everything goes on, silently.</summary>
public sealed class AudioMixer : IDisposable
{
    /// <summary>In decibels.</summary>
    public const float Silence = -80;

    private readonly Stage _stage;
    private readonly Dictionary<string, AudioGroup> _groups = [];
    private readonly List<(Voice Voice, AudioSource Source)> _playing = [];
    private readonly List<Voice> _voices = [];
    private readonly List<Voice> _over = [];
    private IAudioOutput? _output;
    private Task<bool>? _opening;
    private volatile bool _isHeard;
    private double _mixed;

    internal AudioMixer(Stage stage)
    {
        _stage = stage;
        foreach (var name in (ReadOnlySpan<string>)["Default", "Music", "Ambient"])
            GroupOf(name);
    }

    public IReadOnlyDictionary<string, AudioGroup> Groups => _groups;

    /// <summary>The clock, in seconds, by which sources are scheduled: the device's own, so that one can follow another to the sample.</summary>
    public double Now => Volatile.Read(ref _mixed);

    internal List<AudioListener> Listeners { get; } = [];

    /// <summary>The group of that name; a new name makes a new group.</summary>
    public AudioGroup GroupOf(string name)
    {
        if (!_groups.TryGetValue(name, out var group))
            _groups[name] = group = new AudioGroup(name);
        return group;
    }

    /// <summary>The volume of a group in decibels by the name of its parameter: "MusicVolume" belongs to the group "Music".</summary>
    public float GetParameter(string name) => GroupOfParameter(name).Volume;

    public void SetParameter(string name, float decibels) => GroupOfParameter(name).Volume = decibels;

    /// <summary>Sends the sound somewhere. When there is no device, that is logged once and the game goes on.</summary>
    public void Open(IAudioOutput output)
    {
        OpenLater(output);
        _opening?.Wait();
        HearDevice();
    }

    /// <summary>The same without waiting for the device. What plays already is heard from where it is.</summary>
    public void OpenLater(IAudioOutput output)
    {
        if (_output is not null)
            return;
        _output = output;
        _opening = Task.Run(() => output.Start(Mix));
    }

    public void Dispose()
    {
        _opening?.Wait();
        _output?.Dispose();
    }

    /// <summary>Presses together what is too loud, instead of cutting it off.</summary>
    internal static float Press(float sample) => MathF.Abs(sample) < 0.7f
        ? sample
        : MathF.CopySign(0.7f + 0.3f * MathF.Tanh((MathF.Abs(sample) - 0.7f) / 0.3f), sample);

    internal Voice Start(AudioSource source, AudioClip clip, double startsAt = 0)
    {
        var voice = TakeVoice();
        voice.Begin(clip, source.Loop, Math.Max(source.Pitch, 0.01f), startsAt);
        voice.Gain = GainOf(source);
        _playing.Add((voice, source));
        if (_isHeard)
        {
            lock (_voices)
                _voices.Add(voice);
        }
        return voice;
    }

    internal void Update()
    {
        HearDevice();
        if (!_isHeard)
            _mixed += _stage.Time.RealDelta;
        for (var i = _playing.Count - 1; i >= 0; i--)
        {
            var (voice, source) = _playing[i];
            voice.Pass(_stage.Time.RealDelta, Now);
            if (!voice.IsOver)
            {
                voice.Gain = GainOf(source);
                continue;
            }
            _playing.RemoveAt(i);
            source.Forget(voice);
            _over.Add(voice);
        }
    }

    private void HearDevice()
    {
        if (_opening is not { IsCompleted: true } opening)
            return;
        _opening = null;
        if (!opening.Result)
        {
            _stage.Log.Info("There is no sound device: the game plays on silently.");
            return;
        }

        lock (_voices)
            _voices.AddRange(_playing.Select(static playing => playing.Voice));
        _isHeard = true;
    }

    /// <summary>The device may still be fading out one that is over for the game.</summary>
    private Voice TakeVoice()
    {
        lock (_voices)
        {
            for (var i = 0; i < _over.Count; i++)
            {
                if (_over[i] is var voice && _voices.Contains(voice))
                    continue;
                _over.RemoveAt(i);
                return voice;
            }
        }
        return new Voice();
    }

    private void Mix(Span<float> output, int rate)
    {
        output.Clear();
        if (!_isHeard)
            return; // The game goes by its own clock until it knows of the device.
        lock (_voices)
        {
            foreach (var voice in _voices)
                voice.Mix(output, rate, _mixed);
            _voices.RemoveAll(static voice => voice.IsSpent);
        }
        Volatile.Write(ref _mixed, _mixed + output.Length / 2.0 / rate);
        foreach (ref var sample in output)
            sample = Press(sample);
    }

    private AudioGroup GroupOfParameter(string name) => GroupOf(name.EndsWith("Volume", StringComparison.Ordinal) ? name[..^"Volume".Length] : name);

    private (float Left, float Right) GainOf(AudioSource source)
    {
        if (source.Mute || !source.Alive())
            return (0, 0);
        var volume = Math.Max(source.Volume * source.Level, 0) * GroupOf(source.Group).Gain;
        var ears = Listeners.Count > 0 ? Listeners[^1].Transform : null;
        if (source.SpatialBlend <= 0 || ears is null)
            return (volume, volume);
        var way = source.Transform.Position - ears.Position;
        var distance = way.Length();
        var loudness = float.Lerp(1, Falloff(source, distance), source.SpatialBlend);
        // A sound on one side still reaches the other ear; from nearby it is in both.
        var side = distance < 0.01f ? 0 : Vector3.Dot(way / distance, ears.Right) * Math.Min(distance / 2, 1) * 0.8f * source.SpatialBlend;
        var angle = (side + 1) * MathF.PI / 4;
        return (volume * loudness * MathF.Cos(angle) * MathF.Sqrt(2), volume * loudness * MathF.Sin(angle) * MathF.Sqrt(2));
    }

    private static float Falloff(AudioSource source, float distance)
    {
        var share = distance / Math.Max(source.MaxDistance, 0.01f);
        if (source.Rolloff is { } curve)
            return Math.Max(curve.At(Math.Min(share, 1)), 0);
        return share >= 1 ? 0 : (1 - share) * (1 - share) / (1 + 2 * share);
    }
}
