/*
 * Writes the course of one wave attempt straight into the data object it is given. AddKill handles
 * ordinary creatures and drives the combo, AddBossHit follows each boss from its first hit to its
 * death, and Finish stamps the end and the outcome. Both kinds of kill are announced through
 * OnKill.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Data;
using Murvel.Shared.Formulas;

namespace Murvel.Model.Challenges;

public delegate void OnCanyonLadderKillHandler(LadderCanyonChallengeKillStateData kill, bool isBoss);

/// <summary>Records one attempt at a wave.</summary>
public sealed class LadderCanyonChallengeWaveModel(LadderCanyonChallengeWaveStateData data, ICanyonLadderWaveConfig config)
{
    private readonly Dictionary<CharacterModel, LadderCanyonChallengeBossKillStateData> _livingBosses = [];

    public event OnCanyonLadderKillHandler? OnKill;

    public LadderCanyonChallengeTimerModel Timer { get; } = new(data.StartTs, config.Timer);

    public LadderCanyonChallengeComboModel Combo { get; } = new(config.Combo);

    public ICanyonLadderWaveConfig Config => config;

    public bool IsComplete => data.IsComplete;

    public int WaveNumber => data.WaveNumber;

    public List<LadderCanyonChallengeBossKillStateData> BossKillStates => data.BossKillStates;

    /// <summary>
    /// Each read copies the record anew, so a state taken earlier does not show later kills.
    /// </summary>
    public LadderCanyonWaveState WaveState => new(data);

    public void AddKill(string avatarId, double ts)
    {
        var kill = new LadderCanyonChallengeKillStateData { AvatarId = avatarId, KillTs = ts };
        data.KillStates.Add(kill);
        // Checked before the kill is added, so that a combo already complete at this time is reset
        // and the kill counts towards the next one.
        if (Combo.IsComplete(ts))
            Combo.Reset();

        Combo.AddKill(ts);
        OnKill?.Invoke(kill, false);
    }

    /// <summary>After the damage is dealt. A boss that survives counts by the share of its health that it has lost.</summary>
    public void AddBossHit(CharacterModel character, double ts)
    {
        // The first hit adds the boss to the wave's record; later hits update that same object
        // through the dictionary.
        if (!_livingBosses.TryGetValue(character, out var boss))
            data.BossKillStates.Add(_livingBosses[character] = boss = new() { AvatarId = character.AvatarDescription.Id });

        var health = character.Stats.Health;
        // With 250 of 1000 health left this gives 0.75, and a dead boss at 0 health gives 1.
        boss.DamagedHp = 1 - (double)health.Amount / health.Maximum;
        if (!character.IsDead)
            return;

        boss.KillTs = ts;
        _livingBosses.Remove(character);
        OnKill?.Invoke(boss, true);
    }

    public void Finish(bool isComplete, double ts)
    {
        Combo.Reset();
        (data.EndTs, data.IsComplete) = (ts, isComplete);
        _livingBosses.Clear();
    }
}
