/*
 * Copies a wave's record into read-only values, so that a score is counted on data that does not
 * shift while the wave goes on. Everything is read once, at construction; a newer picture needs a
 * new object.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Formulas;

namespace Murvel.Model.Challenges;

/// <summary>A wave's record at one moment, as the score formulas read it.</summary>
public sealed class LadderCanyonWaveState(LadderCanyonChallengeWaveStateData data) : ICanyonLadderWaveState
{
    public int WaveNumber { get; } = data.WaveNumber;

    public double WaveStartTs { get; } = data.StartTs;

    public double WaveEndTs { get; } = data.EndTs;

    public bool IsComplete { get; } = data.IsComplete;

    /// <summary>
    /// ConvertAll builds the list at once, unlike a lazy Select, so kills added to the record later
    /// do not appear here.
    /// </summary>
    public IEnumerable<ICanyonLadderMobKillState> KillStates { get; } =
        data.KillStates.ConvertAll(kill => new CanyonLadderMobKillState(kill.AvatarId ?? string.Empty, kill.KillTs));

    /// <summary>
    /// Includes bosses that were hit but survived; DamagedHp holds the share of health they lost.
    /// </summary>
    public IEnumerable<ICanyonLadderBossKillState> BossKillStates { get; } =
        data.BossKillStates.ConvertAll(boss => new CanyonLadderBossKillState(boss.AvatarId ?? string.Empty, boss.KillTs, boss.DamagedHp));

    public IEnumerable<ICanyonLadderComboState> ComboStates { get; } =
        data.ComboStates.ConvertAll(combo => new CanyonLadderComboState(combo.KillCount));

    private sealed record CanyonLadderMobKillState(string AvatarId, double KillTs) : ICanyonLadderMobKillState;

    private sealed record CanyonLadderBossKillState(string AvatarId, double KillTs, double DamagedHp) : ICanyonLadderBossKillState;

    private sealed record CanyonLadderComboState(int Count) : ICanyonLadderComboState;
}
