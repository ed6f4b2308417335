/*
 * Checks the scores that a canyon run and a spirit cave run collect for the ladder, and what is
 * left of them after a restart. Both models work on data held in the profile and are registered
 * with World.Ladders, through which deaths reach them. A run is configured and started before
 * waves or rooms are opened, and StartCanyon does this for the canyon.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Characters;
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Challenges;

public class LadderRunTests
{
    private const string Lizard = "mur_avatar_murvel_01_lizard_1";
    private const string Tripod = "mur_avatar_machine_tripod";
    private const string Boss = "mur_avatar_boss_1";

    private readonly TestWorld _test = new();

    [Fact]
    public void EachKillOfAStreakLeavesLessTime()
    {
        var combo = new LadderCanyonChallengeComboModel(5, 10, 1);
        foreach (var ts in (int[])[0, 3, 6])
            combo.AddKill(ts);

        Assert.Equal((3, 3.5), (combo.KillCount, combo.ActualLengthInSec));
        // The last kill at 6 plus the remaining 3.5 gives 9.5, and that moment itself already
        // counts as over.
        Assert.Equal((false, true), (combo.IsComplete(9.4), combo.IsComplete(9.5)));
    }

    [Fact]
    public void AWaveCountsKillsWoundsOfTheBossAndSavedSeconds()
    {
        var run = StartCanyon();
        run.StartWave(2, 100);
        Die(Lizard);
        var boss = new CharacterModel(_test.References.Avatars[Boss], "boss", new CharacterData(), isPlayer: false, _test.World);
        // AddHit is told the boss and the time but no damage, so the health has to be lowered
        // first.
        boss.Stats.Health.Set(boss.Stats.Health.Maximum / 2);
        run.AddHit(boss, 110);
        Die(Boss);
        run.FinishWave(true, 157.3);

        Assert.Equal(30 + 140 + 18 * 2, run.Score);
    }

    [Fact]
    public void AWaveThatARestartCutShortCountsUntilItIsFoughtAgain()
    {
        StartCanyon().StartWave(1, 100);
        Die(Lizard);
        _test.Reload();

        var run = StartCanyon();
        // The wave was never finished, yet its kill scores and it counts as completed. Starting
        // wave 1 again takes both back, so it can't be counted twice.
        Assert.Equal((25, 1), (run.Score, run.CompletedWavesCount));
        run.StartWave(1, 200);
        Assert.Equal((0, 0), (run.Score, run.CompletedWavesCount));

        run.CompleteChallenge();
        run.CompleteChallenge();
        run.Reset();
        Assert.Equal((1, 1), (run.TotalRunsCount, run.CycleRunsCount));
        // A new season clears the runs of the cycle but keeps the total. The second
        // CompleteChallenge above added nothing to either.
        run.StartChallenge("run", 300, true, "next season");
        Assert.Equal((1, 0), (run.TotalRunsCount, run.CycleRunsCount));
    }

    [Fact]
    public void TheCaveCountsOnlyWhatDiesInItsRooms()
    {
        var run = new LadderSpiritCaveChallengeModel(_test.Profile.Player.LadderPlayerData.SpiritCave, _test.World);
        _test.World.Ladders.SetLadderChallengeModel(run);
        // This death comes before any room is open and must not show up in the score: the two
        // below make 60 on their own.
        Die(Tripod);

        run.SetConfig(_test.References.LadderScores.SpiritCave, division: 3);
        _test.Location.GlobalState.Int["spirits"] = 1;
        run.StartRoom(0, 1);
        Die(Tripod);
        Die(Tripod);
        run.FinishRoom(false, 2);
        Assert.Equal(60, run.Score);
        Assert.Null(_test.Profile.Player.LadderPlayerData.SpiritCave.State.CurrentRoom);

        run.StartRoom(0, 3);
        Die(Tripod);
        run.CloseChallenge();
        // Room 0 was played again, so its 30 replaces the earlier 60, and closing the challenge
        // also closes the open room.
        Assert.Equal((30, 1), (run.Score, run.GetChallengeState().CompletedRooms.Count));
    }

    /// <summary>
    /// No character is killed: the death reward is awarded directly, which is enough for the
    /// registered run to count it.
    /// </summary>
    private void Die(string avatarId) => _test.References.Avatars[avatarId].DeathReward!.Award(_test.Player, _test.World);

    private LadderCanyonChallengeModel StartCanyon()
    {
        var run = new LadderCanyonChallengeModel(_test.Profile.Player.LadderPlayerData.Canyon, _test.World);
        _test.World.Ladders.SetLadderChallengeModel(run);
        run.SetConfig(_test.References.LadderScores.Canyon, previewConfig: false, [Boss]);
        run.StartChallenge("run", 50, true, "season");
        return run;
    }
}
