using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Audio;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Interface;

/// <summary>Plays all that is heard: effects on a pool of sources, one piece of music and one ambient track.</summary>
public sealed partial class SoundManager : ManagerBase
{
    public const string SoundMutePreference = "mute";
    public const string MusicMutePreference = "music_mute";

    /// <summary>In hundredths of the full volume.</summary>
    public const string SoundVolumePreference = "sound_volume";
    public const string MusicVolumePreference = "music_volume";

    private const string DefaultVolumeVar = "DefaultVolume";
    private const string MusicVolumeVar = "MusicVolume";
    private const string AmbientVolumeVar = "AmbientVolume";
    private const int InitialSources = 30;

    /// <summary>Seconds in which an interface sound isn't repeated.</summary>
    private const float UiRepeatGuard = 0.1f;

    // By AudioView.AudioSourceSettings. The listener is the camera, some 14 m from the player, so nothing fades that near.
    private static readonly AudioSourceSettings[] AudioSourceSettingsList =
    [
        new(40, Curve.Line(0.38f, 1, 1, 0)),
        new(26, Curve.Line(0.55f, 1, 1, 0)),
        new(90, Curve.Line(0.25f, 1, 1, 0)),
    ];

    private readonly List<AudioSource> _audioSources = [];
    private readonly List<AudioSource> _playingSources = [];
    private readonly List<AudioSource> _customSources = [];
    private readonly Queue<AudioSource> _pool = [];
    private readonly Dictionary<string, AudioClip> _poolClip = [];
    private readonly Dictionary<string, double> _lastUiSoundTs = [];
    private readonly Dictionary<string, double> _lastPlayTs = [];

    private GameManager? _manager;
    private AudioListener? _ownListener;
    private AudioListener? _currentAudioListener;
    private (float Sound, float Music, float Ambient) _defaultVolumes;

    public bool IsSoundMute { get; private set; }

    public bool IsMusicMute { get; private set; }

    public WeatherAmbient WeatherAmbient { get; private set; } = null!;

    /// <summary>Nothing is heard before the design data and the clock are there.</summary>
    private bool IsReady => _manager is { References: not null, TsNow: not null };

    public void Init(GameManager manager)
    {
        _manager = manager;
        WeatherAmbient = new WeatherAmbient(manager);
        for (var i = 0; i < InitialSources; i++)
            _pool.Enqueue(CreatePooledSource());
        CreateMusicSource();
        _currentAudioListener = _ownListener = Owner.Add<AudioListener>();
        var mixer = Stage.Audio;
        _defaultVolumes = (mixer.GetParameter(DefaultVolumeVar), mixer.GetParameter(MusicVolumeVar), mixer.GetParameter(AmbientVolumeVar));
        UpdateMutedState();
    }

    /// <param name="listener">Null for the manager's own.</param>
    public void SetListener(AudioListener? listener)
    {
        if (_currentAudioListener.Alive())
            _currentAudioListener.Enabled = false;
        _currentAudioListener = listener ?? _ownListener;
        _currentAudioListener?.Enabled = true;
        UpdateMutedState();
    }

    /// <summary>Mutes what the player's preferences say.</summary>
    public void UpdateMutedState()
    {
        SetSoundMute(Stage.Preferences.GetInt(SoundMutePreference) > 0);
        SetMusicMute(Stage.Preferences.GetInt(MusicMutePreference) > 0);
    }

    /// <returns>The share of the full volume that the player has chosen.</returns>
    public float GetVolume(string preference) => Math.Clamp(Stage.Preferences.GetInt(preference, 100), 0, 100) / 100f;

    public void SetVolume(string preference, float share)
    {
        Stage.Preferences.Set(preference, (int)MathF.Round(share * 100));
        UpdateMutedState();
    }

    public void SetSoundMute(bool mute)
    {
        IsSoundMute = mute;
        Stage.Audio.SetParameter(AmbientVolumeVar, mute ? AudioMixer.Silence : Turned(_defaultVolumes.Ambient, SoundVolumePreference));
        Stage.Audio.SetParameter(DefaultVolumeVar, mute ? AudioMixer.Silence : Turned(_defaultVolumes.Sound, SoundVolumePreference));
        foreach (var source in _audioSources.Concat(_customSources).Where(source => source.Group != nameof(SoundType.Music)))
            source.Mute = mute;
    }

    public void SetMusicMute(bool mute)
    {
        IsMusicMute = mute;
        Stage.Audio.SetParameter(MusicVolumeVar, mute ? AudioMixer.Silence : Turned(_defaultVolumes.Music, MusicVolumePreference));
        _music?.Mute = mute;
        foreach (var source in _audioSources.Where(source => source.Group == nameof(SoundType.Music)))
            source.Mute = mute;
    }

    public string GetAudioMixerGroup(SoundType soundType, string mixerGroupName) =>
        Stage.Audio.Groups.ContainsKey(mixerGroupName) ? mixerGroupName : Enum.GetName(soundType)!;

    public void PlayClickSound() => PlaySound(UiSounds.Click);

    /// <summary>Plays an interface sound: everywhere alike, and not twice in a moment.</summary>
    public void PlaySound(string audioViewId, bool immediate = false)
    {
        if (_manager?.TsNow is { } clock)
        {
            if (_lastUiSoundTs.TryGetValue(audioViewId, out var last) && clock.Now - last < UiRepeatGuard)
                return;
            _lastUiSoundTs[audioViewId] = clock.Now;
        }

        LoadAndPlay(new AudioRequestContext(audioViewId), immediate);
    }

    public void PlaySound(AudioView? audioView, bool immediate = false)
    {
        if (audioView is not null)
            PlaySound(audioView.Id, immediate);
    }

    /// <summary>Plays on a source of the caller's, whose volume stays the caller's; the view's comes on top.</summary>
    public void PlaySound(string soundName, AudioSource customAudioSource) =>
        LoadAndPlay(new AudioRequestContext(soundName, CustomAudioSource: customAudioSource), immediate: false);

    /// <param name="soundName">The id of its view.</param>
    /// <param name="followSoundPlacer">Gives the place at the start; the sound doesn't move with it.</param>
    /// <param name="is3D">Whether it comes from its place.</param>
    /// <param name="immediate">Whether a clip that isn't cached is loaded in this frame.</param>
    /// <param name="soundType">Chooses the mixer group, unless the view names one.</param>
    /// <param name="soundPosition">The place, if there is no placer.</param>
    /// <param name="loop">Whether it repeats until it is stopped.</param>
    /// <param name="volume">Counts if the view has none.</param>
    public void PlaySound(
        string soundName, Transform? followSoundPlacer, bool is3D, bool immediate = false, SoundType soundType = SoundType.Default,
        Vector3 soundPosition = default, bool loop = false, float volume = 1) =>
        LoadAndPlay(new AudioRequestContext(soundName, followSoundPlacer, soundPosition, is3D, loop, volume, soundType), immediate);

    public void PlaySound(
        AudioView? audioView, Transform? followSoundPlacer, bool is3D, bool immediate = false, SoundType soundType = SoundType.Default,
        Vector3 soundPosition = default, bool loop = false, float volume = 1) =>
        PlaySound(audioView?.Id ?? "", followSoundPlacer, is3D, immediate, soundType, soundPosition, loop, volume);

    public void PlayLoopSound(string soundName, Transform? followSoundPlacer, bool is3D, float volume = 1) =>
        PlaySound(soundName, followSoundPlacer, is3D, immediate: true, loop: true, volume: volume);

    public void PlayLoopSound(AudioView? audioView, Transform? followSoundPlacer, bool is3D) =>
        PlayLoopSound(audioView?.Id ?? "", followSoundPlacer, is3D);

    /// <summary>Stops one of the sources that play the sound.</summary>
    public void StopLoopSound(string soundName) => SourcesPlaying(soundName).FirstOrDefault()?.Stop();

    public void StopLoopSound(AudioView? audioView) => StopLoopSound(audioView?.Id ?? "");

    /// <summary>For the end of a scene. No callback of the music is called.</summary>
    public void StopAllSound()
    {
        StopMusic();
        _fadeContexts.Clear();
        _ambientSound = null;
        _poolClip.Clear();
        _playingSources.Clear();
        _pool.Clear();
        _audioSources.ForEach(Recycle);
    }

    protected override void OnUpdate()
    {
        for (var i = _customSources.Count - 1; i >= 0; i--)
        {
            if (_customSources[i].Alive() && _customSources[i].IsPlaying)
                continue;
            _customSources[i].Clip = null;
            _customSources.RemoveAt(i);
        }
    }

    protected override void OnLateUpdate()
    {
        UpdateMusic(Stage.Time.Delta);
        UpdateFades(Stage.Time.Delta);
    }

    private IEnumerable<AudioSource> SourcesPlaying(string soundName) =>
        _poolClip.TryGetValue(soundName, out var clip) ? _audioSources.Where(source => source.IsPlaying && source.Clip == clip) : [];

    private void LoadAndPlay(in AudioRequestContext request, bool immediate)
    {
        if (!IsReady || string.IsNullOrEmpty(request.SoundName))
            return;
        if (!_manager!.References!.AudioViews.TryGetValue(request.SoundName, out var view))
        {
            Stage.Log.Info("sound not found - " + request.SoundName);
            return;
        }

        var now = _manager.TsNow.Now;
        if (now - _lastPlayTs.GetValueOrDefault(view.Id) < view.Delay)
            return;

        _lastPlayTs[view.Id] = now;
        if (_poolClip.TryGetValue(view.Id, out var clip))
            Play(clip, view, request);
        else if (immediate)
            Play(_manager.AssetManager.Load<AudioClip>(view.Path), view, request);
        else
            PlayWhenLoaded(view, request);
    }

    private void PlayWhenLoaded(AudioView view, AudioRequestContext request)
    {
        var assets = _manager!.AssetManager;
        assets.LoadAsync<AudioClip>(view.Path).Completed += handle =>
        {
            // An ambient track that was replaced meanwhile would never be stopped.
            if (!IsDestroyed && (request.AmbientFade is null || request.SoundName == _ambientSound))
                Play(handle.Result, view, request);
            assets.AutoReleaseHandleOn(handle, ReleaseHandlePoint.OnSceneUnload);
        };
    }

    private void Play(AudioClip? clip, AudioView view, in AudioRequestContext request)
    {
        if (clip is null)
            return;

        _poolClip[view.Id] = clip;
        RecycleFinished();
        if (request.CustomAudioSource is { } custom)
        {
            (custom.Clip, custom.Mute) = (clip, IsSoundMute);
            if (!_customSources.Contains(custom))
                _customSources.Add(custom);
            custom.Play();
            return;
        }

        var settings = AudioSourceSettingsList[view.AudioSourceSettings];
        var source = _pool.TryDequeue(out var free) ? free : CreatePooledSource();
        _playingSources.Add(source);
        source.Enabled = true;
        // An ambient track's volume belongs to its fades.
        var isAmbient = request.AmbientFade is not null;
        source.Volume = view.Volume >= 0 && !isAmbient ? view.Volume : request.Volume;
        source.Level = isAmbient && view.Volume >= 0 ? view.Volume : 1;
        source.Pitch = 1;
        source.Mute = request.SoundType == SoundType.Music ? IsMusicMute : IsSoundMute;
        source.SpatialBlend = request.Is3D ? 1 : 0;
        (source.MaxDistance, source.Rolloff) = (settings.MaxDistance, settings.CustomCurve);
        (source.Clip, source.Loop, source.Group) = (clip, request.Loop, GetAudioMixerGroup(request.SoundType, view.MixerGroup));
        source.Transform.Position = request.FollowSoundPlacer.Alive() ? request.FollowSoundPlacer.Position : request.SoundPosition;
        source.Play();
        if (request.AmbientFade > 0)
            _fadeContexts.Add(new AudioFadeContext(view.Id, source, targetVolume: 1, request.AmbientFade.Value));
    }

    /// <summary>Half of the way sounds half as loud, which is ten decibels less.</summary>
    private float Turned(float decibels, string preference) =>
        GetVolume(preference) is > 0 and var share ? decibels + 33 * MathF.Log10(share) : AudioMixer.Silence;

    private void RecycleFinished()
    {
        for (var i = _playingSources.Count - 1; i >= 0; i--)
        {
            if (_playingSources[i].IsPlaying)
                continue;
            Recycle(_playingSources[i]);
            _playingSources.RemoveAt(i);
        }
    }

    private void Recycle(AudioSource source)
    {
        // Its fade must not go on with the next sound.
        CancelFade(source);
        (source.Enabled, source.Clip) = (false, null);
        _pool.Enqueue(source);
    }

    private AudioSource CreatePooledSource()
    {
        var source = new SceneObject(Stage, "AudioSource", Owner).Add<AudioSource>(made => made.Enabled = false);
        _audioSources.Add(source);
        return source;
    }

    /// <summary>A sound to be started once its clip is there. An ambient track has the seconds in which it fades in.</summary>
    private readonly record struct AudioRequestContext(
        string SoundName, Transform? FollowSoundPlacer = null, Vector3 SoundPosition = default, bool Is3D = false, bool Loop = false,
        float Volume = 1, SoundType SoundType = SoundType.Default, AudioSource? CustomAudioSource = null, float? AmbientFade = null);
}
