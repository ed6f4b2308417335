/*
 * Checks the canyon challenge on two sides: which waves and mob levels its descriptions yield, and
 * how a run moves through won waves, lost waves and retries. The constructor sets a preset and
 * activates the run, so the tests start with an active challenge before its first wave. From there
 * they drive the model by hand in its own order: a wave is completed or cancelled, a cancelled one
 * may be retried, and NextWave goes on.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Characters;

namespace Murvel.Model.Tests.Challenges;

public sealed class CanyonChallengeTests
{
    private readonly TestWorld _test = new();

    public CanyonChallengeTests()
    {
        Canyon.SetPresetId("preset_common_1");
        Canyon.Activate(_test.Clock.Now);
    }

    private CanyonChallengeModel Canyon => _test.Player.CanyonChallengeModel;

    [Theory]
    [InlineData(1, "earth_1")]
    [InlineData(5, "boss_1")]
    [InlineData(6, "electro_2")]
    [InlineData(101, "earth_2")]
    public void FixedWavesComeByTheirNumberAndTheRestInTurn(int number, string pack) =>
        Assert.Equal(pack, Canyon.GetWave(number)?.MobPack.Id);

    /// <summary>The server scores all runs alike, and the ladder compares them.</summary>
    [Theory]
    [InlineData(29, 3)]
    [InlineData(30, 16)]
    [InlineData(78, 47)]
    public void StrongPlayersBeginHigherInTheSameWaves(int playerLevel, int firstLevel)
    {
        foreach (var season in (long[])[1, 2])
        {
            var arena = _test.References.CanyonChallengeDescription;
            var (common, mine) = (arena.GetPreset(season, 0), arena.GetPreset(season, playerLevel));
            var levels = Enumerable.Range(1, 24).Select(number => LevelOf(mine, number)).ToList();

            Assert.Equal(firstLevel, levels[0]);
            // Equal to its own sorted copy, so the level may stay the same from one wave to the
            // next but must not drop.
            Assert.Equal(levels.Order(), levels);
            // A head start is used up by wave 16: a level 78 player begins at 47, yet meets the
            // common level there.
            Assert.Equal(LevelOf(common, 16), levels[15]);
            for (var wave = 0; wave < 24; wave++)
                Assert.Equal(common.GetWave(wave)!.MobPack.MobAmounts, mine.GetWave(wave)!.MobPack.MobAmounts);
        }

        // GetWave counts from 0 and GetMobLevel from 1, hence the two forms of the number. The
        // lowest level stands for a wave with several groups.
        static int LevelOf(CanyonChallengePresetDescription preset, int number) =>
            preset.GetWave(number - 1)!.MobPack.MobWaves.Min(group => group.GetMobLevel(number));
    }

    [Fact]
    public void APresetWithoutRepeatedWavesEndsInsteadOfFailing() => Assert.Null(new CanyonChallengePresetDescription("short").GetWave(3));

    [Fact]
    public void ALostWaveIsPlayedAgainUntilTheRetriesRunOut()
    {
        var won = new List<int>();
        _test.World.WorldEventBus.OnCanyonChallengeWaveComplete += won.Add;
        while (!Canyon.IsWaveSpawned())
            Canyon.IncrementMobWaveNumber();
        Canyon.CompleteWave();

        var free = new List<bool>();
        // Wave 2 is lost again and again. Four losses are answered by a retry, which gives the
        // four entries in free, and the fifth finds the challenge inactive. WaveNumber then falls
        // back to 1, the wave that was won.
        for (Canyon.NextWave(); Lose(); Canyon.NextWave())
        {
            free.Add(Canyon.IsRetryFree(isVip: true));
            Canyon.Retry(isVip: true);
        }

        Assert.Equal([true, false, false, false], free);
        Assert.Equal([1], won);
        Assert.Equal((1, "canyon_hint_finish"), (Canyon.WaveNumber, Canyon.GetHint(isVip: true)));

        bool Lose()
        {
            Assert.Equal((2, 0), (Canyon.WaveNumber, Canyon.MobWaveNumber));
            Canyon.CancelWave();
            Canyon.NextWave();
            return Canyon.IsChallengeActive(isVip: true);
        }
    }

    [Fact]
    public void ADeadlyBlowInTheArenaLosesTheWaveButNotTheLife()
    {
        _test.World.GlobalMapMovement.SetLocation(_test.References.GlobalMapLocations[Canyon.LocationId], 0, null);
        _test.Character.Hit(new HitParams { Damage = 100_000 });
        Assert.Equal((false, true, 0), (_test.Character.IsDead, Canyon.IsCanceled, Canyon.WaveNumber));
        // Retry also heals: the blow was far above the character's health, and the amount must be
        // back at its maximum.
        Canyon.Retry(isVip: false);
        Assert.Equal(_test.Character.Stats.Health.Maximum, _test.Character.Stats.Health.Amount);
    }

    [Fact]
    public void AWaveCutShortByARestartIsFreeUnlessAllRetriesAreSpent()
    {
        for (int retry = 0; retry < 3; retry++)
        {
            _test.Reload();
            Canyon.CancelWaveWithFreeRetry();
            Assert.True(Canyon.IsRetryAllowed(isVip: false) && Canyon.IsRetryFree(isVip: false));
            Canyon.Retry(isVip: false);
            // The free retry has left the count alone, so it still equals the number of rounds
            // behind. The ordinary loss below then raises it by one, and after three rounds even a
            // free retry is refused.
            Assert.Equal(retry, Canyon.RetryCount);

            Canyon.NextWave();
            Canyon.CancelWave();
            Canyon.Retry(isVip: false);
            Canyon.NextWave();
        }

        Canyon.CancelWaveWithFreeRetry();
        Assert.False(Canyon.IsRetryAllowed(isVip: false));
    }

    [Fact]
    public void LeavingBetweenWavesKeepsTheWaveThatWasWon()
    {
        Canyon.CompleteWave();
        Canyon.DepleteRetries();
        Assert.Equal((1, true, false), (Canyon.WaveNumber, Canyon.IsRewardsCalculated(), Canyon.IsChallengeActive(isVip: true)));
    }
}
