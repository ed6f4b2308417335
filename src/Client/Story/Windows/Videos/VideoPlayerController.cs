using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Animation;
using Murvel.Platform.Audio;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Story;

/// <summary>
/// Plays a "video": a template of <c>videos/</c> with a camera and a timeline of its own, drawn into a texture. The game's sounds
/// are silent meanwhile.
/// </summary>
public sealed class VideoPlayerController : ControllerBase
{
    [Authored] private RenderTextureImage _output;

    private GameManager _manager = null!;
    private TimelineDirector? _clip;

    /// <summary>It came to its end, was stopped, or could not be played.</summary>
    public event Action? OnVideoFinished;

    /// <summary>Seconds into the clip.</summary>
    public double CurrentTime => _clip?.Time ?? 0;

    public void Init(GameManager manager) => _manager = manager;

    /// <param name="volume">Of the clip's own sounds; a negative one leaves them as they are.</param>
    public void PlayVideoClip(string videoPath, float volume, bool muteMusicWhilePlaying)
    {
        Stage.Log.Info($"VideoPlayer PlayVideoClip:{videoPath}");
        _clip = _manager.AssetManager.Instantiate<TimelineDirector>($"videos/{videoPath}", _manager.Owner);
        if (_clip?.Owner.Down<Camera>().FirstOrDefault() is not { } camera)
        {
            Stage.Log.Info($"VideoPlayer ErrorReceived {(_clip is null ? "no clip" : "no camera")}");
            StopVideoClip();
            return;
        }

        var sound = _manager.SoundManager;
        foreach (var source in _clip.Owner.Down<AudioSource>(inactive: true))
            source.Volume = sound.IsSoundMute ? 0 : volume < 0 ? source.Volume : volume;
        sound.SetSoundMute(true);
        sound.SetMusicMute(sound.IsMusicMute || muteMusicWhilePlaying);
        _output.Init(camera, _manager.QualityManager);
        _output.TryCreateRenderTexture();
        _clip.Stopped += VideoFinished;
        _clip.Play();
    }

    public void StopVideoClip()
    {
        Stage.Log.Info($"VideoPlayer Stopped {_clip?.Owner.Name}");
        VideoFinished();
    }

    /// <summary>Ends it without telling anyone. Sounds come back as the player has set them.</summary>
    public void Release()
    {
        if (_clip is not { } clip)
            return;
        _clip = null;
        clip.Stopped -= VideoFinished;
        clip.Owner.SetActive(false);
        clip.Owner.Destroy();
        _output.Dispose();
        _manager.SoundManager.SetSoundMute(Stage.Preferences.GetInt(SoundManager.SoundMutePreference) > 0);
        _manager.SoundManager.SetMusicMute(Stage.Preferences.GetInt(SoundManager.MusicMutePreference) > 0);
    }

    private void VideoFinished()
    {
        Stage.Log.Info($"VideoPlayer  PlayFinished {_clip?.Owner.Name}");
        Release();
        OnVideoFinished?.Invoke();
    }
}
