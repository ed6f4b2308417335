/*
 * Lays a pooled segment whenever an update finds its character further than a segment's length
 * from the last point. Init prepares the light and, if so authored, picks the zone and starts the
 * laying. From then on Update_ lays, ticks and disposes segments, and sets light and sound from
 * those that are left. Laying needs both IsLeaveTrail and a trail description. FadeTrail only
 * begins the segments' end, so after a death Update_ has to go on running for them to disappear.
 */
using System.Numerics;
using Murvel.Model.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Lays a chain of harmful zones behind its character, of fire or of frost.</summary>
public sealed class FireTrailController : CharacterComponent
{
    [Authored] private FireTrailSegment _segmentPrefab;

    /// <summary>Its authored intensity is that of a full trail.</summary>
    [Authored] private PointLight? _fireLight;
    [Authored] private int _segmentsAffectLight = 5;

    /// <summary>It lays the zone trigger that has its avatar's id from the start.</summary>
    [Authored] private bool _initOnStart = true;

    /// <summary>Shown from the first segment on.</summary>
    [Authored] private SceneObject? _activePartsOnInit;

    /// <summary>The oldest is first.</summary>
    private readonly List<FireTrailSegment> _segments = [];
    private TrailZoneTriggerDescription? _description;
    private Vector3 _lastSegmentPosition;
    private float _lightFromSegment;
    private AudioView? _audioView;
    private AudioView? _playing;

    public int SegmentCount => _segments.Count;

    /// <summary>
    /// Turning it on measures from the present place, so ground covered while it was off gets no
    /// segment. Setting true again changes nothing.
    /// </summary>
    [NotAuthored]
    public bool IsLeaveTrail
    {
        get;
        set
        {
            if (value && !field)
                _lastSegmentPosition = Transform.Position;

            field = value;
        }
    }

    public override void Init(GameCharacterController character)
    {
        base.Init(character);
        // The share of one segment: an authored intensity of 10 over 5 segments gives 2, so three
        // segments with a multiplier of 1 shine at 6.
        _lightFromSegment = (_fireLight?.Intensity ?? 0) / _segmentsAffectLight;
        _fireLight?.Intensity = 0;
        if (!_initOnStart)
            return;

        SetZoneTrigger(character.References.ZoneTriggerDescriptions.GetValueOrDefault(Model.AvatarId));
        IsLeaveTrail = !Model.IsDead;
    }

    /// <summary>Any other kind than a trail lays nothing.</summary>
    public void SetZoneTrigger(ZoneTriggerDescription? zoneTrigger) => _description = zoneTrigger as TrailZoneTriggerDescription;

    /// <summary>The sound loops for as long as there is a trail.</summary>
    public void PlaySound(AudioView? view, bool play) => _audioView = play ? view : null;

    public void FadeTrail() => _segments.ForEach(static segment => segment.StartFade());

    public override void Update_()
    {
        // At most one segment comes per call: a move of 4 m with a length of 1.5 lays one, and
        // measuring starts again from there.
        if (IsLeaveTrail && _description is not null && Vector3.Distance(Transform.Position, _lastSegmentPosition) > _segmentPrefab.Length)
            LaySegment(_description);

        var light = 0f;
        // Backwards, so that RemoveAt shifts only segments already ticked. The newest alone give
        // light: of 7 with 5 affecting it, indexes 2 to 6.
        for (var i = _segments.Count - 1; i >= 0; i--)
        {
            var segment = _segments[i];
            segment.Tick();
            if (segment.State == FireTrailSegmentState.DisappearanceCompleted)
            {
                segment.Dispose();
                _segments.RemoveAt(i);
            }
            else if (i >= _segments.Count - _segmentsAffectLight)
            {
                light += segment.FireLightIntensityMul;
            }
        }

        _fireLight?.Intensity = light * _lightFromSegment;
        SetSound(_segments.Count > 0 ? _audioView : null);
    }

    public override void Dispose()
    {
        SetSound(null);
        _activePartsOnInit?.SetActive(false);
        _segments.ForEach(static segment => segment.Dispose());
        _segments.Clear();
        base.Dispose();
    }

    protected override void OnDeath()
    {
        FadeTrail();
        IsLeaveTrail = false;
    }

    private void LaySegment(TrailZoneTriggerDescription description)
    {
        var segment = Character.GameManager.CacheManager.Take(_segmentPrefab, Character.BattleController.LocationController.Owner);
        segment.Transform.Position = Transform.Position;
        // Must come before _lastSegmentPosition moves up, or the segment would look at its own
        // place instead of the previous point.
        segment.Transform.LookAt(_lastSegmentPosition);
        segment.Init(Character, description);
        _segments.Add(segment);
        _lastSegmentPosition = Transform.Position;
        _activePartsOnInit?.SetActive(true);
    }

    private void SetSound(AudioView? sound)
    {
        // Update_ comes here each time, so without this return the loop would stop and start again
        // with every update.
        if (sound == _playing)
            return;

        if (_playing is not null)
            Character.GameManager.SoundManager.StopLoopSound(_playing);

        if ((_playing = sound) is not null)
            Character.GameManager.SoundManager.PlayLoopSound(sound, Transform, is3D: true);
    }
}
