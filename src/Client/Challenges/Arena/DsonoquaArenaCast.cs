/*
 * Joins the attacks of several casters into one charge and one explosion. StartCast gives each
 * caster a beam, and the first also starts the shared bar and timer. Update_ lights the orb when a
 * beam arrives, ends the casts of the dead and destroys beams that have run out.
 * TryToExplodeCanyonArena makes the blast and ends the cast, and EndCast puts the orb out with the
 * last caster. A beam thus moves from _activeCasters to _lasersForRemove before it is destroyed.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Challenges;

/// <summary>Stages a caster's attack in the arena: its beam charges an orb over the altar, which blows up near the player.</summary>
public sealed class DsonoquaArenaCast : LocationDecorController, IUpdatableSceneObject
{
    private const string CasterTag = "arena_cast";

    /// <summary>Seconds.</summary>
    private const double ExplosionPause = 5;

    /// <summary>Metres from the middle of the arena.</summary>
    private const float ExplosionReach = 7;

    private readonly Dictionary<GameCharacterController, LaserEffectController> _activeCasters = [];
    private readonly List<LaserEffectController> _lasersForRemove = [];

    [Authored] private FxSpawner _explosionFx;
    [Authored] private LaserEffectController _laserTemplate;
    [Authored] private TragetEffectController _tragetEffectController;
    [Authored] private Transform _progressBarAnchor;
    [Authored] private float _progressBarScale = 1;

    private ProgressBarSlot _progressBar = null!;
    private double _lastArenaExplosionTime;
    private float _progressTimer;
    /// <summary>
    /// Zero before the first cast, which keeps Update_ from dividing by it.
    /// </summary>
    private float _timeToExplosion;

    /// <summary>
    /// Searched for on each read; null when the location has no altar, and then the idle effects
    /// are left alone.
    /// </summary>
    private CanyonChallengeAltarController? Altar =>
        BattleController.LocationController.ControllersOfType<CanyonChallengeAltarController>().FirstOrDefault();

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        _progressBar = new ProgressBarSlot(battleController, "@ChestProgressBar");
        battleController.DsonoquaArenaCast = this;
        manager.SceneObjectUpdater.Register(this, nameof(DsonoquaArenaCast));
        _tragetEffectController.WarmUpEffects(battleController.FxManager);
    }

    public override void Dispose()
    {
        BattleController.Manager.SceneObjectUpdater.Unregister(this, nameof(DsonoquaArenaCast));
        BattleController.DsonoquaArenaCast = null;
        _progressBar.Hide();
        _activeCasters.Clear();
        _lasersForRemove.Clear();
        base.Dispose();
    }

    public void StartCast(GameCharacterController caster, float secondsToHit)
    {
        if (!CheckCaster(caster))
            return;
        if (_activeCasters.ContainsKey(caster))
        {
            Stage.Log.Warning($"caster '{caster.Owner.Name}' already have context", this);
            return;
        }

        var laser = _activeCasters[caster] = _laserTemplate.Copy(Owner);
        // The beam leaves from the weapon in hand, or from the neck when there is none.
        laser.Init(caster.Animation.CurrentWeapon?.Transform ?? caster.ActiveSkeleton.NeckTransform, _tragetEffectController.Transform);
        laser.Cast(DirectionType.IntoTarget);
        // A caster that joins later adds only a beam: its secondsToHit isn't used, and the bar and
        // timer run on.
        if (_activeCasters.Count > 1)
            return;

        _progressBar.Show(_progressBarAnchor, secondsToHit, _progressBarScale, Vector3.Zero);
        (_timeToExplosion, _progressTimer) = (secondsToHit, 0);
    }

    public void EndCast(GameCharacterController caster)
    {
        // A caster may have been dropped already, for instance by dying, so a second call does
        // nothing.
        if (!_activeCasters.Remove(caster, out var laser))
            return;

        laser.Cast(DirectionType.FromCaster);
        _lasersForRemove.Add(laser);
        if (!caster.Model.IsDead)
            caster.Animation.LowLevel.StopCurrentActionGently();
        if (_activeCasters.Count > 0)
            return;

        _progressBar.Hide();
        _tragetEffectController.SetEffectActive(false, () => Altar?.ResumeIdleFx());
    }

    public void TryToExplodeCanyonArena(GameCharacterController caster, Vector3 targetPosition)
    {
        if (!CheckCaster(caster))
            return;

        // Each caster strikes for itself, but blasts keep 5 seconds apart. After one at 10, a
        // strike at 12 brings no explosion, yet still ends its caster's cast below.
        if (Stage.Time.Now > _lastArenaExplosionTime + ExplosionPause)
        {
            _lastArenaExplosionTime = Stage.Time.Now;
            // The blast goes towards the target but no further than the reach, so a target 20
            // metres off puts it at 7.
            _explosionFx.SpawnWithPosRotOverride(Transform.Position.MoveTowards(targetPosition, ExplosionReach), Quaternion.Identity);
        }

        EndCast(caster);
    }

    public void Update_()
    {
        if (_activeCasters.Count > 0 && !_tragetEffectController.Activated
            && _activeCasters.Values.Any(static laser => laser.TargetReached))
        {
            Altar?.PauseIdleFx();
            _tragetEffectController.SetEffectActive(true);
        }

        // Finds one dead caster at a time and then searches anew, so no enumeration is open when
        // EndCast takes an entry out.
        while (_activeCasters.Count > 0 && _activeCasters.Keys.FirstOrDefault(static caster => caster.Model.IsDead) is { } dead)
            EndCast(dead);
        // Goes backwards, so that RemoveAt doesn't shift entries still to be visited.
        for (var i = _lasersForRemove.Count - 1; i >= 0; i--)
        {
            if (!_lasersForRemove[i].TargetReached)
                continue;
            _lasersForRemove[i].Owner.Destroy();
            _lasersForRemove.RemoveAt(i);
        }

        // Time counts only while the orb is lit: with 4 seconds to the hit, 3 lit seconds give a
        // progress of 0.75.
        if (_timeToExplosion > 0 && _tragetEffectController.Activated)
            _tragetEffectController.SetProgress((_progressTimer += Stage.Time.Delta) / _timeToExplosion);
    }

    /// <summary>
    /// One that is already casting passes whatever it holds, so a change of weapon can't keep its
    /// cast from ending.
    /// </summary>
    private bool CheckCaster(GameCharacterController caster) =>
        _activeCasters.ContainsKey(caster) || caster.Model.Weapon.Description.Tags.Contains(CasterTag);
}
