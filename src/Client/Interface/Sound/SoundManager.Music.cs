/*
 * Plays music on a single source of its own and watches for its end. PlayMusic starts a clip once
 * it has loaded, FadeOutCurrentMusic lets a fade take over the volume, and UpdateMusic, run from
 * OnLateUpdate, notices the end and calls the matching callback. CurrentMusicId ties a load to its
 * request: after a stop or a request for another piece, the late clip is dropped.
 */
using Murvel.Client.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Audio;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <content>One piece of music at a time.</content>
public sealed partial class SoundManager
{
    private AudioSource? _music;
    private AudioFadeContext? _musicFade;
    private Action? _musicFadeOnComplete;
    private Action? _musicOnComplete;

    /// <summary>Of the music that is being loaded or played.</summary>
    public string? CurrentMusicId { get; private set; }

    public bool IsMusicPlaying => _music is { IsPlaying: true };

    public void PlayMusic(string soundName, bool loop, Action? onComplete = null)
    {
        if (!string.IsNullOrEmpty(soundName))
            PlayMusic(_manager?.References?.AudioViews[soundName], loop, onComplete);
    }

    /// <summary>The callback is called when music that doesn't loop has played to its end.</summary>
    public void PlayMusic(AudioView? audioView, bool loop, Action? onComplete = null)
    {
        if (audioView is null || _manager is null || _music is not { } music)
            return;

        CancelMusicFade();
        CancelMusicCompletion();
        CurrentMusicId = audioView.Id;
        var assets = _manager.AssetManager;
        assets.LoadAsync<AudioClip>(audioView.Path).Completed += handle =>
        {
            // Comes before the check, so that a clip which arrives too late is registered for
            // release as well.
            assets.AutoReleaseHandleOn(handle, ReleaseHandlePoint.OnSceneUnload);
            if (handle.Result is not { } clip || CurrentMusicId != audioView.Id)
                return;

            (music.Clip, music.Loop, music.Volume) = (clip, loop, audioView.Volume >= 0 ? audioView.Volume : 1);
            music.Play();
            // Set only now, since UpdateMusic takes a waiting callback with nothing playing for
            // the end of the music.
            _musicOnComplete = loop ? null : onComplete;
        };
    }

    /// <summary>The period is in seconds. While nothing plays yet, music that is being loaded still starts.</summary>
    public void FadeOutCurrentMusic(float period, Action? onComplete = null)
    {
        CancelMusicFade();
        if (_music is { IsPlaying: true } && period > 0)
        {
            (_musicFade, _musicFadeOnComplete) = (new AudioFadeContext(CurrentMusicId, _music, targetVolume: 0, period), onComplete);
            return;
        }

        // StopMusic clears CurrentMusicId, which would discard a clip still loading, so it is
        // called only for music that plays.
        if (IsMusicPlaying)
            StopMusic();
        onComplete?.Invoke();
    }

    public void StopMusic()
    {
        CancelMusicFade();
        CancelMusicCompletion();
        _music?.Stop();
        CurrentMusicId = null;
    }

    /// <summary>The music goes on as loud as it was before the fade.</summary>
    public void CancelMusicFade()
    {
        _musicFade?.AudioSource.Volume = _musicFade.StartVolume;
        (_musicFade, _musicFadeOnComplete) = (null, null);
    }

    public void CancelMusicCompletion() => _musicOnComplete = null;

    private void CreateMusicSource() => _music = new SceneObject(Stage, "AudioSource_music", Owner)
        .Add<AudioSource>(source => (source.Group, source.SpatialBlend) = (nameof(SoundType.Music), 0));

    private void UpdateMusic(float delta)
    {
        // With a fade, the end is its last step or the music stopping by itself; without one, only
        // a waiting callback makes the end matter.
        var isOver = _musicFade is not null ? !_musicFade.Advance(delta) || !IsMusicPlaying : _musicOnComplete is not null && !IsMusicPlaying;
        if (!isOver)
            return;

        // Read before StopMusic, which clears both callbacks, and called after it, so that a
        // callback can start new music without having it stopped.
        var onComplete = _musicFade is not null ? _musicFadeOnComplete : _musicOnComplete;
        StopMusic();
        onComplete?.Invoke();
    }
}
