/*
 * Keeps one ambient track current and runs the timed volume changes of pooled sources. A change of
 * track fades the old one out and asks LoadAndPlay for the new one, whose own fade is added by
 * Play once the clip is there. UpdateFades, run from OnLateUpdate, moves the fades on and drops
 * the finished ones.
 */
using Murvel.Platform.Audio;

namespace Murvel.Client.Interface;

/// <content>The ambient track, and fades.</content>
public sealed partial class SoundManager
{
    private readonly List<AudioFadeContext> _fadeContexts = [];
    private string? _ambientSound;

    /// <summary>Cross-fades to another track in so many seconds; null ends the current one at once.</summary>
    public void PlaySoundAmbient(string? nextAmbientSound, float transaction)
    {
        if (nextAmbientSound == _ambientSound)
            return;

        var crossFades = _ambientSound is not null && nextAmbientSound is not null && transaction > 0;
        if (_ambientSound is not null)
            FadeSound(_ambientSound, 0, crossFades ? transaction : 0);
        _ambientSound = nextAmbientSound;
        if (nextAmbientSound is null)
            return;

        // A fade of 0 seconds still differs from null, which marks the request as ambient: Play
        // then puts the view's volume into Level, and a clip that loads after the track was
        // replaced isn't played.
        var request = new AudioRequestContext(
            nextAmbientSound, Loop: true, Volume: crossFades ? 0 : 1, SoundType: SoundType.Ambient, AmbientFade: crossFades ? transaction : 0);
        LoadAndPlay(request, immediate: false);
    }

    public void MuteSoundAmbient(float transaction)
    {
        if (_ambientSound is not null)
            FadeSound(_ambientSound, 0, transaction);
        _ambientSound = null;
    }

    /// <summary>Fades all that plays the sound, over a period in seconds. What has faded to nothing stops.</summary>
    public void FadeSound(string soundName, float volume, float period)
    {
        _fadeContexts.RemoveAll(fade => fade.SoundName == soundName);
        foreach (var source in SourcesPlaying(soundName))
        {
            CancelFade(source);
            var fade = new AudioFadeContext(soundName, source, volume, period);
            // Advancing by 0 applies a period of 0 at once, so only a fade with time left joins
            // the list.
            if (fade.Advance(0))
                _fadeContexts.Add(fade);
        }
    }

    private void CancelFade(AudioSource source)
    {
        for (var i = _fadeContexts.Count - 1; i >= 0; i--)
        {
            if (_fadeContexts[i].AudioSource == source)
                _fadeContexts.RemoveAt(i);
        }
    }

    private void UpdateFades(float delta)
    {
        // Backwards, so that a removal doesn't shift those still to come.
        for (var i = _fadeContexts.Count - 1; i >= 0; i--)
        {
            if (!_fadeContexts[i].Advance(delta))
                _fadeContexts.RemoveAt(i);
        }
    }
}
