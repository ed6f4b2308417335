/*
 * Builds the table of the best clans once, in the order in which the data lists them. Nothing is
 * sorted here: the place is the index plus 1. CreateClan repacks each entry's clan info into the
 * data from which a ClanModel is made.
 */
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Challenges;

/// <summary>The best clans, from the top.</summary>
public sealed class LadderTopClansModel(LadderTopClansData data, World world)
{
    /// <summary>
    /// The record's Score is that of the entry, while the Score inside the clan info goes to the
    /// ClanModel; the two are separate values.
    /// </summary>
    private readonly List<LadderTopClanRecordModel> _records =
        [.. data.TopClans.Select((entry, index) =>
            new LadderTopClanRecordModel(CreateClan(entry.ClanInfo, world), index + 1, entry.Score))];

    public IReadOnlyList<LadderTopClanRecordModel> Records => _records;

    /// <summary>-1 for one of another list.</summary>
    public int GetIndexOfRecord(LadderTopClanRecordModel record) => _records.IndexOf(record);

    private static ClanModel CreateClan(LadderClanInfoData clan, World world) => new(
        new ClanInfoData
        {
            ClanUid = clan.ClanUid, ClanName = new() { Value = clan.ClanName }, LeaderName = new() { Value = clan.LeaderName },
            Language = clan.Language, IconData = clan.IconData, Score = clan.Score, ClanDivision = clan.ClanDivision,
            GoldIncome = clan.GoldIncome, MembersCount = clan.MembersCount, MaxMembersCount = clan.MaxMembersCount,
        },
        world);
}

/// <summary>A clan at its place, counted from 1.</summary>
public sealed record LadderTopClanRecordModel(ClanModel ClanModel, int Position, int Score);
