/*
 * Measures generated tones whose loudness is known in advance, at two sample rates and both as
 * mono and as stereo.
 */
using Murvel.Platform.Audio;

namespace Murvel.Platform.Tests.Audio;

public class LoudnessTests
{
    /// <summary>The cases with which meters are compared: steady tones, pauses that don't count, and low tones that count less.</summary>
    [Theory]
    [InlineData(-23, 1000, -23, 20)]
    [InlineData(-33, 1000, -33, 20)]
    [InlineData(-23, 1000, -36, 10, -23, 60, -36, 10)]
    [InlineData(-23, 1000, -72, 10, -36, 10, -23, 60, -36, 10, -72, 10)]
    [InlineData(-26.6f, 60, -23, 20)]
    public void ATonesLoudnessIsThatOfTheStandard(float lufs, int pitch, params int[] levelsAndSeconds)
    {
        foreach (var rate in new[] { 44100, 48000 })
        {
            // The numbers are read in pairs of decibels and seconds: -36, 10, -23, 60 is ten
            // seconds at -36 dB, then sixty at -23. A level of -20 dB becomes the amplitude
            // 10^(-20 / 20) = 0.1.
            var tone = levelsAndSeconds.Chunk(2).SelectMany(part =>
                Enumerable.Range(0, (int)(part[1] * rate)).Select(i => (float)(Math.Pow(10, part[0] / 20.0) * Math.Sin(Math.Tau * pitch * i / rate)))).ToArray();
            Assert.Equal(lufs, Loudness.Overall(tone, 1, rate), 0.4f);
            // The same tone on both channels must measure like the single channel, not 3 dB
            // louder.
            Assert.Equal(lufs, Loudness.Overall([.. tone.SelectMany(sample => new[] { sample, sample })], 2, rate), 0.4f);
        }
    }

    [Fact]
    public void AShortSoundIsAsLoudAsItsLoudestMoment()
    {
        var click = Enumerable.Range(0, 4410).Select(i => 0.5f * MathF.Sin(MathF.Tau * 1000 * i / 44100)).ToArray();
        var alone = Loudness.Loudest(click, 1, 44100);
        // The amplitude 0.5 is -6 dB. The click lasts 0.1 s, and averaged over 0.4 s it keeps a
        // quarter of its power, another 6 dB less.
        Assert.Equal(-12, alone, 0.3f);
        Assert.Equal(alone, Loudness.Loudest([.. click, .. new float[441000]], 1, 44100), 0.1f);
        Assert.Equal(Loudness.Silence, Loudness.Overall(new float[100], 1, 44100));
    }
}
