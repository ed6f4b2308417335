/*
 * Drives the stage's sound through an output that has no device behind it. The constructor opens
 * that output, which hands it the filler, and puts a listener and a bell with a tone of one second
 * on the stage. Sound time passes only as the tests pull samples through Loudness or Take, while
 * game time passes only with Stage.Frame, so a test can move one clock and leave the other
 * standing. Hear joins the steps for a single measurement: place, play, pull, stop and pull the
 * rest.
 */
using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Audio;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Tests.Audio;

public class AudioTests
{
    /// <summary>
    /// The test assembly is handed to the content so that the recipe test/hum below can be loaded
    /// by its address.
    /// </summary>
    private readonly Stage _stage = new(new Content(null, typeof(AudioTests).Assembly));
    private readonly Output _output = new();
    private readonly AudioSource _source;

    public AudioTests()
    {
        // Opening comes before any measurement, since Loudness and Take call the filler that Start
        // receives here.
        _stage.Audio.Open(_output);
        new SceneObject(_stage, "ears").Add<AudioListener>();
        _source = new SceneObject(_stage, "bell").Add<AudioSource>(source => source.Clip = Tone(1));
    }

    [Fact]
    public void ASoundOnTheRightIsLouderThereAndSofterFartherAway()
    {
        var (near, far) = (Hear(new Vector3(3, 0, 0)), Hear(new Vector3(20, 0, 0)));
        Assert.True(near.Right > 2 * near.Left);
        Assert.True(near.Right > 2 * far.Right && far.Right > 0.01f);
        // Exactly zero on both sides: at 41 the sound is out of reach, not merely faint as it is
        // at 20.
        Assert.Equal((0, 0), Hear(new Vector3(41, 0, 0)));
        var (left, right) = Hear(new Vector3(0, 0, 5));
        Assert.Equal(left, right, 0.001f);
    }

    [Fact]
    public void ASoundWithoutAPlaceIsTheSameEverywhereAndItsGroupSetsTheVolume()
    {
        _source.SpatialBlend = 0;
        var full = Hear(new Vector3(100, 0, 0)).Left;
        Assert.Equal(0.5f, full, 0.01f);
        // -6.02 dB is a factor of 10^(-6.02 / 20) = 0.5. The source isn't in the group yet, so the
        // next line still expects the full level.
        _stage.Audio.SetParameter("MusicVolume", -6.02f);
        Assert.Equal(full, Hear(default).Left);
        _source.Group = "Music";
        Assert.Equal(full / 2, Hear(default).Left, 0.002f);
        // Plain conversion of -80 dB would leave 0.5 * 0.0001 = 0.00005, but the comparison asks
        // for exact silence.
        _stage.Audio.SetParameter("MusicVolume", -80);
        Assert.Equal((0, 0), Hear(default));
        Assert.Equal(-80, _stage.Audio.GetParameter("MusicVolume"));
    }

    [Fact]
    public void AScheduledSoundBeginsAndEndsToTheSample()
    {
        (_source.SpatialBlend, _source.Loop) = (0, true);
        _source.PlayScheduled(0.25);
        _source.SetScheduledEndTime(0.75);

        // Ten blocks of 1000 frames at 10000 a second make one second. The start at frame 2500
        // lies in the middle of a block, so a start rounded to whole blocks would fail.
        var heard = Enumerable.Range(0, 10).SelectMany(_ => _output.Take(frames: 1000, rate: 10000)).ToArray();
        var loud = Enumerable.Range(0, heard.Length / 2).Where(frame => heard[2 * frame] != 0).ToArray();
        // The tone's first sample is sin(0) = 0, so the first one heard may be a frame late.
        Assert.InRange(loud[0], 2500, 2501);
        Assert.InRange(loud[^1], 7400, 7500);
        Assert.Equal(1, _stage.Audio.Now, 1e-6);
        _stage.Frame(0.1);
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void SoundsEndByTheGamesTimeLoopsDontAndASwitchedOffObjectIsSilent()
    {
        _source.Play();
        // No samples are pulled here, so the end after one second has to come from the frames
        // alone: 0.9 is before it, 0.9 + 0.2 past it.
        _stage.Frame(0.9);
        Assert.True(_source.IsPlaying);
        _stage.Frame(0.2);
        Assert.False(_source.IsPlaying);
        _source.Loop = true;
        _source.Play();
        _stage.Frame(3.5);
        Assert.True(_source.IsPlaying);
        _source.Owner.SetActive(false);
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void ALongSoundLeavesTheMemoryWhenNobodyPlaysIt()
    {
        (_source.Clip, _source.SpatialBlend, _source.Loop) = (_stage.Assets.Load<AudioClip>("test/hum"), 0, true);

        _source.Play();
        AwaitSound();
        // The clip is still playing during this tidying, so its samples must stay and the hum must
        // not be made again.
        _stage.Assets.Tidy(GC.Collect);
        AwaitSound();
        Assert.Equal(1, Hums);

        _source.Stop();
        // Lets the mixer run on after the stop, so that nothing still plays the clip when the
        // assets are tidied. Playing it again must then make it a second time.
        _output.Loudness(0.1f);
        _stage.Assets.Tidy(GC.Collect);
        _source.Play();
        AwaitSound();
        Assert.Equal(2, Hums);

        void AwaitSound() => Assert.True(SpinWait.SpinUntil(() => _output.Loudness(0.01f).Left > 0.1f, 60_000));
    }

    [Fact]
    public void WithoutADeviceTheGameSaysSoOnceAndPlaysOn()
    {
        var stage = new Stage();
        var lines = new List<string>();
        // Listens before the first Open, which would otherwise write its line unheard. Two failed
        // openings must leave one line.
        stage.Log.Written += (_, text, _) => lines.Add(text);
        stage.Audio.Open(new Output { IsThere = false });
        stage.Audio.Open(new Output { IsThere = false });
        var source = new SceneObject(stage, "bell").Add<AudioSource>(made => made.Clip = Tone(1));
        source.Play();
        stage.Frame(0.1);
        Assert.True(source.IsPlaying);
        Assert.Equal(["There is no sound device: the game plays on silently."], lines);
    }

    [Fact]
    public void AllRecipesMakeSomethingThatCanBeHeard()
    {
        foreach (var address in (string[])["snd/step(on=Stone)", "snd/hit(of=Metal)", "snd/chop", "snd/swing", "snd/click", "snd/refuse", "snd/open",
            "snd/close", "snd/pickup", "snd/success", "snd/chest", "snd/wind", "snd/birds", "snd/fire", "snd/music(tempo=240, drums=1)",
            "snd/rustle", "snd/whoosh", "snd/break", "snd/hammer", "snd/bang", "snd/glide(grit=1)", "snd/gulp", "snd/munch", "snd/engine",
            "snd/ticks", "snd/jingle(0 4, Horn)", "snd/scenery(1, 1, 1, 1, 1, 1, 1)", .. Enum.GetNames<Throat>().Select(throat => $"snd/cry({throat})")])
        {
            var clip = _stage.Assets.Load<AudioClip>(address);
            Assert.True(clip is { Length: > 0.05f }, address);
            _source.Clip = clip;
            _source.SpatialBlend = 0;
            _source.Play();
            // Long ones are still being made and are silent until then.
            Assert.True(SpinWait.SpinUntil(() => _output.Loudness(clip.Length / 2) is { Left: > 0.01f, Right: > 0.01f }, 120_000), address);
            _source.Stop();
            _output.Loudness(0.1f);
        }
    }

    /// <summary>So many were made.</summary>
    private static int Hums { get; set; }

    /// <summary>
    /// The count goes up inside the delayed function, so it counts makings of the samples and not
    /// loads of the clip.
    /// </summary>
    [Recipe("test/hum")]
    private static AudioClip Hum() => AudioClip.Later(12, 1, 100, static () =>
    {
        Hums++;
        return [.. Enumerable.Repeat(0.5f, 1200)];
    });

    /// <summary>The loudest sample on each side.</summary>
    private (float Left, float Right) Hear(Vector3 from)
    {
        _source.Transform.Position = from;
        _source.Play();
        var heard = _output.Loudness(0.1f);
        _source.Stop();
        // Pulls once more after the stop and throws the samples away, so that no rest of this
        // sound gets into the next measurement.
        _output.Loudness(0.1f);
        return heard;
    }

    /// <summary>
    /// A sine with a peak of 0.5 that begins at zero. A step of 0.06 radians at 44100 samples a
    /// second is about 421 Hz.
    /// </summary>
    private static AudioClip Tone(float seconds) =>
        new([.. Enumerable.Range(0, (int)(seconds * 44100)).Select(i => 0.5f * MathF.Sin(i * 0.06f))]);

    private sealed class Output : IAudioOutput
    {
        private AudioFiller? _fill;

        public bool IsThere { get; init; } = true;

        public bool Start(AudioFiller fill)
        {
            _fill = fill;
            return IsThere;
        }

        /// <summary>
        /// Samples alternate left and right, so even indices are left. The maximum is taken without
        /// the sign, so silence gives 0. The time must cover at least one frame, as Max throws on
        /// an empty sequence.
        /// </summary>
        public (float Left, float Right) Loudness(float seconds)
        {
            var samples = new float[(int)(seconds * 44100) * 2];
            _fill!(samples, 44100);
            return (samples.Where((_, i) => i % 2 == 0).Max(), samples.Where((_, i) => i % 2 == 1).Max());
        }

        public float[] Take(int frames, int rate)
        {
            var samples = new float[frames * 2];
            _fill!(samples, rate);
            return samples;
        }

        public void Dispose()
        {
        }
    }
}
