/*
 * Shows videos through the fullscreen dialog and counts how often its callback runs, which must be
 * exactly once whether the video plays to its end or has no file. The timings follow the intro:
 * each Pass moves on to the next subtitle that is checked.
 */
using Murvel.Client.Interface;
using Murvel.Client.Story;
using Murvel.Platform.Input;

namespace Murvel.Client.Tests.Story;

public sealed class VideoTests
{
    [Fact]
    public void TheIntroPlaysWithItsSubtitlesAndLeavesTheSoundAsThePlayerSetIt()
    {
        using var play = PlaySession.AtHome();
        // Music is muted beforehand and sound isn't, so the last check can tell settings that were
        // put back from ones that were merely all switched on or off.
        play.Stage.Preferences.Set(SoundManager.MusicMutePreference, 1);
        play.Game.SoundManager.UpdateMutedState();
        var closed = 0;

        play.Game.DialogsManager.ShowFullscreenDialog(new VideoPlayerDialogContext("game_start", () => closed++));
        // Escape doesn't end the intro here: its first subtitle has to show right after.
        play.Pass(2.5).Picture("intro1").Press(Key.Escape);
        Assert.True(play.Shows("video_game_start_1".ToLocalized()));
        Assert.True(play.Game.SoundManager.IsSoundMute);
        play.Pass(5.5).Picture("intro2").Pass(3.4).Picture("intro3");
        Assert.True(play.Shows("video_game_start_3".ToLocalized()));
        play.Pass(2).Picture("intro4").Until(() => closed > 0, seconds: 2).Pass(1);

        Assert.Equal(1, closed);
        Assert.Null(play.TopWindow);
        Assert.True(play.Game.SoundManager is { IsMusicMute: true, IsSoundMute: false });
    }

    [Fact]
    public void AVideoThatIsMissingEndsAtOnce()
    {
        // The design names a video whose file can't be found, so the error is expected and the
        // dialog has to close within three frames.
        using var play = PlaySession.AtHome(options: new() { Design = """{ "videos": { "lost": { "video_file_name": "lost" } } }""" });
        play.ExpectError("videos/lost");
        var closed = 0;

        play.Game.DialogsManager.ShowFullscreenDialog(new VideoPlayerDialogContext("lost", () => closed++));
        play.Frames(3);

        Assert.Equal(1, closed);
        Assert.True(play.Battle.BattleUiController.IsInteractible);
    }
}
