/*
 * Keeps a player's runs and best scores in ladder_runs and ladder_entries, and derives everything
 * else from them on request. StartRun stores a run, EndRun removes and judges it, and Enter stores
 * its score with a division and, once qualified, a group. Places are ranked within a group by
 * ListMembers; GetDivision uses them to find the next division, and ListPrizes to find the prize
 * of a past season. Claim then pays that prize. Every method works through the player's Sql and
 * clock.
 */
using System.Globalization;
using System.Text.Json;
using Murvel.Model.Challenges;
using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Data;

namespace Murvel.Server.Challenges;

/// <summary>
/// One player's part in a ladder. Only best runs are stored. A season ends by the clock and never changes again, so its places,
/// prizes and promotions follow from them whenever they are asked for: nothing has to run at midnight.
/// </summary>
public sealed class Ladder(PlayerAccount player, LadderSeasonsDescription rules)
{
    /// <summary>
    /// Marks ladder prizes among the wallet's bookings and the deliveries. Claim and ListPrizes
    /// must use the same word, or claimed seasons would look unclaimed.
    /// </summary>
    private const string Kind = "ladder";

    /// <summary>Seconds. The enemies of each wave or room need longer only to arrive.</summary>
    private const double ShortestStage = 3;

    public string Id => rules.Id;

    /// <summary>
    /// Can be a season that hasn't begun yet, which is why EndRun and Add compare with its start.
    /// </summary>
    public long CurrentSeason => rules.GetSeason(player.Now);

    public int CurrentDivision => GetDivision(CurrentSeason).Number;

    private Sql Sql => player.Sql;

    public static IEnumerable<Ladder> All(PlayerAccount player) =>
        player.References.LadderSeasons.Values.Select(rules => new Ladder(player, rules));

    /// <summary>
    /// An id that the references don't know ends the command with Missing.
    /// </summary>
    public static Ladder Find(PlayerAccount player, string id) =>
        new(player, player.References.LadderSeasons.GetValueOrDefault(id) ?? throw new CommandException(CommandException.Missing));

    /// <summary>Pays the gold of a season that is over, once; the client awards the rest.</summary>
    public static void Claim(PlayerAccount player, string ladderId)
    {
        // The booking made below is what a repeated claim is known by. This test must stay ahead
        // of the search, which may no longer list the season.
        if (player.Wallet.Has(Kind, ladderId))
            return;

        // The id is that of a season, as IdOf writes it, not that of the ladder. Only what
        // ListPrizes yields can be claimed, so a running season or one without a group ends in
        // Missing.
        var prize = All(player).SelectMany(ladder => ladder.ListPrizes()).FirstOrDefault(each => each.Ladder.LadderId == ladderId)
            ?? throw new CommandException(CommandException.Missing);
        player.Wallet.Book(Kind, ladderId, prize.Coins.Values.Sum());
        player.Deliveries.Add(Kind, ladderId, string.Empty);
        player.Deliveries.Take(ladderId);
        // With no rewards left for the client to award, nothing else would have to be confirmed,
        // so the delivery is closed at once. Otherwise it isn't closed here.
        if (prize.Rewards.Count == 0)
            player.Deliveries.Close(new HashSet<string> { ladderId });
    }

    /// <summary>The id of the run. It stays the same until the run ends, so a repeated request does no harm.</summary>
    public string StartRun()
    {
        // If the player has an unfinished run, the insert is ignored and the old row keeps its id
        // and its start_ts, so EndRun measures from the first request.
        Sql.Execute($"INSERT OR IGNORE INTO ladder_runs VALUES ({player.Uid}, {Id}, {Guid.NewGuid().ToString("N")}, {player.Now})");
        // Read back, because the new id isn't stored when the insert was ignored.
        return Sql.Value<string>($"SELECT challenge_id FROM ladder_runs WHERE uid = {player.Uid} AND ladder = {Id}")!;
    }

    /// <summary>Whether the run counts: it is the one that was started, began while this season was running, and took some time.</summary>
    /// <param name="stages">The waves or rooms that the player says to have won.</param>
    public bool EndRun(string? challengeId, double startTs, int stages)
    {
        // Null if no such run was started, or if it has ended already.
        var begunTs = Sql.Value<double?>($"SELECT start_ts FROM ladder_runs WHERE uid = {player.Uid} AND ladder = {Id} AND challenge_id = {challengeId}");
        // Deleted whether it counts or not, so a record that is sent again finds no run and scores
        // nothing. A wrong id leaves the started run alone.
        Sql.Execute($"DELETE FROM ladder_runs WHERE uid = {player.Uid} AND ladder = {Id} AND challenge_id = {challengeId}");
        // A missing run makes the first comparison false, as any comparison with null is. Ten
        // stages need at least 30 seconds by the server's clock. The client's start is capped at
        // the present, so before the season starts no run counts.
        return player.Now - begunTs >= stages * ShortestStage && Math.Min(startTs, player.Now) >= rules.GetStartTs(CurrentSeason);
    }

    /// <summary>Keeps the run if it is the player's best of the season.</summary>
    public void Enter(int score, LadderPerson person, Dictionary<string, int> abilities)
    {
        // The entry is null if the player hasn't scored this season; the division then follows
        // from the last season played.
        var (season, division, entry) = (CurrentSeason, GetDivision(CurrentSeason), FindEntry(CurrentSeason));
        // An equal score changes nothing, so the earlier time stays, which wins among equals. A
        // first score has to be above 0.
        if (score <= (entry?.Score ?? 0))
            return;

        // A group once given is kept. Below the qualification score the entry is stored without
        // one. Groups are numbered from 0: with a GroupSize of 50, the player who qualifies after
        // 50 others gets 50 / 50 = 1.
        var group = entry?.Group ?? (score >= division.QualificationScore ? ChooseGroup(season, division.Number) : null);
        // Remembers everyone's place in the group as it was before this score, so it has to run
        // ahead of the insert. Without a group the comparison with null matches no row and nothing
        // is updated.
        Sql.Execute($"""
            UPDATE ladder_entries SET old_place = ranked.place
            FROM (
              SELECT rowid AS id, row_number() OVER (ORDER BY score DESC, scored_ts, uid) AS place FROM ladder_entries
              WHERE ladder = {Id} AND season = {season} AND division = {division.Number} AND group_no = {group}) AS ranked
            WHERE ladder_entries.rowid = ranked.id
            """);
        // A better run replaces the score and what is shown of the player, while division and
        // old_place stay as they were. A new row gets no old_place here, and ListMembers then
        // shows the present place instead.
        Sql.Execute($"""
            INSERT INTO ladder_entries (uid, ladder, season, division, group_no, score, scored_ts, name, level, abilities, achievements)
            VALUES ({player.Uid}, {Id}, {season}, {division.Number}, {group}, {score}, {player.Now}, {person.Name}, {person.Level},
              {JsonSerializer.Serialize(abilities, StoredJson.Default.DictionaryStringInt32)},
              {JsonSerializer.Serialize(person.Achievements, StoredJson.Default.DictionaryStringInt32)})
            ON CONFLICT DO UPDATE SET group_no = excluded.group_no, score = excluded.score, scored_ts = excluded.scored_ts,
              name = excluded.name, level = excluded.level, abilities = excluded.abilities, achievements = excluded.achievements
            """);
    }

    /// <summary>For a ladder in which all that a player does in a season counts.</summary>
    public void Add(int points, LadderPerson person)
    {
        // Points earned before the season starts are dropped. Later ones add up: an entry of 120
        // and 30 points make 150, which Enter takes as a new best.
        if (player.Now >= rules.GetStartTs(CurrentSeason))
            Enter((FindEntry(CurrentSeason)?.Score ?? 0) + points, person, []);
    }

    /// <summary>The seasons that are over and whose prizes the player's stored save lacks, from the oldest.</summary>
    public IEnumerable<RewardedLadderData> ListPrizes()
    {
        var received = player.Deliveries.ListClosed(Kind);
        // Entries without a group never qualified and earn no prize.
        var seasons = Sql.Query(
            $"""
            SELECT season FROM ladder_entries
            WHERE uid = {player.Uid} AND ladder = {Id} AND season < {CurrentSeason} AND group_no IS NOT NULL ORDER BY season
            """,
            row => row.GetInt64(0));
        // Received seasons are sorted out before Describe, which runs several queries for each
        // season.
        foreach (var ladder in seasons.Where(season => !received.Contains(IdOf(season))).Select(Describe))
        {
            var prize = rules.GetDivision(ladder.Division).GetPrize(ladder.MyScore.Place);
            // A place without a prize is still listed, with no rewards and 0 gold; claiming it
            // closes it.
            yield return new() { Ladder = ladder, Rewards = prize?.RewardIds ?? [], Coins = { ["gold"] = prize?.Gold ?? 0 } };
        }
    }

    /// <summary>
    /// Works for past seasons as well as the current one, since all of it is derived from the
    /// season's number and the stored entries.
    /// </summary>
    public LadderData Describe(long season)
    {
        var (entry, division, publicUid) = (FindEntry(season), GetDivision(season), Account.PublicUidOf(player.Uid));
        // Empty as long as the player has no group, so one who hasn't qualified sees no rivals.
        var members = ListMembers(entry);
        var (phase, start, end) = GetPhase(season);
        // Usually the very object in the member list, so the mark set next shows in both. A player
        // without a group gets a separate record that has the score but no place.
        var own = members.Find(member => member.PublicUid == publicUid) ?? new() { PublicUid = publicUid, LadderMemberId = publicUid, Score = entry?.Score ?? 0 };
        own.IsCheater = Sql.Value<bool>($"SELECT is_cheater FROM accounts WHERE uid = {player.Uid}");
        return new LadderData
        {
            LadderId = IdOf(season),
            Phase = (int)phase,
            PhaseStartDate = start,
            LadderStartTs = rules.GetStartTs(season),
            LadderEndTs = rules.GetEndTs(season),
            LastPlacesProcessingTs = Math.Min(player.Now, rules.GetEndTs(season)),
            Division = division.Number,
            Members = members,
            MyScore = own,
            Config = new LadderConfigData
            {
                LadderName = Id,
                CurrentPhaseDurationMinutes = (int)((end - start) / TimeSpan.SecondsPerMinute),
                QualificationScore = division.QualificationScore,
                PromoteConfig = division.Promotion.ToData(),
                DemoteConfig = division.Demotion.ToData(),
                RewardsConfig = [.. rules.Divisions.Select(DescribePrizes)],
            },
        };
    }

    private static LadderRewardConfigData DescribePrizes(LadderDivisionDescription division) => new()
    {
        DivisionNumber = division.Number,
        Places =
        [
            .. division.Prizes.Select(prize => prize.Tier).Select(tier =>
                new LadderRewardDiscoveryConfigData { RewardKey = tier.Id, MinPlace = tier.FirstPlace, MaxPlace = tier.LastPlace }),
        ],
    };

    /// <summary>
    /// Bookings and deliveries are stored under this text, such as "abc_12" for season 12 of a
    /// ladder "abc". Another format would cut them off from their seasons.
    /// </summary>
    private string IdOf(long season) => string.Create(CultureInfo.InvariantCulture, $"{Id}_{season}");

    private (LadderPhase Phase, double Start, double End) GetPhase(long season)
    {
        var (start, end) = (rules.GetStartTs(season), rules.GetEndTs(season));
        // The start belongs to the main phase and the end to the completed one. A completed phase
        // starts and ends at the same moment, so its duration is told as 0 minutes.
        return player.Now < start ? (LadderPhase.Preview, rules.GetPreviewTs(season), start)
            : player.Now < end ? (LadderPhase.Main, start, end)
            : (LadderPhase.Completed, end, end);
    }

    /// <summary>The player's last entry up to a season.</summary>
    private Entry? FindLastEntry(long season) => Sql.Query(
        $"""
        SELECT season, division, group_no, score FROM ladder_entries
        WHERE uid = {player.Uid} AND ladder = {Id} AND season <= {season} ORDER BY season DESC LIMIT 1
        """,
        row => new Entry(row.GetInt64(0), row.GetInt32(1), row.IsDBNull(2) ? null : row.GetInt32(2), row.GetInt32(3))).SingleOrDefault();

    /// <summary>
    /// The last entry may be from an older season: with one from season 5, asking for season 7
    /// gives null.
    /// </summary>
    private Entry? FindEntry(long season) => FindLastEntry(season) is { } last && last.Season == season ? last : null;

    /// <summary>A season without a run changes nothing; one with runs that didn't qualify leads down.</summary>
    private LadderDivisionDescription GetDivision(long season)
    {
        var last = FindLastEntry(season);
        var division = rules.GetDivision(last?.Division ?? 1);
        // Without any entry the player starts in division 1. An entry of the season itself has its
        // division stored, so it can't shift during the season.
        if (last is null || last.Season == season)
            return division;

        // The final places of the last season played, even if several seasons have passed since.
        // That makes at most one move, however long the break.
        var (members, publicUid) = (ListMembers(last), Account.PublicUidOf(player.Uid));
        // Not found means that the last entry had no group.
        var move = members.Find(member => member.PublicUid == publicUid) is { } own
            ? LadderDivisionChangeModel.GetPromotionType(division.Promotion, division.Demotion, own.Place, last.Score, members.Count)
            : LadderPromotionType.Down;
        // Up from division 3 asks for 4. Down from 1 asks for 0, so the lookup in the rules has to
        // cope with numbers beyond its ends.
        return rules.GetDivision(division.Number + move switch { LadderPromotionType.Up => 1, LadderPromotionType.Down => -1, _ => 0 });
    }

    /// <summary>Groups fill one after the other.</summary>
    private int? ChooseGroup(long season, int division) => Sql.Value<int>(
        $"SELECT count(group_no) FROM ladder_entries WHERE ladder = {Id} AND season = {season} AND division = {division}")
        / rules.GroupSize;

    /// <summary>From the top; of equal scores the earlier one wins.</summary>
    private List<LadderScoreData> ListMembers(Entry? entry) => entry?.Group is null ? [] : Sql.Query(
        $"""
        SELECT uid, ladder_entries.score, row_number() OVER (ORDER BY ladder_entries.score DESC, scored_ts, uid) AS place, old_place,
          ladder_entries.name, ladder_entries.level, abilities, achievements, flag, flag_color, emblem, emblem_color
        FROM ladder_entries LEFT JOIN clan_members USING (uid) LEFT JOIN clans ON clan_id = clans.id
        WHERE ladder = {Id} AND season = {entry.Season} AND division = {entry.Division} AND group_no = {entry.Group} ORDER BY place
        """,
        row => new LadderScoreData
        {
            PublicUid = Account.PublicUidOf(row.GetString(0)),
            LadderMemberId = Account.PublicUidOf(row.GetString(0)),
            IsQualified = true,
            Score = row.GetInt32(1),
            Place = row.GetInt32(2),
            OldPlace = row.GetInt32(3) is > 0 and var oldPlace ? oldPlace : row.GetInt32(2),
            Name = row.GetString(4),
            Level = row.GetInt32(5),
            Abilities = JsonSerializer.Deserialize(row.GetString(6), StoredJson.Default.DictionaryStringInt32)!,
            Achievements = JsonSerializer.Deserialize(row.GetString(7), StoredJson.Default.DictionaryStringInt32)!
                .ToDictionary(shown => shown.Key, shown => new SharedAchievementData { Stage = shown.Value }),
            Icon = row.IsDBNull(8)
                ? new ClanIconData()
                : new ClanIconData { FlagId = row.GetInt32(8), FlagColorId = row.GetInt32(9), EmblemId = row.GetInt32(10), EmblemColorId = row.GetInt32(11) },
        });

    /// <param name="Group">None until the player has qualified.</param>
    private sealed record Entry(long Season, int Division, int? Group, int Score);
}
