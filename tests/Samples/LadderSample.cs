/*
 * Fills the player's ladder history with finished ladders and adds a canyon run with its completed
 * waves. Fill makes as many ladders as the sample's progress says, each by a call of Finished,
 * which draws up the full table of members. With no ladders the history stays empty, but the
 * canyon run is written all the same.
 */
using Murvel.Shared.Data;

namespace Murvel.Samples;

/// <summary>Finished ladders with all their members, and a canyon run.</summary>
internal static class LadderSample
{
    /// <summary>
    /// Sets the length of the table, the scores and the range of old places, so each finished
    /// ladder in the save grows with it.
    /// </summary>
    private const int Members = 100;

    public static void Fill(Sample sample)
    {
        var ladders = sample.Player.LadderPlayerData;
        for (var i = 1; i <= sample.Progress.Ladders; i++)
        {
            var kind = $"ladder_{i}";
            // Odd numbers are canyon ladders and even ones spirit caves, so two ladders are enough
            // to have both kinds.
            ladders.History.Ladders[kind] = Finished(sample, i % 2 == 1 ? "canyon" : "spirit_cave");
            ladders.PlayerCache[sample.NextGuid()] = new LadderPlayerCacheData
            {
                LastLadderState = (int)LadderStateType.Complete,
            };
        }

        ladders.Canyon.TotalRunsCount = sample.Progress.Level;
        ladders.Canyon.State.ChallengeGuid = sample.NextGuid();
        ladders.Canyon.State.ChallengeStartTs = sample.Past(2);
        // Ten waves of twelve kills and a boss each. The wave's id is a GUID without its dashes,
        // unlike the other ids here.
        ladders.Canyon.State.CompletedWaves = Sample.List(10, i => new LadderCanyonChallengeWaveStateData
        {
            WaveId = sample.NextGuid().Replace("-", "", StringComparison.Ordinal),
            WaveNumber = i + 1,
            IsComplete = true,
            KillStates = Sample.List(12, _ => new LadderCanyonChallengeKillStateData
            {
                AvatarId = DesignIds.Avatar(sample.Pick(DesignIds.Species)),
                KillTs = sample.Past(2),
            }),
            BossKillStates =
            {
                new LadderCanyonChallengeBossKillStateData { AvatarId = "mur_avatar_murvel_74_tusk_2", DamagedHp = 0.5 },
            },
        });
    }

    private static HistoryLadderData Finished(Sample sample, string kind)
    {
        // Scores fall as places rise, so the list is already in order: i = 0 has place 1 and 100 *
        // 120.5 = 12050 points, i = 99 has place 100 and 120.5.
        var members = Sample.List(Members, i => new HistoryLadderScoreData
        {
            LadderMemberId = sample.NextGuid(),
            PublicUid = sample.NextGuid(),
            Score = (Members - i) * 120.5,
            Place = i + 1,
            OldPlace = sample.Between(1, Members),
            Name = AccountSample.Text($"Игрок {sample.Between(1, 9999)}"),
            Level = sample.Between(1, 99),
            Icon = new ClanIconData { FlagId = sample.Between(1, 9), EmblemId = sample.Between(1, 30), EmblemColorId = 2 },
            IsQualified = true,
            Achievements = { [$"achievement_{sample.Between(1, 12)}"] = new() { Stage = 2 } },
        });
        // The player's own score is one of the members, so the list has to be built before this.
        return new HistoryLadderData
        {
            LadderId = sample.NextGuid(),
            Phase = (int)LadderPhase.Completed,
            LadderStartTs = sample.Past(60),
            LadderEndTs = Sample.Now - 86400,
            Division = 3,
            MyScore = members[sample.Between(0, Members - 1)],
            Config = new HistoryLadderConfigData { LadderName = kind, QualificationScore = 100 },
            Members = members,
        };
    }
}
