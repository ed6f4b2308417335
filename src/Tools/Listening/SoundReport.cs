using Murvel.Model.Interface;
using Murvel.Platform.Audio;

namespace Murvel.Tools.Listening;

/// <summary>What can be measured of a sound in the place of hearing it.</summary>
public sealed class SoundReport
{
    private const int Size = 16384;

    private readonly float[] _samples;

    public SoundReport(AudioView view, AudioClip clip)
    {
        (View, Clip, _samples) = (view, clip, clip.Read());
        Loudness = clip.Repeats
            ? Platform.Audio.Loudness.Overall(_samples, clip.Channels, clip.Rate)
            : Platform.Audio.Loudness.Loudest(_samples, clip.Channels, clip.Rate);
        var left = Side(0);
        var (powers, width) = (Spectrum.Of(left, Size), (double)clip.Rate / Size);
        var whole = powers.Sum() + 1e-12;
        Rumble = powers[..(int)(30 / width)].Sum() / whole;
        Body = powers[(int)(250 / width)..].Sum() / whole;
        Seam = clip.Repeats ? Enumerable.Range(0, clip.Channels).Max(channel => SeamOf(Side(channel))) : 0;
    }

    public AudioView View { get; }

    public AudioClip Clip { get; }

    /// <summary>Of the clip, in LUFS.</summary>
    public float Loudness { get; }

    /// <summary>The same, as loud as the game plays it nearby.</summary>
    public float Heard => Loudness + 20 * MathF.Log10(View.Volume >= 0 ? View.Volume : 1);

    public float Peak => _samples.Max(MathF.Abs);

    /// <summary>The share of its energy below 30 Hz, which only takes room from the rest.</summary>
    public double Rumble { get; }

    /// <summary>The share of its energy above 250 Hz, which small speakers can play.</summary>
    public double Body { get; }

    /// <summary>How much sharper the bend is where it begins anew than those around it; a click is above 4.</summary>
    public double Seam { get; }

    /// <summary>One channel.</summary>
    public float[] Side(int channel) => [.. Enumerable.Range(0, Clip.Frames).Select(i => _samples[i * Clip.Channels + channel])];

    private static double SeamOf(float[] samples)
    {
        var near = Enumerable.Range(-1000, 2000).Select(i => Math.Abs(At(i - 1) - 2 * At(i) + At(i + 1))).ToArray();
        return near[998..1002].Max() / (Math.Sqrt(near.Average(bend => bend * bend)) + 1e-4);

        double At(int i) => samples[(i + samples.Length) % samples.Length];
    }
}
