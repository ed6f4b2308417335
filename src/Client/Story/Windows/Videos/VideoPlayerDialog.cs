/*
 * Looks up a video record by the context's id when shown, has the VideoPlayerController play its
 * file, and on each update picks the subtitle for the clip's current time. The clip's end, a
 * failed start and the time limit all lead to OnVideoFinished, which calls Hide. OnHide then
 * releases the player, which raises no further event, and defers the close callbacks.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Story;

/// <summary>Fills the screen with a video and its subtitles, and closes at its end.</summary>
[TypeKey<DialogController>(VideoPlayerDialog.Id)]
public sealed class VideoPlayerDialog : DialogPanelController
{
    public const string Id = "video_player";

    [Authored] private Text _subtitlesLabel;
    [Authored] private VideoPlayerController _videoPlayerController;

    private VideoPlayerDialogContext _context = new("game_start");
    private VideoDescription? _videoDescription;
    private Action? _onHide;
    private double _playingStartTs;

    public override bool ShowRightPanel => false;

    public override bool ShowLeftPanel => false;

    /// <summary>Runs once, the next time that it closes.</summary>
    public void AddOnHideCallback(Action callback) => _onHide += callback;

    protected override bool TrySetContext(DialogContext context)
    {
        // A context of another type is refused, and the one held before stays in place.
        _context = context as VideoPlayerDialogContext ?? _context;
        return context is VideoPlayerDialogContext;
    }

    protected override DialogContext MakeDefaultContext() => new VideoPlayerDialogContext("game_start");

    protected override void OnInit()
    {
        _videoPlayerController.Init(_manager);
        Listen(_videoPlayerController, nameof(_videoPlayerController.OnVideoFinished), Hide);
    }

    protected override void OnShow()
    {
        var video = _videoDescription = _manager.References!.Videos[_context.VideoId];
        _playingStartTs = _manager.TsNow.Now;
        _subtitlesLabel.Term = null;
        if (video.MusicSoundId.Length > 0)
            _manager.SoundManager.PlayMusic(video.MusicSoundId, loop: false, OnExternalMusicCompleted);
        // Music is muted only for a record without a track of its own, or the track started above
        // would be silent. A missing clip or camera raises OnVideoFinished within this call, so
        // the fields above must be set before it.
        _videoPlayerController.PlayVideoClip(video.VideoFileName, _context.OverrideVolume ?? video.Volume, video.MusicSoundId.Length == 0);
    }

    protected override void OnHide()
    {
        var onHide = _onHide;
        (_videoDescription, _onHide) = (null, null);
        _videoPlayerController.Release();

        // They may open the next window, which the host would close again together with this one.
        _manager.DeferredCall(0, _context.OnClose + onHide ?? (static () => { }));
    }

    protected override void OnNativeReturn()
    {
    }

    protected override void OnUpdate()
    {
        if (_videoDescription is not { } video)
            return;
        var term = SubtitleAt(video, _videoPlayerController.CurrentTime);
        if (term != _subtitlesLabel.Term)
            _subtitlesLabel.Term = term;
        // Counts from OnShow by TsNow rather than by the clip's time, so a clip that stands still
        // is ended too.
        if (_manager.TsNow.Now - _playingStartTs > video.MaxDuration)
            _videoPlayerController.StopVideoClip();
    }

    private static string? SubtitleAt(VideoDescription video, double time)
    {
        for (var i = 0; i < video.Subtitles.Count; i++)
        {
            // Both ends count and the first match wins: with entries 0 to 2 and 2 to 4, time 2
            // gives the first. Between entries the result is null, which clears the label.
            if (video.Subtitles[i].StartTime <= time && time <= video.Subtitles[i].EndTime)
                return video.Subtitles[i].Text;
        }

        return null;
    }

    private void OnExternalMusicCompleted()
    {
        if (_manager is { BattleController: { } battle } && _manager.DialogsManager.GetFullscreenDialog() is CustomizationDialog)
            _manager.SoundManager.PlayMusic(battle.Location.Description.MusicTheme, loop: true);
    }
}
