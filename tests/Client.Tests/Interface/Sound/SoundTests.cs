/*
 * Runs the client against a server of its own and checks the SoundManager and the VibrationManager
 * by their effects. InitializeAsync empties the location and silences it, so that a test hears
 * just what it starts itself. Tests then ask for sounds, let time go by with Pass and look at the
 * sources that Playing finds. For vibration the class is itself the haptic plugin: it is handed in
 * with the settings and writes down each pattern it is given.
 */
using System.Numerics;
using System.Reflection;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Tests.Core;
using Murvel.Platform.Audio;
using Murvel.Platform.Objects;
using Murvel.Server;

namespace Murvel.Client.Tests.Interface;

public sealed class SoundTests : IAsyncLifetime, IHapticPlugin
{
    private const string Day = "sounds_ambient_day";
    private const string Night = "sounds_ambient_night";

    private readonly string _folder = Directory.CreateTempSubdirectory("murvel-sound").FullName;
    private readonly List<string> _haptics = [];
    private GameServer _server = null!;
    private StartedGame _game = null!;

    private SoundManager Sound => _game.Game.SoundManager;

    /// <summary>
    /// xUnit makes a new instance for each test, so server, data folder and client are new each
    /// time. The server has to run first because the client needs its address.
    /// </summary>
    public async ValueTask InitializeAsync()
    {
        _server = await GameServer.StartAsync(new GameServerOptions { DataFolder = Path.Combine(_folder, "server") });
        _game = new StartedGame(_server.Address, Path.Combine(_folder, "data"), settings => settings with { Haptics = this });

        // A location has sounds of its own.
        _game.AcceptTerms().UntilLoaded().Game.GameSceneManager.UnloadScene();
        // The sounds are stopped only once the scene is gone, since a location that is still there
        // could start its own again.
        _game.Until(() => _game.Game.GameSceneManager.CurrentScene is null);
        Sound.StopAllSound();
    }

    public async ValueTask DisposeAsync()
    {
        // The client goes before the server it talks to, and the folder last, as both keep their
        // data in it.
        _game.Dispose();
        await _server.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void WindowsAreHeardButNotTwiceInAMomentAndMutingLeavesTheMusic()
    {
        var ids = typeof(UiSounds).GetFields().Concat(typeof(UiSounds.SpiritCave).GetFields(BindingFlags.Public | BindingFlags.Static));
        Assert.All(ids, id => Assert.True(_game.Game.References!.AudioViews.ContainsKey((string)id.GetValue(null)!), id.Name));

        // The first two come in one frame: between frames, the server can put the clock right.
        foreach (var pause in new[] { 0, 0.15, 0.05 })
        {
            // The calls come at 0 s, again at 0 s and at 0.15 s. Two sources are expected below:
            // the repeat within the same moment is dropped, the one 0.15 s later is heard.
            _game.Game.DialogsManager.PlaySound(UiSounds.LevelUp);
            Pass(pause);
        }

        Sound.PlayMusic("music_battle", loop: true);
        Sound.PlayMusic("music_map_calm", loop: true);
        Pass(0.1);
        Sound.SetSoundMute(true);

        Assert.Equal([true, true], Playing(UiSounds.LevelUp).Select(source => source.Mute));
        Assert.False(Assert.Single(Playing("music_map_calm")).Mute);
    }

    [Fact]
    public void AmbienceFadesInThoughItsClipIsLateAndOneThatWasReplacedNeverStarts()
    {
        // No frame runs between this call and the next, so the cave is replaced before it can
        // begin.
        Sound.PlaySoundAmbient("sounds_ambient_cave", 0);
        Sound.PlaySoundAmbient(Day, 0);
        Pass(0.1);
        Sound.PlaySoundAmbient(Night, 2);
        Pass(1);
        // One second into a fade of two, both tracks are near one half. The range leaves room for
        // the frames that the clip takes to arrive.
        Assert.InRange(Assert.Single(Playing(Day)).Volume, 0.4, 0.6);
        Assert.InRange(Assert.Single(Playing(Night)).Volume, 0.4, 0.6);

        Pass(1.2);

        Assert.Equal(1, Assert.Single(Playing(Night)).Volume);
        Assert.Empty(Playing(Day).Concat(Playing("sounds_ambient_cave")));
    }

    [Fact]
    public void SoundsPlayAtTheirOwnPitchAndAPlacesTrackIsAsLoudAsItsViewSays()
    {
        for (var i = 0; i < 5; i++)
        {
            // With immediate set, repeats in one frame are all played: five rounds of two sounds
            // give the ten sources counted below.
            Sound.PlaySound("sounds_step_wood_1", null, is3D: true, immediate: true);
            Sound.PlaySound(UiSounds.Ding, null, is3D: false, immediate: true);
        }

        Sound.PlaySoundAmbient(Day, 0);
        Pass(0.1);

        var sources = Playing("sounds_step_wood_1").Concat(Playing(UiSounds.Ding)).ToList();
        Assert.Equal(10, sources.Count);
        Assert.All(sources, source => Assert.Equal((1, 1), (source.Pitch, source.Level)));
        var track = Assert.Single(Playing(Day));
        // Volume is what a fade moves and is full here; Level carries the loudness from the
        // sound's view.
        Assert.Equal((1, _game.Game.References!.AudioViews[Day].Volume), (track.Volume, track.Level));
    }

    [Fact]
    public void MusicCallsBackOnceAtItsEndOrWhenItHasFaded()
    {
        var calls = new List<string>();
        // The two seconds that follow have to outlast this clip, or its end would not be reported
        // before the next music takes over.
        Sound.PlayMusic(UiSounds.Ding, loop: false, () => calls.Add("end"));
        Pass(2);
        Sound.PlayMusic("music_battle", loop: false, () => calls.Add("cut off"));
        Pass(0.1);
        Sound.FadeOutCurrentMusic(0.5f, () => calls.Add("faded"));
        Pass(0.3);
        Assert.True(Sound.IsMusicPlaying);

        Pass(0.4);

        // The callback of the music that was faded out is not called, only that of the fade, and
        // "end" does not come a second time.
        Assert.Equal(["end", "faded"], calls);
        Assert.Equal((false, null), (Sound.IsMusicPlaying, Sound.CurrentMusicId));
    }

    [Fact]
    public void AFadeOutLeavesMusicAloneThatIsStillLoading()
    {
        Sound.PlayMusic("music_battle", loop: true);
        // Asked for in the same frame as the music, before any time has passed in which its clip
        // could arrive.
        Sound.FadeOutCurrentMusic(0.5f);
        Pass(0.1);

        Assert.True(Sound.IsMusicPlaying);
    }

    [Fact]
    public void TheRiverFadesWithTheDistanceAndACatchVibratesUnlessThePlayerSaysNo()
    {
        var character = _game.Game.Player!.Character;
        var zone = new SceneObject(_game.Stage, "zone").Add<TriggerEventManager>();
        using var ears = new CharacterAmbientSound(_game.Game, character);
        ears.Init();
        // Looked up after Init, when the root for the water has to exist; Single also fails if
        // there are two of them.
        var river = _game.Stage.Scenes.Active.Roots.Single(root => root.Name == "Water audio").Get<AudioSource>()!;
        ears.AddWaterSoundZone(zone);
        // Full at 2, silent at 12 and half at 7, midway between. The height climbs to 7 during the
        // steps, yet 2 metres away the volume is still 1, so only the level distance counts. At
        // volume 0 the source plays on.
        foreach (var (metres, volume) in new[] { (2, 1f), (7, 0.5f), (12, 0f) })
        {
            for (var step = 0; step < 8; step++)
            {
                character.SetPosition(new Vector3(metres, step, 0));
                Pass(0.05);
            }

            Assert.True(river.IsPlaying);
            Assert.Equal(volume, river.Volume, 3);
        }

        var vibration = _game.Game.VibrationManager;
        vibration.Vibrate(VibrationEvent.CatchSuccess);
        vibration.Vibrate("unknown");
        vibration.SetVibrationSettings(isDisable: true);
        vibration.Vibrate(VibrationEvent.CatchSuccess);
        // One pattern for four calls: the unknown event and the one after disabling add nothing,
        // and neither adds a "stop".
        Assert.Equal(["""{"version": 1,"duration": [60,80,140],"intensity": [140,0,255]}"""], _haptics);
    }

    string IHapticPlugin.GetDeviceInfo() => "";

    bool IHapticPlugin.IsSupported() => true;

    void IHapticPlugin.PlayHaptic(string patternJson) => _haptics.Add(patternJson);

    void IHapticPlugin.StopHaptic() => _haptics.Add("stop");

    /// <summary>
    /// The filter runs when the result is enumerated, so it sees the sources as they are then; use
    /// ToList to keep a moment.
    /// </summary>
    private IEnumerable<AudioSource> Playing(string id)
    {
        var clip = _game.Game.AssetManager.Load<AudioClip>(_game.Game.References!.AudioViews[id].Path);
        return Sound.Owner.Down<AudioSource>().Where(source => source.IsPlaying && source.Clip == clip);
    }

    private void Pass(double seconds)
    {
        _game.Game.Scope.Enter();
        // Time goes in frames of 0.05 s, so 0.15 gives three and 0 gives none. The small limit
        // keeps a rounding remainder from adding a frame.
        for (var left = seconds; left > 1e-6; left -= 0.05)
            _game.Stage.Frame(0.05);
    }
}
