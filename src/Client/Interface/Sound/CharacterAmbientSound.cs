/*
 * Drives one looping source for all the water zones that are registered. Adding or removing a zone
 * runs Evaluate, which picks the source's target place and starts the sound; moves of the
 * character then bring volume and place a step nearer to their targets. Init must come first for
 * anything to be heard, and Dispose unhooks the character and destroys the source.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Platform.Audio;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>The river that a character hears: it gets louder as the character nears the water, and comes from that side.</summary>
public sealed class CharacterAmbientSound(GameManager manager, CharacterModel character) : IDisposable
{
    public const string WaterAudioId = "brk_ambient_river";

    /// <summary>Metres beyond a zone at which its water falls silent.</summary>
    private const float WaterMinDistanceToHear = 10;

    /// <summary>Of the volume, and metres of the source, in a second.</summary>
    private const float ChangeRate = 5;

    private readonly Dictionary<TriggerEventManager, (Vector2 Place, float Size)> _waterPoints = [];
    private AudioSource? _waterAudioSource;
    /// <summary>
    /// Set once the sound has been asked for and cleared with the last zone, though the source may
    /// still be fading then.
    /// </summary>
    private bool _waterIsPlaying;
    private float _waterTargetVolume;
    private Vector3 _waterTargetSourcePosition;

    private Vector2 Ground => new(character.Position.X, character.Position.Z);

    /// <summary>Without this the character hears no water.</summary>
    public void Init()
    {
        _waterAudioSource = new SceneObject(manager.Stage, "Water audio").Add<AudioSource>(source =>
            (source.Loop, source.Volume, source.Group, source.MaxDistance) = (true, 0, nameof(SoundType.Ambient), 120));
        character.OnChangePosition += OnChangePosition;
    }

    public void Dispose()
    {
        character.OnChangePosition -= OnChangePosition;
        if (_waterAudioSource.Alive())
            _waterAudioSource.Owner.Destroy();
        (_waterAudioSource, _waterIsPlaying) = (null, false);
        _waterPoints.Clear();
    }

    public void AddWaterSoundZone(TriggerEventManager trigger)
    {
        var place = trigger.Transform.Position;
        _waterPoints[trigger] = (new Vector2(place.X, place.Z), trigger.Transform.Scale.Z);
        Evaluate();
    }

    public void RemoveWaterSoundZone(TriggerEventManager trigger)
    {
        _waterPoints.Remove(trigger);
        Evaluate();
    }

    /// <summary>
    /// Returns the target itself within one step, which prevents overshoot and a division by zero
    /// when both points coincide.
    /// </summary>
    private static Vector3 Towards(Vector3 from, Vector3 to, float step) =>
        Vector3.Distance(from, to) is var distance && distance <= step ? to : Vector3.Lerp(from, to, step / distance);

    private void Evaluate()
    {
        if (_waterAudioSource is null)
            return;
        if (_waterPoints.Count == 0)
        {
            (_waterTargetVolume, _waterIsPlaying) = (0, false);
            return;
        }

        var sum = Vector3.Zero;
        // Each zone gives a point one metre from its centre towards the character, at the
        // character's height; the source aims for their average.
        foreach (var (place, _) in _waterPoints.Values)
            sum += Towards(new Vector3(place.X, character.Position.Y, place.Y), character.Position, 1);
        _waterTargetSourcePosition = sum / _waterPoints.Count;
        if (_waterIsPlaying)
            return;

        // While it is silent it needn't travel there.
        if (_waterAudioSource.Volume == 0)
            _waterAudioSource.Transform.Position = _waterTargetSourcePosition;
        manager.SoundManager.PlaySound(WaterAudioId, _waterAudioSource);
        _waterIsPlaying = true;
    }

    private void OnChangePosition(Vector3 from, Vector3 to, bool byModel)
    {
        // Goes on after the last zone is gone until the volume has come down to zero.
        if (_waterAudioSource is not { } source || (!_waterIsPlaying && source.Volume <= 0))
            return;

        // With a delta of 0.02 s the step is 0.1, both of volume and of metres.
        var step = ChangeRate * manager.Stage.Time.Delta;
        source.Volume += Math.Clamp(_waterTargetVolume - source.Volume, -step, step);
        source.Transform.Position = Towards(source.Transform.Position, _waterTargetSourcePosition, step);
        // Starting from 10 makes the target 0 without zones. The nearest zone counts: with size 3
        // and range 11, 11 - 6 leaves 5 metres, so the volume aims for 0.5, which the next move
        // starts to apply.
        var distance = WaterMinDistanceToHear;
        foreach (var (place, size) in _waterPoints.Values)
            distance = Math.Min(distance, Math.Max(0, MathUtility.HeuristicRange(place.ToV3(0), Ground.ToV3(0)) - 2 * size));
        _waterTargetVolume = 1 - distance / WaterMinDistanceToHear;
    }
}
