/*
 * Moves a scenario's projectile, lets its logics start further scenarios or test for collisions,
 * and stops it on a hit, a touch or when its time runs out. Init must run first: it settles the
 * starting point, the aim and the view. Each Update moves, runs the logics, checks the lifetime
 * and only then writes the positions to the context, so that they hold the result of the whole
 * tick. ProjectileScenario holds the same context object and reads the end of the flight from it
 * once IsFixed or IsComplete is set.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>The flying part of a scenario. It leaves in the scenario's context where it ended, and whether it missed.</summary>
public sealed class ProjectileLocationAction(ProjectileScenarioDescription description, ProjectileScenarioContext context)
    : LocationActionBase
{
    // Metres.
    private const float GlideHeight = 0.4f;
    private const float CliffHeight = 2;
    private const float Radius = 0.25f;
    private const float CollisionReach = 2;

    /// <summary>
    /// Square metres, compared with squared distances.
    /// </summary>
    private const float HitSqrDistance = 1;
    /// <summary>
    /// Seconds between two collision tests.
    /// </summary>
    private const double CollisionPeriod = 0.1;

    private readonly List<CharacterModel> _candidates = [];
    private FxObject? _view;
    private ProjectileContainer? _container;
    private Transform? _targetPart;
    private Vector3 _aim;
    /// <summary>
    /// Where the last collision test ended. The next one sweeps from here, so nobody is skipped
    /// between tests.
    /// </summary>
    private Vector3 _testedUpTo;
    private double _workTime;
    private double _timerTime;
    private double _collisionTime;

    public Vector3 Position { get; private set; }

    /// <summary>It has hit and stays there.</summary>
    public bool IsFixed { get; private set; }

    private BattleController Battle => context.BattleController;

    public override void Init()
    {
        _targetPart = Battle.BodyOf(context.TargetModel)?.ActiveSkeleton.PickAimPoint(anyPart: false);
        _aim = context.CalcTargetPosition();
        // A position given by the context wins, as when another projectile starts this scenario in
        // mid-air; then the weapon or neck, and last the caster's own position.
        Position = _testedUpTo = context.SelfPosition ?? FindMuzzle()?.Position ?? context.SelfModel.Position;
        context.SelfDirection = _aim - Position;
        // There may be no view. The flight goes on without one, and without a container the
        // defaults hold: it turns along its way and ends where it hits.
        _view = description.ProjectileFx.SpawnAt(Position, Angles.FromEuler(context.SelfModel.Rotation));
        _container = _view?.Get<ProjectileContainer>();
    }

    public override void Update(double deltaTime)
    {
        if (!IsFixed && description.ProjectileMoveDescription is { } move)
            Move(move, (float)deltaTime);
        // Logics also run once the projectile is fixed, so one that stays where it hit can go on
        // starting scenarios.
        var logics = description.ProjectileLogicDescriptions;
        for (var i = 0; i < logics.Count; i++)
            UpdateLogic(logics[i]);
        // Running out of time counts as a miss, unless something else has already completed it in
        // this tick.
        if (!IsComplete && _workTime > description.LiveTime)
            (context.Miss, IsComplete) = (true, true);
        (_workTime, _timerTime, _collisionTime) = (_workTime + deltaTime, _timerTime + deltaTime, _collisionTime + deltaTime);
        (context.SelfPosition, context.TargetPosition) = (Position, context.Miss ? Position : _aim);
    }

    public override void Dispose()
    {
        if (_view.Alive() && _view.IsSpawned)
            _view.SoftInterrupt();
    }

    private Transform? FindMuzzle() => Battle.BodyOf(context.SelfModel)?.ActiveSkeleton is { } skeleton
        ? skeleton.AnimatorController.AttackAnimationController.CurrentWeapon?.Transform ?? skeleton.NeckTransform
        : null;

    private void Move(ProjectileMoveDescription move, float deltaTime)
    {
        var step = move.Speed * deltaTime;
        if (move is BallisticProjectileMoveDescription)
        {
            // The aim of a ballistic projectile stays where it was at the start. Coming within one
            // step of it ends the flight as a miss, because following the target isn't part of
            // this movement.
            if (Position.IsInRange(_aim, step))
                (context.Miss, IsComplete) = (true, true);
            Approach(step);
        }
        else if (move is UnguidedProjectileMoveDescription || _targetPart is null || context.TargetModel?.HasVanished(Battle) != false)
        {
            // A missing target counts as vanished here. Approach renews SelfDirection on each
            // tick, so a projectile that loses its target goes on in the direction it had last.
            Glide(step, deltaTime);
        }
        else if (move is HomingProjectileMoveDescription or FollowProjectileMoveDescription)
        {
            _aim = _targetPart.Position;
            Approach(step);
        }

        if (_view.Alive() && _view.IsSpawned)
        {
            // One without a target keeps the direction in which it was sent.
            if (_targetPart is null || _container?.RotateAlongMovement == false)
                _view.Transform.Position = Position;
            else
                _view.Transform.FlyTo(Position);
        }

        // Homing projectiles alone can hit by reaching their aim. The others end through a logic
        // or their lifetime. After the target is lost the aim stays at its last place, which can
        // still be reached.
        if (move is not HomingProjectileMoveDescription || !HasReachedAim())
            return;
        IsFixed = true;
        // A miss ends at once. Otherwise it stays only if its container turns DestroyOnHit off.
        IsComplete = context.Miss || _container?.DestroyOnHit != false;
        if (context.TargetModel is { IsDead: false })
            context.SelfModel.States.Stealth.Deactivate();
    }

    private bool HasReachedAim()
    {
        var distance = Vector3.DistanceSquared(Position, _aim);
        // The nearer of the two counts: with the middle 1.5 m away and the detector 0.8 m, 0.64 is
        // compared and the usual limit of 1 is met.
        if (_container?.CollisionDetector is { } detector)
            distance = Math.Min(distance, Vector3.DistanceSquared(detector.Position, _aim));
        return distance <= (_container is { OverridenHitSqrDistance: > 0 and var wanted } ? wanted : HitSqrDistance);
    }

    private void Approach(float step)
    {
        context.SelfDirection = _aim - Position;
        Position = Position.MoveTowards(_aim, step);
    }

    /// <summary>Goes straight on close above the ground, but keeps its height over a cliff.</summary>
    private void Glide(float step, float deltaTime)
    {
        var next = Position + CharacterMath.NormalizeOrZero(context.SelfDirection with { Y = 0 }) * step;
        // How far the next point must rise, or sink if negative, to be 0.4 m above the terrain.
        var gap = Battle.LocationController.SnapTo(SnapMode.SnapToTerrain, next, 0).Y + GlideHeight - next.Y;
        // Closes a part of the gap in each tick: at 0.02 s a tenth, so 0.5 m shrinks by 0.05 m.
        // The cap at 1 keeps a long tick from overshooting. With the ground 3 m below, the gap is
        // -2.6 and the height stays.
        Position = Math.Abs(gap) < CliffHeight ? next + Vector3.UnitY * gap * Math.Min(5 * deltaTime, 1) : next;
    }

    private void UpdateLogic(ProjectileLogicDescription logic)
    {
        if (logic is TimeScenarioProjectileLogicDescription timer && _timerTime > timer.Delay)
        {
            // Takes off the delay instead of starting from zero, so the rest carries over: 0.52 s
            // with a delay of 0.5 leaves 0.02. It fires at most once in a tick, even if more time
            // has built up.
            _timerTime -= timer.Delay;
            SpawnScenario(timer.Scenario);
        }
        else if (logic is CollideScenarioProjectileLogicDescription or CollideHitDestroyProjectileLogicDescription
            && _collisionTime > CollisionPeriod)
        {
            _collisionTime -= CollisionPeriod;
            // Whoever is touched becomes the context's target, and the aim moves to this spot, so
            // the impact happens here and to that character.
            if (FindTouched() is not { } touched)
                return;
            (context.TargetModel, _aim, IsComplete) = (touched, Position, true);
            if (logic is CollideScenarioProjectileLogicDescription collision)
                SpawnScenario(collision.Scenario);
        }
    }

    /// <summary>The nearest of those whom it has passed through since the last test.</summary>
    private CharacterModel? FindTouched()
    {
        // The plain enemy rule would admit only the context's own target, but a projectile can run
        // into any enemy on its way.
        var rule = description.InputRule == InputRule.Enemy ? InputRule.EnemyAll : description.InputRule;
        InputRule.GetTargets(_candidates, rule, context, Position, CollisionReach);
        CharacterModel? nearest = null;
        foreach (var other in _candidates)
        {
            if (SphereIntersectionHelper.Intersects(_testedUpTo, Position, Radius, other.Position, other.Radius, other.Height)
                && (nearest is null
                    || Vector3.DistanceSquared(other.Position, Position) < Vector3.DistanceSquared(nearest.Position, Position)))
                nearest = other;
        }
        // GetTargets expects an empty list, and this one is used again for the next test.
        _candidates.Clear();
        _testedUpTo = Position;
        return nearest;
    }

    /// <summary>
    /// Works on a copy, so the new scenario can't disturb this flight. Without a target position,
    /// PlayScenario starts nothing if its rule finds nobody.
    /// </summary>
    private void SpawnScenario(ProjectileScenarioDescription scenario) => Battle.ProjectileScenariosManager.PlayScenario(
        scenario, context with { SelfPosition = Position, SelfDirection = default, TargetPosition = null, Miss = false, DamageModifier = 1 });
}
