/*
 * Answers with the clans that a search without filters finds, full ones included. The order is
 * that of Clan.Search, since ConvertAll keeps it and nothing sorts here. Describe only copies the
 * fields of a clan into the client's format.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Company;
using Murvel.Server.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network;

namespace Murvel.Server.Challenges;

/// <summary>Lists the best clans.</summary>
public sealed class GetLaddersTopClansCommand(ClanStore clans) : ICommand
{
    /// <summary>
    /// Passed to the search as its limit, so it bounds both the work and the reply.
    /// </summary>
    private const int LongestList = 20;

    public CommandType Name => CommandType.get_ladders_top_clans;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        var best = await clans.RunAsync(request.Account.Uid, work =>
            Clan.Search(work, language: string.Empty, name: string.Empty, includeFull: true, LongestList));
        return Reply.Ok(("data", RecordJson.Write(new LadderTopClansData { TopClans = best.ConvertAll(Describe) })));
    }

    /// <summary>
    /// The score goes out twice, beside the clan's data and within it; keep the two equal.
    /// </summary>
    private static LadderTopClanData Describe(Clan clan) => new()
    {
        Score = clan.Info.Score,
        ClanInfo = new LadderClanInfoData
        {
            ClanUid = clan.Id,
            ClanName = clan.Info.ClanName,
            LeaderName = clan.Info.LeaderName,
            Language = clan.Info.Language,
            IconData = ClanCommandToDataConverter.GetIconData(clan.Info.IconData),
            ClanDivision = clan.Info.ClanDivision,
            Score = clan.Info.Score,
            GoldIncome = clan.Info.GoldIncome,
            MembersCount = clan.Info.MembersCount,
            MaxMembersCount = clan.Info.MaxMembersCount,
        },
    };
}
