/*
 * Runs a scenario's stages in order against the target in its context. Start shows the cast, or
 * fires at once if there is nothing to wait for. Update counts the cast time, fires, and then
 * waits for the projectile to stop before it calls Impact. The projectile shares the context and
 * leaves the place of impact there. Impact sets IsCompleted, after which Update does nothing more.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Platform.Mathematics;

namespace Murvel.Client.Characters;

/// <summary>One run of a scenario against one target: a cast, a flight and an impact, each only if the description has it.</summary>
public sealed class ProjectileScenario(ProjectileScenarioDescription description, ProjectileScenarioContext context)
{
    private ProjectileLocationAction? _projectile;
    private double _castTime;

    public bool IsCompleted { get; private set; }

    public void Start()
    {
        // Without a projectile nothing else sets the place of impact, so it is fixed now and stays
        // put if the target moves during the cast.
        if (description.ProjectileFx is null)
            context.TargetPosition = context.CalcTargetPosition();
        if (description is { CastFx: null, FireFx: null, FireDealy: <= 0 })
            Fire();
        else
            SpawnAtCaster(description.CastFx);
    }

    public void Update(double deltaTime)
    {
        if (IsCompleted)
            return;
        // A projectile that stays where it hit is fixed but not complete, and the impact mustn't
        // wait for its end.
        if (_projectile is { IsFixed: true } or { IsComplete: true })
        {
            Impact();
        }
        else if (_projectile is null && (_castTime += deltaTime) >= description.FireDealy)
        {
            SpawnAtCaster(description.FireFx);
            Fire();
        }
    }

    private void SpawnAtCaster(FxView? effect) =>
        effect.SpawnAt(context.CalcSelfPosition(), Angles.LookRotation(context.CalcSelfDirection(), Vector3.UnitY));

    private void Fire()
    {
        if (description.ProjectileFx is null)
            Impact();
        else
            context.BattleController.LocationActions.Add(_projectile = new ProjectileLocationAction(description, context));
    }

    private void Impact()
    {
        // Set before the early return, since a scenario without any hit effects has to finish too.
        IsCompleted = true;
        if (description is { HitFx: null, HitEffectDescriptions.Count: 0 })
            return;

        var point = context.CalcTargetPosition();
        description.HitFx.SpawnAt(point, Quaternion.Identity);
        if (description.HitSound is { } sound)
            context.Manager.SoundManager.PlaySound(sound, null, is3D: true, soundPosition: point);
        if (context.TargetModel is not { } target)
            return;
        foreach (var effect in description.HitEffectDescriptions)
        {
            // After a miss the other effects are dropped, while this kind is still applied and
            // gets the context with Miss set.
            if (!context.Miss || effect is HitScenarioEffectDescription)
                ScenarioEffectController.Apply(effect, context, target);
        }
    }
}
