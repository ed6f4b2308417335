/*
 * Plays scenes through PlaySession and measures what can be heard in them. Loudness turns a sound
 * id into its clip and adds up the volume of the sources that are playing it. Spawn puts an effect
 * at the character; its sound is measured only after frames have run, and a last check reads the
 * session's log for sounds that were not found.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Audio;
using Murvel.Platform.Input;

namespace Murvel.Client.Tests.Interface;

/// <summary>What is heard while the game is played.</summary>
public sealed class SceneSoundTests
{
    [Fact]
    public void TheRiverIsHeardAtItsBankOnlyAndTheSurfAtTheCoast()
    {
        using var play = PlaySession.InMidGame();
        play.Travel("home_to_field").PutAt(new Vector3(-8.5f, 0, 4)).Hold(Key.W, 0.4);
        Assert.InRange(Loudness(play, CharacterAmbientSound.WaterAudioId), 0.3f, 1);

        play.PutAt(new Vector3(34, 0, 11)).Hold(Key.W, 0.6);
        Assert.Equal(0, Loudness(play, CharacterAmbientSound.WaterAudioId));

        play.Travel("canyon_to_coastline");
        // The weather is moved on by at most three steps of three hours, fewer if shore_clear
        // comes sooner; the surf is awaited afterwards in either case.
        for (var i = 0; i < 3 && play.Place.Weather.CurrentWeather.Id != "shore_clear"; i++)
            play.Skip(TimeSpan.FromHours(3).TotalSeconds).Pass(1.1);
        play.Until(() => Loudness(play, "sounds_ambient_coast") > 0);
    }

    [Fact]
    public void EffectsAreHeardAndNameNoSoundThatIsMissing()
    {
        using var play = PlaySession.AtHome();
        foreach (var (id, sound) in new[] { ("teleport", "sounds_teleport_charge"), ("arrival", "sounds_teleport_arrival") })
        {
            Spawn(play, id);
            Assert.NotEqual(0, Loudness(play.Frames(2), sound));
        }

        foreach (var id in play.References.FxViews.Keys)
            Spawn(play, id);
        play.Frames(2).Game.SoundManager.PlayLoopSound(TeleportTargetController.LoopSound, null, is3D: false);
        Assert.DoesNotContain(play.Log, line => line.Contains("sound not found"));
    }

    private static void Spawn(PlaySession play, string id) => FxSpawner.Spawn(
        new FxSpawnArgs { PrefabPath = play.References.FxViews[id].Prefab, Position = play.Character.Position, MoveTime = 1 });

    private static float Loudness(PlaySession play, string id)
    {
        // Sources are matched by clip, so the sum is 0 when none plays it and can pass 1 when
        // several do.
        var clip = play.Game.AssetManager.Load<AudioClip>(play.References.AudioViews[id].Path);
        return play.All<AudioSource>().Where(source => source.IsPlaying && source.Clip == clip).Sum(source => source.Volume);
    }
}
