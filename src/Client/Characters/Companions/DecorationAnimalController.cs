/*
 * Runs a decorative herd over a shared pool of idle points. Init gathers points and animals and
 * hides every bunch; SetAnimalsAmount then shows a share of them. Each frame OnUpdate counts down
 * the alarm and the pause between decisions, lets Decide send animals to free points, and moves
 * those under way. An entity that enters the trigger raises the alarm, which swaps speeds, pauses
 * and chances for the anxious ones. An animal's State is 0 while it stands and 1 while it travels.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Audio;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Animals that are shown and hidden together.</summary>
[Authored]
public sealed class AnimalBunch
{
    public string AmbientSound { get; set; } = "";

    public DecorationAnimal[] Animals { get; set; } = [];
}

/// <summary>A herd that is only there to be looked at. It strolls between its places, and scatters when somebody walks in.</summary>
public sealed class DecorationAnimalController : ControllerBase
{
    /// <summary>Seconds.</summary>
    private const float AnxiousTime = 15;

    /// <summary>A third of three bunches is one, however it was rounded.</summary>
    private const float ShareSlack = 0.001f;

    [Authored] private Transform[] _points = [];
    [Authored] private List<AnimalBunch> _bunches = [];

    /// <summary>The shortest and the longest time between two decisions, in seconds.</summary>
    [Authored] private Vector2 _randomNormalActionTime = new(2, 5);
    [Authored] private Vector2 _randomAnxiousActionTime = new(0.8f, 1.6f);
    [Authored] private TriggerEventManager? _trigger;

    /// <summary>The chance that an animal moves at a decision.</summary>
    [Authored] private float _walkWeight = 0.2f;
    [Authored] private float _runWeight = 0.7f;
    [Authored] private AudioSource? _audioSource;

    /// <summary>It grazes on open ground, and not on the floor of a building.</summary>
    [Authored] private bool _walksOnTerrain;

    /// <summary>
    /// The authored points, and a home for each animal in _animals.
    /// </summary>
    private readonly List<DecorationIdlePoint> _idlePoints = [];
    /// <summary>
    /// Passive watchers are left out: they show and hide with their bunch, but Decide doesn't send
    /// them anywhere.
    /// </summary>
    private readonly List<DecorationAnimal> _animals = [];
    private GameManager? _gameManager;
    private string _bunchSound = "";
    /// <summary>
    /// The -1 matches no real count, so the first SetAnimalsAmount(0, 1) isn't taken for a
    /// repetition and does hide everything.
    /// </summary>
    private int _activeBunchCount = -1;
    private float _secondsToDecision;
    private float _anxiousSecondsLeft;
    private bool _isSettled;

    public bool IsAnxious => _anxiousSecondsLeft > 0;

    /// <summary>Nobody shows until <see cref="SetAnimalsAmount"/>.</summary>
    public void Init(GameManager gameManager)
    {
        (_gameManager, _isSettled) = (gameManager, !_walksOnTerrain);
        // A later Init keeps the animals and points already gathered; otherwise they would be
        // listed twice.
        if (_animals.Count == 0)
            CreateIdlePoints();

        SetAnimalsAmount(0, 1);
        _trigger?.Init(this);
        Listen(_trigger, nameof(_trigger.OnContactsChanged), OnContactsChanged);
        _secondsToDecision = Stage.Random.Range(_randomNormalActionTime.X, _randomNormalActionTime.Y);
    }

    /// <summary>Shows that share of the bunches, rounded up. Returns whether an obstacle came or went.</summary>
    public bool SetAnimalsAmount(int amount, int maxAmount)
    {
        // A maximum of zero or less counts as an empty share, which avoids the division.
        if (!CheckChangeAmount(maxAmount <= 0 ? 0 : (float)amount / maxAmount))
            return false;

        var (count, changed) = (_activeBunchCount, false);
        for (var i = 0; i < _bunches.Count; i++)
        {
            foreach (var animal in _bunches[i].Animals)
            {
                animal.SetAnimalActive(i < count);
                changed |= animal.SetObstacleActive(i < count);
                if (animal.State != 0)
                    Animate(animal);
            }
        }

        // The last bunch shown gives the sound for the whole herd.
        _bunchSound = count > 0 ? _bunches[count - 1].AmbientSound : "";
        return changed;
    }

    /// <summary>Whether another number of bunches belongs to that share, which it keeps.</summary>
    public bool CheckChangeAmount(float totalStack)
    {
        // Half of three bunches gives 1.499, which rounds up to two. An empty share gives -0.001,
        // which rounds up to zero, and a share above 1 is held at the full number.
        var count = Math.Clamp((int)MathF.Ceiling(totalStack * _bunches.Count - ShareSlack), 0, _bunches.Count);
        if (count == _activeBunchCount)
            return false;

        _activeBunchCount = count;
        return true;
    }

    public void Dispose()
    {
        EndListening();
        _trigger?.Dispose();
        _gameManager = null;
    }

    protected override void OnUpdate()
    {
        if (_gameManager is null)
            return;

        // Decor is still moved onto the ground after it was initialised.
        if (!_isSettled && _gameManager.BattleController is { Inited: true } battle)
            Settle(battle.LocationController.LocationTerrain);

        var delta = Stage.Time.Delta;
        // The time is only taken off during an alarm. In the frame it runs out IsAnxious is
        // already false, so this one refresh puts the herd back into its calm animations.
        if (IsAnxious && (_anxiousSecondsLeft -= delta) <= 0)
            _animals.ForEach(Animate);

        if ((_secondsToDecision -= delta) <= 0)
            Decide(_gameManager);

        foreach (var animal in _animals)
        {
            if (animal is { Active: true, State: not 0, IdlePoint: { } point })
                Walk(animal, point.Transform.Position, delta);
        }
    }

    private void CreateIdlePoints()
    {
        _idlePoints.AddRange(_points.Select(point => new DecorationIdlePoint(point)));
        _animals.AddRange(_bunches.SelectMany(bunch => bunch.Animals).Where(animal => !animal.PassiveWatcher));
        foreach (var animal in _animals)
        {
            // Each animal begins on a point of its own, right where it stands. These homes join
            // the common pool, so another animal may take one after its first holder has left.
            var home = new DecorationIdlePoint(new SceneObject(Stage, "InitialPoint", Owner).Transform);
            home.Transform.Position = animal.Root.Position;
            _idlePoints.Add(home);
            animal.SetIdlePoint(home);
        }
    }

    private void Settle(BaseTerrain terrain)
    {
        _isSettled = true;
        // Walk heads for a point in a straight line, height included, so the points have to lie on
        // the ground as well as the animals.
        foreach (var place in _idlePoints.Select(point => point.Transform).Concat(_animals.Select(animal => animal.Root)))
            place.Position = terrain.SampleTerrain3(place.Position);
    }

    private void Decide(GameManager manager)
    {
        var pause = IsAnxious ? _randomAnxiousActionTime : _randomNormalActionTime;
        _secondsToDecision = Stage.Random.Range(pause.X, pause.Y);
        // The sound is started only at a decision and only if the source is silent, so it doesn't
        // cut itself off.
        if (_bunchSound.Length > 0 && _audioSource is { IsPlaying: false })
            manager.SoundManager.PlaySound(_bunchSound, _audioSource);

        foreach (var animal in _animals)
        {
            // With a weight of 0.2 about one animal in five moves. The first free point in the
            // list is taken, and if none is free the animal carries on as it was. One already
            // under way may be sent elsewhere.
            if (!animal.Active || Stage.Random.Value >= (IsAnxious ? _runWeight : _walkWeight)
                || _idlePoints.Find(static point => point.IsFree) is not { } free)
                continue;

            // The old point is given up only after the search, so the search can't return it;
            // animals later in this loop may take it.
            animal.ReleaseIdlePoint();
            animal.SetIdlePoint(free);
            animal.State = 1;
            Animate(animal);
        }
    }

    private void Walk(DecorationAnimal animal, Vector3 target, float delta)
    {
        var root = animal.Root;
        // The height is left out, so the animal stays level on a slope.
        var facing = Angles.LookRotation((target - root.Position) with { Y = 0 }, Vector3.UnitY);
        root.Position = root.Position.MoveTowards(target, (IsAnxious ? animal.RunSpeed : animal.MoveSpeed) * delta);
        // The share is capped at 1, so a long frame can't turn it past its goal.
        root.Rotation = Quaternion.Slerp(root.Rotation, facing, Math.Min(animal.RotationSpeed * delta, 1));
        // Within 0.1 metres it counts as arrived and stops there, without being set onto the
        // point.
        if (Vector3.Distance(root.Position, target) >= 0.1f)
            return;

        animal.State = 0;
        Animate(animal);
    }

    /// <summary>The gait runs from standing over walking to running. Whoever stands grazes while nothing is wrong.</summary>
    private void Animate(DecorationAnimal animal)
    {
        var (animator, stands) = (animal.Animator, animal.State == 0);
        animator.SetBool("AnxiousBehaviour", IsAnxious);
        animator.SetFloat("MoveAnimIdx", stands ? 0 : IsAnxious ? 2 : 1);
        // An anxious animal that stands also gets WalkAction, with a gait of 0, so it doesn't
        // graze during an alarm.
        animator.SetTrigger(stands && !IsAnxious ? "IdleChangeAction" : "WalkAction");
    }

    private void OnContactsChanged(TriggerEventManager trigger, TriggerEntity entity, bool entered, bool destruction)
    {
        // Entries during an alarm don't prolong it, and leaving has no effect. Otherwise the time
        // to the next decision becomes 0, so the herd scatters at the next update instead of
        // waiting out its calm pause.
        if (!entered || IsAnxious)
            return;

        (_anxiousSecondsLeft, _secondsToDecision) = (AnxiousTime, 0);
        _animals.ForEach(Animate);
    }
}
