/*
 * Schedules the world map's music ahead of time on the audio clock, so that tracks meet on a bar
 * whatever the frame rate. Init makes two sources and starts the first track. After that OnUpdate
 * queues the next loop shortly before the current one ends, while UpdateState cuts over at the
 * next bar when the way of travelling changes. Both hand over through StartView, which swaps the
 * sources, and PlayAt, which picks a random track from the current list.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Audio;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>
/// Plays the world map's music, which follows how the player travels. Tracks change and repeat on a bar: two sources take turns, and
/// each next track is scheduled on the clock of the sound device.
/// </summary>
public sealed class GlobalMapSoundtrackController : ControllerBase
{
    // Seconds.
    private const double InitialDelay = 1;
    /// <summary>
    /// How long before the end of a loop the next one is scheduled. It has to outlast a slow frame,
    /// or the start time would already have passed.
    /// </summary>
    private const double LoopOffset = 0.5;

    private readonly AudioSource[] _mainSources = new AudioSource[2];
    private int _nextMainSourceIndex;
    private GameManager? _manager;
    private GlobalMapSoundtrackDescription _description = null!;
    private GlobalMapMovementType _currentMovementType;
    private IReadOnlyList<AudioView> _currentLoopViews = [];
    /// <summary>
    /// The clock time at which the next loop begins.
    /// </summary>
    private double _nextLoopUpdate;
    /// <summary>
    /// The clock time at which the latest change of music takes effect. Until then a further change
    /// only replaces the waiting track.
    /// </summary>
    private double _lastTransitionEnd;
    /// <summary>
    /// The bar from which later bars are counted. It may lie ahead of Now.
    /// </summary>
    private double _lastSegmentStarted;

    /// <summary>What was scheduled last.</summary>
    public AudioClip? CurrentClip => _manager is null ? null : LastSource.Clip;

    private double Now => Stage.Audio.Now;

    /// <summary>
    /// StartView has already moved the index on, so the source used last is the other one.
    /// </summary>
    private AudioSource LastSource => _mainSources[1 - _nextMainSourceIndex];

    public void Init(GameManager manager, GlobalMapMovement globalMapMovement)
    {
        (_manager, _description) = (manager, manager.References!.GlobalMapSoundtrack);
        var road = globalMapMovement.RoadModel;
        Listen(road, nameof(road.OnArrived), () => SetMovementType(GlobalMapMovementType.None));
        Listen(road, nameof(road.OnMovementTypeChanged),
            (GlobalMapMovementType _, GlobalMapMovementType current) => SetMovementType(current));
        for (var i = 0; i < _mainSources.Length; i++)
        {
            _mainSources[i] = new SceneObject(Stage, "AudioSource", Owner)
                .Add<AudioSource>(static source => (source.Group, source.SpatialBlend) = (nameof(SoundType.Music), 0));
        }

        manager.SoundManager.StopMusic();
        // Must be set before SetMovementType, which counts bars from here. With segments longer
        // than the delay no whole segment is added, so the first track starts one second from now.
        _lastSegmentStarted = Now + InitialDelay;
        SetMovementType(road.LastMovementType);
        // Set only after the first track is scheduled. Were it set earlier, UpdateState would take
        // its early return, and neither the turn of the sources nor the loop time would be set.
        _lastTransitionEnd = Now + InitialDelay;
    }

    public void Dispose()
    {
        if (_manager is null)
            return;
        // With this null, OnUpdate does nothing and CurrentClip no longer reads a destroyed
        // source.
        _manager = null;
        EndListening();
        foreach (var source in _mainSources)
            source.Owner.Destroy();
    }

    protected override void OnUpdate()
    {
        if (_manager is null || Now < _nextLoopUpdate - LoopOffset)
            return;
        LastSource.SetScheduledEndTime(_nextLoopUpdate);
        StartView(_nextLoopUpdate);
        // Added to the planned time and not to Now, so late frames don't add up to a drift.
        _nextLoopUpdate += _description.SegmentLength * _description.LoopSegmentsCount;
    }

    private void SetMovementType(GlobalMapMovementType type)
    {
        _currentMovementType = type;
        UpdateState();
    }

    /// <summary>Goes over to the music for how the player travels now, at the next bar.</summary>
    public void UpdateState()
    {
        _currentLoopViews = _currentMovementType switch
        {
            GlobalMapMovementType.None => _description.StandAudioViews,
            GlobalMapMovementType.Walk => _description.WalkingAudioViews,
            GlobalMapMovementType.Run or GlobalMapMovementType.Boat => _description.RunningAudioViews,
            GlobalMapMovementType.Ride or GlobalMapMovementType.Wagon => _description.HorseAudioViews,
            _ => throw new ArgumentOutOfRangeException(nameof(_currentMovementType), _currentMovementType, null),
        };

        // A change that hasn't begun yet takes another track, and no second change follows it.
        if (Now < _lastTransitionEnd)
        {
            PlayAt(LastSource, _lastTransitionEnd);
            return;
        }

        // Rounds up to the next bar. With segments of 2 s, the last one begun at 10 and Now at 13,
        // 3 / 2 + 1 truncates to 2, so the change falls at 14. Exactly on a bar, at 14, it gives 3
        // and waits until 16.
        var segments = Math.Truncate((Now - _lastSegmentStarted) / _description.SegmentLength + 1);
        _lastSegmentStarted += _description.SegmentLength * segments;
        LastSource.SetScheduledEndTime(_lastSegmentStarted);
        _lastTransitionEnd = _lastSegmentStarted;
        StartView(_lastSegmentStarted);
        _nextLoopUpdate = _lastSegmentStarted + _description.SegmentLength * _description.LoopSegmentsCount;
    }

    private void StartView(double at)
    {
        PlayAt(_mainSources[_nextMainSourceIndex], at);
        _nextMainSourceIndex = 1 - _nextMainSourceIndex;
    }

    private void PlayAt(AudioSource source, double at)
    {
        // With no tracks for this way of travelling the source is left as it is and nothing is
        // scheduled.
        if (_currentLoopViews.Count == 0)
            return;
        var view = _currentLoopViews[Stage.Random.Range(0, _currentLoopViews.Count)];
        source.Clip = _manager!.AssetManager.Load<AudioClip>(view.Path);
        // A negative volume stands for full volume; 0 stays silent.
        source.Volume = view.Volume >= 0 ? view.Volume : 1;
        source.PlayScheduled(at);
    }
}
