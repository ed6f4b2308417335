using Murvel.Platform.Assets;

namespace Murvel.Platform.Audio;

/// <summary>A sound in memory, with one or two channels.</summary>
public sealed class AudioClip
{
    /// <summary>Seconds. Shorter ones stay: they mustn't come late a second time.</summary>
    private const float LongSound = 10;

    /// <summary>None for samples that were there from the beginning.</summary>
    private readonly Func<float[]>? _make;
    private volatile Lazy<Task<short[]>> _samples;

    /// <param name="samples">Between -1 and 1; with two channels left and right take turns.</param>
    public AudioClip(ReadOnlySpan<float> samples, int channels = 1, int rate = 44100, bool repeats = false)
        : this(Pack(samples), channels, rate) => Repeats = repeats;

    private AudioClip(short[] samples, int channels, int rate)
    {
        _samples = new Lazy<Task<short[]>>(Task.FromResult(samples));
        (Frames, Channels, Rate) = (samples.Length / channels, channels, rate);
    }

    private AudioClip(float seconds, int channels, int rate, Func<float[]> make)
    {
        (Frames, Channels, Rate) = ((int)(seconds * rate), channels, rate);
        _make = make;
        _samples = new Lazy<Task<short[]>>(() => Task.Run(Make));
    }

    public int Channels { get; }

    /// <summary>Its end leads into its beginning.</summary>
    public bool Repeats { get; private init; }

    /// <summary>Samples a second in each channel.</summary>
    public int Rate { get; }

    /// <summary>In seconds.</summary>
    public float Length => (float)Frames / Rate;

    public int Frames { get; }

    /// <summary>Null while they are being made; the first question begins that.</summary>
    internal short[]? Samples => _samples.Value.IsCompletedSuccessfully ? _samples.Value.Result : null;

    /// <summary>All samples, between -1 and 1. Waits until they are made.</summary>
    public float[] Read() => [.. _samples.Value.GetAwaiter().GetResult().Select(static sample => (float)sample / short.MaxValue)];

    /// <summary>A long sound that is made on a worker when somebody is there to hear it, and begins a little late then.</summary>
    public static AudioClip Later(float seconds, int channels, int rate, Func<float[]> make, bool repeats = false) =>
        new(seconds, channels, rate, make) { Repeats = repeats };

    /// <summary>
    /// Lets the garbage collector have the samples of a long sound that can be made again, once nobody plays it. A piece of music has
    /// 27 MB of them.
    /// </summary>
    internal void Rest()
    {
        if (_make is null || Length < LongSound || !_samples.IsValueCreated || Samples is not { } samples)
            return;

        var known = new WeakReference<short[]>(samples);
        _samples = new Lazy<Task<short[]>>(() => known.TryGetTarget(out var kept) ? Task.FromResult(kept) : Task.Run(Make));
    }

    /// <summary>Reads a WAV file of 16 bits.</summary>
    [AssetFile("sounds", ".wav")]
    internal static AudioClip Read(string path)
    {
        using var file = new BinaryReader(File.OpenRead(path));
        if (new string(file.ReadChars(4)) != "RIFF" || file.ReadInt32() < 36 || new string(file.ReadChars(4)) != "WAVE")
            throw new FormatException($"{Path.GetFileName(path)} is not a WAV file");
        var (channels, rate) = (0, 0);
        while (file.BaseStream.Position + 8 <= file.BaseStream.Length)
        {
            var (name, size) = (new string(file.ReadChars(4)), file.ReadInt32());
            var end = file.BaseStream.Position + size + (size & 1);
            if (size < 0 || file.BaseStream.Position + size > file.BaseStream.Length)
                break;
            if (name == "fmt ")
            {
                var format = file.ReadInt16();
                (channels, rate) = (file.ReadInt16(), file.ReadInt32());
                file.BaseStream.Position += 6;
                if (format is not (1 or -2) || file.ReadInt16() != 16 || channels is not (1 or 2) || rate <= 0)
                    throw new FormatException($"{Path.GetFileName(path)} needs 16 bits and one or two channels");
            }
            else if (name == "data" && channels > 0)
            {
                var samples = new short[size / 2 / channels * channels];
                for (var i = 0; i < samples.Length; i++)
                    samples[i] = file.ReadInt16();
                return new AudioClip(samples, channels, rate);
            }
            file.BaseStream.Position = end;
        }
        throw new FormatException($"{Path.GetFileName(path)} has no sound in it");
    }

    private short[] Make()
    {
        var samples = Pack(_make!());
        Array.Resize(ref samples, Frames * Channels);
        return samples;
    }

    private static short[] Pack(ReadOnlySpan<float> samples)
    {
        var packed = new short[samples.Length];
        for (var i = 0; i < samples.Length; i++)
            packed[i] = (short)(Math.Clamp(samples[i], -1, 1) * short.MaxValue);
        return packed;
    }
}
