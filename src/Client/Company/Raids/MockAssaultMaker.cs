using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans.PvP;
using ClanIconData = Murvel.Shared.Network.Clans.ClanIconData;
using ClanInfoData = Murvel.Shared.Network.Clans.ClanInfoData;

namespace Murvel.Client.Company;

/// <summary>Makes assaults on copies of the player's own grounds, and writes what attacks do into them.</summary>
public sealed class MockAssaultMaker(GameManager manager, IClanManager clanManager, Func<ClanGroundsData> getGrounds, Random random)
{
    private const int IdLength = 8;

    private AssaultRules Rules => new(manager.RunningWorld.References, manager.TsNow.Now);

    /// <summary>Null without a clan.</summary>
    public ClanRaidData? MakeAssault(bool isRevenge, int slotIndex, string? clanName)
    {
        if (clanManager.MyClan is not { } clan)
            return null;

        var enemy = ClanModelToClanInfoData(clan);
        if (!string.IsNullOrEmpty(clanName))
            enemy.ClanName = clanName;
        return Rules.Create(
            NewId(), slotIndex, isRevenge, enemy, getGrounds(), clan.GetMembers().Select(static member => member.Uid), random,
            manager.RunningWorld.References.ClanPvPDescription.Assault.GoldForOwnCopy);
    }

    /// <summary>Nobody but the player can have sent the report.</summary>
    public bool MergeChanges(ClanRaidData assault, ApplyAssaultChangesRequest request) => Rules.Merge(
        assault, request, clanManager.MyClan?.PlayerUid ?? "", request.Attacker?.Name);

    public static ClanInfoData ClanModelToClanInfoData(ClanModel clan) => new()
    {
        Language = clan.Language,
        Score = clan.Score,
        ClanName = clan.ClanName,
        ClanUid = clan.Uid,
        GoldIncome = clan.GoldIncome,
        LeaderName = clan.LeaderName,
        MembersCount = clan.MembersCount,
        WelcomeMessage = clan.WelcomeMessage,
        ClanDivision = clan.ClanDivision,
        MaxMembersCount = clan.MaxMembersCount,
        IconData = new ClanIconData
        {
            EmblemId = clan.Icon.EmblemId, EmblemColorId = clan.Icon.EmblemColorId, FlagId = clan.Icon.FlagId, FlagColorId = clan.Icon.FlagColorId,
        },
    };

    /// <summary>Enough letters for the few assaults that there are at a time.</summary>
    public static string NewId() => Guid.NewGuid().ToString("N")[..IdLength];
}
