/*
 * Takes a pooled trap through the states of TrapState on the stage's clock. Init hides it, arms
 * its zone and listens for the zone's reaction; repeated Ticks then dissolve it in, wait, and
 * dissolve it out. StartFade ends the armed time, called by Tick when the life time is over or by
 * the zone's handler after a reaction. Enter keeps the visible parts, the idle effect and the
 * zone's object in step with the state.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>
/// Enter relies on the order: what comes before Disappearance is armed, the rest is sprung.
/// </summary>
public enum TrapState
{
    Appearance,
    AppearanceCompleted,
    Idle,
    Disappearance,
    DisappearanceCompleted,
}

/// <summary>A hunter's trap: it appears, lies armed, and snaps at an enemy or when its time is up. Its zone does the harm.</summary>
public sealed class TrapController : PoolItemController
{
    [Authored] private ZoneTriggerEventManager _triggerEventManager;

    /// <summary>Seconds.</summary>
    [Authored] private float _appearanceDuration = 1;
    [Authored] private float _fadeDuration = 2;
    [Authored] private SceneObject _trapUnused;
    [Authored] private SceneObject _trapUsed;
    [Authored] private FxSpawner? _fxSpawnerAttack;

    /// <summary>While it lies armed.</summary>
    [Authored] private ParticleRenderer? _idleFx;

    /// <summary>How far it has dissolved over its fade, both from 0 to 1.</summary>
    [Authored] private Curve _dissolveFade = Curve.Smooth();

    /// <summary>An audio view.</summary>
    [Authored] private string _useSfx = "";

    private double _stateTime;
    private double _scheduledFadeTime;

    public TrapState State { get; private set; }

    /// <summary>
    /// Looked up once and kept. Inactive ones are included because Enter has one of the two trap
    /// objects switched off at a time.
    /// </summary>
    private List<Renderer> DissolveRenderers => field ??= [.. Owner.Down<MeshRenderer>(inactive: true)];

    /// <summary>Without a positive life time it waits for ever.</summary>
    public void Init(BattleController battle, CharacterModel owner, string zoneTriggerId, float lifeTime)
    {
        InnerInit(battle.Manager);
        _scheduledFadeTime = lifeTime > 0 ? Stage.Time.Now + lifeTime : double.PositiveInfinity;
        Transform.Rotation = Angles.FromEuler(0, Stage.Random.Range(0f, 360f), 0);
        // Comes before the trigger's Init, so that the zone's object is active again after an
        // earlier use switched it off.
        Enter(TrapState.Appearance);
        Dissolve.Set(DissolveRenderers, 1);
        _triggerEventManager.Init(battle, owner, zoneTriggerId);
        if (_triggerEventManager.ZoneTriggerHandler is TrapZoneTriggerHandler handler)
            Listen(handler, nameof(handler.OnAfterReact), StartFade);
    }

    /// <summary>Its owner disposes it once it has disappeared.</summary>
    public void Tick()
    {
        var passed = (float)(Stage.Time.Now - _stateTime);
        if (State == TrapState.Appearance)
        {
            // Falls from 1, fully dissolved, to 0: a quarter of a second into an appearance of 1 s
            // gives 0.75.
            Dissolve.Set(DissolveRenderers, 1 - passed / _appearanceDuration);
            if (passed > _appearanceDuration)
                State = TrapState.AppearanceCompleted;
        }
        else if (State == TrapState.Disappearance)
        {
            Dissolve.Set(DissolveRenderers, _dissolveFade.At(passed / _fadeDuration));
            if (passed > _fadeDuration)
                Enter(TrapState.DisappearanceCompleted);
        }

        // Reached in the same call that ends the appearance, and the life time is checked right
        // after. With 1 s of appearance and 0.5 s of life, the trap therefore snaps after about 1
        // s.
        if (State == TrapState.AppearanceCompleted)
            Enter(TrapState.Idle);
        if (State == TrapState.Idle && Stage.Time.Now > _scheduledFadeTime)
            StartFade();
    }

    public override void Dispose()
    {
        _triggerEventManager.Dispose();
        base.Dispose();
    }

    private void StartFade()
    {
        Enter(TrapState.Disappearance);
        _fxSpawnerAttack?.Spawn();
        if (_useSfx.Length > 0)
            Manager?.SoundManager.PlaySound(_useSfx, Transform, is3D: true);
    }

    private void Enter(TrapState state)
    {
        (State, _stateTime) = (state, Stage.Time.Now);
        var armed = state < TrapState.Disappearance;
        _trapUnused.SetActive(armed);
        _trapUsed.SetActive(!armed);
        if (armed)
            _idleFx?.Play();
        else
            _idleFx?.Stop();
        _triggerEventManager.Owner.SetActive(armed);
    }
}
