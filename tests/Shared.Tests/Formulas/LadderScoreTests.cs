/*
 * Checks the score arithmetic of the two ladders, above all where fractions are cut or rounded.
 * Small private records stand in for the configs and states that the calculators read; one record
 * often implements several interfaces and returns itself, so a test sets all numbers in one
 * constructor call. The calculators are static and get everything through their arguments.
 */
using Murvel.Shared.Formulas;

namespace Murvel.Shared.Tests.Formulas;

public class LadderScoreTests
{
    /// <summary>
    /// Config and mob config are one object, so KillScore and Multiplier hold for any mob and
    /// division.
    /// </summary>
    private sealed record Cave(int KillScore, float Multiplier) : ISpiritCaveLadderConfig, ISpiritCaveLadderMobConfig
    {
        public ISpiritCaveLadderMobConfig GetMobConfig() => this;

        public IEnumerable<ISpiritCaveLadderMobDivisionConfig> Multipliers => [];

        public float GetMultiplier(int division) => Multiplier;
    }

    /// <summary>
    /// A room is described by its kill count alone; the list of kill states stays empty.
    /// </summary>
    private sealed record Room(int KillStatesCount) : ISpiritCaveLadderRoomState
    {
        public int RoomNumber => 1;

        public double RoomStartTs => 0;

        public double RoomEndTs => 0;

        public bool IsComplete => true;

        public IEnumerable<ISpiritCaveLadderMobKillState> KillStates => [];
    }

    /// <summary>
    /// Score, ScorePerWave and the timer values are shared by all roles of this record. A
    /// ScorePerSec of 0 also makes GetWaveConfig return null, which is how a test asks for a wave
    /// without a config.
    /// </summary>
    private sealed record Canyon(int Score, int ScorePerWave, double TimeInSec, int ScorePerSec)
        : ICanyonLadderConfig, ICanyonLadderWaveConfig, ICanyonLadderMobConfig, ICanyonComboConfig, ICanyonLadderTimerConfig
    {
        public string Id => "";

        public int WavesCount => 3;

        public double TimeGateSec => 0;

        public double TimeDecrementPercent => 0;

        public ICanyonComboConfig Combo => this;

        public ICanyonLadderTimerConfig Timer => this;

        public ICanyonLadderWaveConfig? GetWaveConfig(int waveNumber) => ScorePerSec == 0 ? null : this;

        public ICanyonLadderMobConfig GetMobConfig(string avatarId) => this;
    }

    private sealed record Kill(string AvatarId, double DamagedHp, int Count) : ICanyonLadderBossKillState, ICanyonLadderComboState
    {
        public double KillTs => 0;
    }

    /// <summary>
    /// Wave 2 starts at 100 and holds two mob kills, a boss with half its health taken and a combo
    /// of four. The expected sums below rest on these values.
    /// </summary>
    private sealed record Wave(double WaveEndTs, bool IsComplete = true) : ICanyonLadderWaveState
    {
        public int WaveNumber => 2;

        public double WaveStartTs => 100;

        public IEnumerable<ICanyonLadderMobKillState> KillStates => [new Kill("a", 0, 0), new Kill("b", 0, 0)];

        public IEnumerable<ICanyonLadderBossKillState> BossKillStates => [new Kill("boss", 0.5, 0)];

        public IEnumerable<ICanyonLadderComboState> ComboStates => [new Kill("", 0, 4)];
    }

    /// <summary>
    /// One kill is 3 * 1.5 = 4.5, cut to 4. Three are 13.5, cut to 13; cutting per kill would give
    /// 12.
    /// </summary>
    [Fact]
    public void ACaveRoomIsCutToAWholeScoreOnce()
    {
        var cave = new Cave(3, 1.5f);
        Assert.Equal(4, SpiritCaveLadderScoreCalculator.GetMobScore(cave, 1));
        Assert.Equal(13, SpiritCaveLadderScoreCalculator.GetRoomScore(cave, new Room(3), 1));
    }

    /// <summary>
    /// Ending at 145.2 leaves 60 - 45.2 = 14.8 seconds, which count as 15 and give 150. An
    /// incomplete wave or one that used its whole time gets nothing.
    /// </summary>
    [Theory]
    [InlineData(145.2, true, 150)]
    [InlineData(145.2, false, 0)]
    [InlineData(160, true, 0)]
    [InlineData(100, true, 600)]
    public void ACanyonWaveRewardsTheTimeItLeft(double end, bool complete, int expected) =>
        Assert.Equal(expected, CanyonLadderScoreCalculator.GetTimerScore(new Canyon(0, 0, 60, 10), new Wave(end, complete)));

    /// <summary>
    /// Half of 5 is 2.5 and becomes 2, half of 7 is 3.5 and becomes 4: the even neighbour wins.
    /// </summary>
    [Theory]
    [InlineData(5, 2)]
    [InlineData(7, 4)]
    public void ABossScoreRoundsHalvesToEven(int score, int expected) =>
        Assert.Equal(expected, CanyonLadderScoreCalculator.GetBossScore(new Canyon(score, 0, 0, 0), new Kill("", 0.5, 0), 1));

    [Fact]
    public void ACanyonWaveAddsKillsBossCombosAndTime()
    {
        var canyon = new Canyon(4, 3, 60.9, 10);
        // A mob in wave 2 gives 4 + 3 * 2 = 10, the half-damaged boss 5, the combo of four 16. The
        // 15.9 seconds left count as 16, which makes 160.
        Assert.Equal(10 + 10 + 5 + 4 * 4 + 160, CanyonLadderScoreCalculator.GetWaveScore(canyon, new Wave(145)));
        // Without a wave config the combo and time parts drop out, while kills and boss still
        // count.
        Assert.Equal(10 + 10 + 5, CanyonLadderScoreCalculator.GetWaveScore(new Canyon(4, 3, 0, ScorePerSec: 0), new Wave(145)));
        // Here 60.9 seconds are cut to 60 before they are multiplied, by 10 points per second and,
        // below, by the 3 waves.
        Assert.Equal(600, CanyonLadderScoreCalculator.GetPotentialTimerScore(canyon));
        Assert.Equal(180, CanyonLadderScoreCalculator.GetTotalTime(canyon));
        // A negative score per second is refused rather than turned into a penalty.
        Assert.Throws<ArgumentException>(
            () => CanyonLadderScoreCalculator.GetTimerScore(new Canyon(0, 0, 60, -1), new Wave(145)));
    }
}
