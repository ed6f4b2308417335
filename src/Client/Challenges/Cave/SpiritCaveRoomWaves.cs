/*
 * Runs the fight of one room at a time. Start resets the boss and the spawn clock and preloads
 * enemies; Update is then called repeatedly and, at most once a second, spawns the current wave if
 * IsDue allows it, drops enemies that are out of the fight and completes the room. SpiritCaveModel
 * holds the progress through the waves, while this class holds the enemies still fighting, the
 * boss and the times.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Model.Characters;

namespace Murvel.Client.Challenges;

/// <summary>Brings the enemies of the room that is being fought, wave by wave, and completes it when the last is gone.</summary>
/// <param name="battle">The scene.</param>
/// <param name="spawnPoolPoint">Where enemies wait, unseen.</param>
public sealed class SpiritCaveRoomWaves(BattleController battle, Vector3 spawnPoolPoint)
{
    /// <summary>Seconds.</summary>
    private const double UpdatePeriod = 1;

    private const int MaxPreloadedEnemies = 50;

    private readonly ReusableCharactersPool _pool = new(battle.Manager, battle, spawnPoolPoint);
    private readonly List<CharacterModel> _aliveEnemies = [];

    private CharacterModel? _boss;
    private double _nextUpdateTs;
    private double _nextSpawnTs;

    private SpiritCaveModel Model => battle.Player.SpiritCaveModel;

    private double Now => battle.World.TsNow.Now;

    public void Start()
    {
        (_boss, _nextSpawnTs) = (null, 0);
        // Optional waves are left out until the first of them spawns, when Spawn preloads it and
        // those after it.
        SpawnAvatarsToPool(Model.CurrentRoomMobWaves.TakeWhile(static wave => !wave.IsFirstOptionalWave));
    }

    public void Update(SpiritCaveAltarController altar)
    {
        if (Now < _nextUpdateTs)
            return;

        _nextUpdateTs = Now + UpdatePeriod;
        if (Model.GetCurrentMobWave() is { } wave && IsDue(wave))
            Spawn(wave, altar);
        _aliveEnemies.ForEach(battle.FreeIfStuck);
        _aliveEnemies.RemoveAll(battle.IsOutOfFight);
        // An empty list alone isn't enough, since it is also empty before the first wave and can
        // be so between waves.
        if (_aliveEnemies.Count == 0 && Model.IsRoomSpawned())
            Model.CompleteRoom();
    }

    /// <summary>A room may end in the middle of an enemy's blow, so the living fall and the dead go only with the next frame.</summary>
    public void RemoveAliveEnemies()
    {
        _pool.Clear();
        _aliveEnemies.Clear();
        foreach (var enemy in battle.GetHostiles())
        {
            if (enemy.IsDead)
                battle.AddLocationObjectToRemoveList(enemy);
            else
                battle.AddCharacterToKillList(enemy);
        }
    }

    private bool IsDue(SpiritCaveMobWaveDescription wave)
    {
        // A limit under 1 means none. With a limit of 3 the wave waits while three or more live
        // and may come at two. The dead are skipped because Update removes them only after this
        // check.
        var isCrowded = wave.MaxAliveMobsExclusive >= 1 && _aliveEnemies.Count(static enemy => !enemy.IsDead) >= wave.MaxAliveMobsExclusive;
        // A BossMaxHealth of 0 means no condition. At 0.5 a boss with 60 of 100 holds the wave
        // back and one with 50 lets it come; a negative value waits for 0 health. Without a boss
        // nothing is held back.
        var isBossFresh = wave.BossMaxHealth != 0 && _boss?.Stats.Health is { } health
            && (float)health.Amount / health.Maximum > Math.Max(wave.BossMaxHealth, 0);
        return Now >= _nextSpawnTs && !isCrowded && !isBossFresh;
    }

    private void SpawnAvatarsToPool(IEnumerable<SpiritCaveMobWaveDescription> waves) =>
        _pool.Preload(
        waves.GroupBy(static wave => wave.AvatarId).ToDictionary(static kind => kind.Key, static kind => kind.Sum(AmountOf)), MaxPreloadedEnemies);

    private static int AmountOf(SpiritCaveMobWaveDescription wave) => wave.Amount;

    private void Spawn(SpiritCaveMobWaveDescription wave, SpiritCaveAltarController altar)
    {
        // The delay of this wave holds back the one after it.
        _nextSpawnTs = Now + wave.SpawnDelay;
        if (wave.IsFirstOptionalWave)
            SpawnAvatarsToPool(Model.CurrentRoomMobWaves.SkipWhile(other => other != wave));

        var level = wave.GetMobLevel(Model.RoomIndex, playerTier: 1, Model.GetDifficultyLevelMod());
        for (var i = 0; i < wave.Amount; i++)
        {
            var place = battle.Manager.PathfindingManager.SnapOnNavMesh(altar.GetRandomSpawnPoint(wave));
            var enemy = _pool.Spawn(wave.AvatarId, level, rank: 1, place, rotation: 0);
            enemy.SetDirectionTo(battle.Player.Character);
            battle.BodyOf(enemy)?.ActiveSkeleton.DeathFx?.Spawn();
            _aliveEnemies.Add(enemy);
            if (wave.AvatarId == Model.CurrentRoomBossAvatarId)
                _boss = enemy;
        }

        Model.SetMobWaveSpawned();
    }
}
