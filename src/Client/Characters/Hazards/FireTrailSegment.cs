/*
 * Takes one zone of a trail from Init through repeated Ticks to Dispose, with State telling how
 * far it has come. Init arms the zone, starts the particles and sets State and the times anew,
 * since a pooled segment is used again. Tick compares the stage's clock with those times.
 * StartFade disarms the zone, whether Tick, the trail or Dispose calls it.
 */
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Places;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>
/// The order counts: StartFade takes Disappearance and what follows it as already fading.
/// </summary>
public enum FireTrailSegmentState
{
    Appearance,
    AppearanceCompleted,
    Idle,
    Disappearance,
    DisappearanceCompleted,
}

/// <summary>One pooled piece of a trail: it harms for its life time, then dies down.</summary>
public sealed class FireTrailSegment : PoolItemController
{
    [Authored] private ZoneTriggerEventManager _triggerEventManager;

    /// <summary>Seconds.</summary>
    [Authored] private float _fadeDuration = 2;
    [Authored] private float _appearanceDuration = 1;
    [Authored] private ParticleRenderer[] _activeParticleSystems = [];

    /// <summary>They stand still between its appearance and its end.</summary>
    [Authored] private ParticleRenderer[] _pausedParticleSystems = [];

    private double _appearanceTime;
    private double _scheduledFadeTime;
    private double _fadeTime;

    /// <summary>Metres to the next one.</summary>
    public float Length { get; set; } = 1.5f;

    public float FireLightIntensityMul { get; set; } = 1;

    public FireTrailSegmentState State { get; private set; }

    public void Init(GameCharacterController owner, TrailZoneTriggerDescription description)
    {
        InnerInit(owner.GameManager);
        (State, _appearanceTime) = (FireTrailSegmentState.Appearance, Stage.Time.Now);
        // Counted from Init, appearance included: with 5 s of life and 2 s of fade, the zone is
        // armed for about 5 s and the segment is done after about 7.
        _scheduledFadeTime = description.SegmentLifeTime > 0 ? Stage.Time.Now + description.SegmentLifeTime : double.PositiveInfinity;
        _triggerEventManager.Owner.SetActive(true);
        _triggerEventManager.Init(owner.BattleController, owner.Model, description.Id);
        Array.ForEach(_activeParticleSystems, static particles => particles.Play());
        Array.ForEach(_pausedParticleSystems, static particles => particles.Play());
    }

    /// <summary>Its owner disposes it once it has disappeared.</summary>
    public void Tick()
    {
        var now = Stage.Time.Now;
        if (State == FireTrailSegmentState.Appearance && now > _appearanceTime + _appearanceDuration)
            State = FireTrailSegmentState.AppearanceCompleted;
        // Goes on to Idle and the check below in the same call, so a life time shorter than the
        // appearance ends when the appearance does.
        if (State == FireTrailSegmentState.AppearanceCompleted)
        {
            Array.ForEach(_pausedParticleSystems, static particles => particles.Pause());
            State = FireTrailSegmentState.Idle;
        }

        if (State == FireTrailSegmentState.Idle && now > _scheduledFadeTime)
            StartFade();
        else if (State == FireTrailSegmentState.Disappearance && now > _fadeTime + _fadeDuration)
            State = FireTrailSegmentState.DisappearanceCompleted;
    }

    public void StartFade()
    {
        if (State >= FireTrailSegmentState.Disappearance)
            return;

        (State, _fadeTime) = (FireTrailSegmentState.Disappearance, Stage.Time.Now);
        _triggerEventManager.Dispose();
        _triggerEventManager.Owner.SetActive(false);
        // Tick paused these for Idle; now they move again, while the others stop.
        Array.ForEach(_pausedParticleSystems, static particles => particles.Play());
        Array.ForEach(_activeParticleSystems, static particles => particles.Stop());
    }

    public override void Dispose()
    {
        // Disarms the zone of a segment that is taken away in mid-life. For one that is fading
        // already it does nothing, so the trigger isn't disposed twice.
        StartFade();
        base.Dispose();
    }
}
