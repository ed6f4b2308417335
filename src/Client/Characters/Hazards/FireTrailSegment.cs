using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Places;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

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
    private double _fadeTime;

    /// <summary>Metres to the next one.</summary>
    public float Length { get; set; } = 1.5f;

    public float FireLightIntensityMul { get; set; } = 1;

    public bool IsFading { get; private set; }

    public void Init(GameCharacterController owner, TrailZoneTriggerDescription description)
    {
        InnerInit(owner.GameManager);
        IsFading = false;
        _appearanceTime = Stage.Time.Now;
        _fadeTime = description.SegmentLifeTime > 0 ? Stage.Time.Now + description.SegmentLifeTime : double.PositiveInfinity;
        _triggerEventManager.Owner.SetActive(true);
        _triggerEventManager.Init(owner.BattleController, owner.Model, description.Id);
        Array.ForEach(_activeParticleSystems, static particles => particles.Play());
        Array.ForEach(_pausedParticleSystems, static particles => particles.Play());
    }

    /// <summary>False once it has died down.</summary>
    public bool Tick()
    {
        if (Stage.Time.Now > _fadeTime)
            StartFade();
        else if (!IsFading && Stage.Time.Now > _appearanceTime + _appearanceDuration)
            Array.ForEach(_pausedParticleSystems, static particles => particles.Pause());

        return Stage.Time.Now <= _fadeTime + _fadeDuration;
    }

    public void StartFade()
    {
        if (IsFading)
            return;

        (IsFading, _fadeTime) = (true, Stage.Time.Now);
        _triggerEventManager.Dispose();
        _triggerEventManager.Owner.SetActive(false);
        Array.ForEach(_pausedParticleSystems, static particles => particles.Play());
        Array.ForEach(_activeParticleSystems, static particles => particles.Stop());
    }

    public override void Dispose()
    {
        StartFade();
        base.Dispose();
    }
}
