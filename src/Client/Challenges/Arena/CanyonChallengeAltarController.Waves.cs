/*
 * Runs the fight of a challenge. On each update UpdateWave spawns the groups of an active wave and
 * looks for the dead, or clears the field when the model has stopped a wave that is still shown.
 * Creatures come from a pool and stay in _aliveEnemies until they are out of the fight.
 * PreloadMobs has to run as a wave starts, since it raises _isWaveShown, which OnWaveEnded lowers.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Challenges;

/// <content>Brings the creatures of a wave, group by group, and tells the rules when the last is gone.</content>
public sealed partial class CanyonChallengeAltarController
{
    /// <summary>Seconds.</summary>
    private const double AliveCheckPeriod = 1;

    /// <summary>Sends a soul to the altar.</summary>
    private const string DeathEffectId = "arena";

    private readonly List<CharacterModel> _aliveEnemies = [];
    private readonly SpawnPointBag _spawnPointIndexes = new();

    /// <summary>Where creatures wait, unseen.</summary>
    [Authored] private Transform _spawnPoolPoint;

    /// <summary>The design data counts them from 1.</summary>
    [Authored] private Transform[] _spawnPoints;

    /// <summary>One for each spawn point.</summary>
    [Authored] private ParticleRenderer[] _spawnVFX;

    /// <summary>Null until the scene is ready.</summary>
    private ReusableCharactersPool? _pool;

    private double _nextAliveCheckTs;
    private double _lastSpawnTs;
    /// <summary>
    /// Tells a wave that was cancelled and still needs clearing from one that is over; the model's
    /// IsWaveActive is false for both.
    /// </summary>
    private bool _isWaveShown;

    private double Now => GameManager.TsNow.Now;

    private void PreloadMobs()
    {
        _isWaveShown = true;
        if (Model.GetCurrentWave() is { } wave)
            _pool?.Preload(wave.MobPack.MobAmounts);
        else
            Stage.Log.Error("PreloadMobs: Wave is null", this);
    }

    private void UpdateWave(ReusableCharactersPool pool)
    {
        if (Model.IsWaveActive)
        {
            UpdateWaveSpawn(pool);
            UpdateAliveEnemies(pool);
        }
        else if (_isWaveShown)
        {
            UpdateWaveCancel(pool);
        }
    }

    private void UpdateWaveSpawn(ReusableCharactersPool pool)
    {
        // The first group comes at once, as MobWaveNumber is 0, and each later one waits for the
        // SpawnDelay of the group before it. With delays of 5 and 8, the groups come at about 0, 5
        // and 13 seconds.
        if (Model.IsWaveSpawned() || Model.GetCurrentWave()?.MobPack.MobWaves is not { } groups
            || (Model.MobWaveNumber > 0 && Now - _lastSpawnTs < groups[Model.MobWaveNumber - 1].SpawnDelay))
            return;

        _lastSpawnTs = Now;
        var group = groups[Model.MobWaveNumber];
        for (var i = 0; i < group.Amount; i++)
            Spawn(pool, group);
        Model.IncrementMobWaveNumber();
    }

    public void AddSoul(Transform soul) => _souls.Add(soul);

    private void Spawn(ReusableCharactersPool pool, CanyonChallengeMobWaveDescription group)
    {
        // The bag is shared by all groups, so it has to be told this group's points before each
        // draw.
        _spawnPointIndexes.KeepOnly(group.SpawnPoints);
        // The drawn index serves both _spawnPoints and _spawnVFX, so the two arrays must agree in
        // length and order.
        var index = _spawnPointIndexes.Draw(_spawnPoints.Length, group.SpawnPoints, Stage.Random);
        var (place, yaw) = (GameManager.PathfindingManager.SnapOnNavMesh(_spawnPoints[index].Position), YawOf(_spawnPoints[index]));
        var enemy = pool.Spawn(group.AvatarId, group.GetMobLevel(Model.WaveNumber), group.MobRank, place, yaw);
        enemy.SetAvatarRole(Description.EnemyAvatarRole);
        _aliveEnemies.Add(enemy);
        _spawnVFX[index].Play();
        // A creature without a controller still counts as alive; it only goes without the death
        // effect set up below.
        if (!BattleController.TryGetCharacterController(enemy, out var body))
            return;

        body.DeathEffectController.SetDeathEffect(DeathEffectId);
        body.DeathEffectController.SetProjectilePosition(_stone.Transform.Position);
        body.DeathEffectController.SetAltar(AddSoul);

        static float YawOf(Transform point) => Angles.ToEuler(point.Rotation).Y;
    }

    private void UpdateAliveEnemies(ReusableCharactersPool pool)
    {
        if (Now < _nextAliveCheckTs)
            return;

        _nextAliveCheckTs = Now + AliveCheckPeriod;
        _aliveEnemies.ForEach(BattleController.FreeIfStuck);
        // The predicate does work too: it gives the body back to the pool while RemoveAll drops
        // the entry.
        _aliveEnemies.RemoveAll(enemy => TryReleaseDeadCharacterToPool(pool, enemy));
        // An empty list isn't enough to end the wave, since the player may have beaten one group
        // before the next has come.
        if (_aliveEnemies.Count > 0 || !Model.IsWaveSpawned())
            return;

        // First, since a listener may start the next wave at once.
        OnWaveEnded();
        Model.CompleteWave();
    }

    /// <summary>
    /// Kills what is left and waits. A creature not yet out of the fight stays listed for the next
    /// update, and OnWaveEnded comes only when the list is empty, because lowering _isWaveShown
    /// ends these calls.
    /// </summary>
    private void UpdateWaveCancel(ReusableCharactersPool pool)
    {
        foreach (var enemy in _aliveEnemies.Where(static enemy => !enemy.IsDead))
        {
            enemy.ResetLastHit();
            enemy.Stats.Health.Kill();
        }

        _aliveEnemies.RemoveAll(enemy => TryReleaseDeadCharacterToPool(pool, enemy));
        if (_aliveEnemies.Count == 0)
            OnWaveEnded();
    }

    /// <summary>One that has left the location some other way, as by being caught, is done with too.</summary>
    private bool TryReleaseDeadCharacterToPool(ReusableCharactersPool pool, CharacterModel enemy)
    {
        if (!BattleController.IsOutOfFight(enemy))
            return false;

        if (LocationModel.CheckObjectPlacedToLocation(enemy))
            pool.Return(enemy);
        return true;
    }

    /// <summary>By their kinds, since creatures that a save has caught in the pool or before their first blow aren't hostile.</summary>
    private void RemoveAliveEnemies()
    {
        _pool?.Clear();
        _aliveEnemies.Clear();
        // Takes the kinds from the groups of all waves, not just the current one, as a leftover
        // may come from another wave.
        var kinds = LocationModel.References.CanyonChallengeMobWaves.Values.Select(static group => group.AvatarId).ToHashSet();
        // A pet can be of the same kind as a wave's creature, and the IsPet test keeps it from
        // being removed.
        foreach (var enemy in LocationModel.Characters.GetValues().Where(one => !one.IsPet && kinds.Contains(one.AvatarId)))
            BattleController.AddLocationObjectToRemoveList(enemy);
    }
}
