using Murvel.Model.Company;
using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Company;

/// <summary>The grounds of a clan, for the length of one transaction. Members are told of each building that has changed.</summary>
public sealed class ClanGrounds
{
    private readonly ClanWork _work;
    private readonly Clan _clan;
    private readonly Dictionary<string, int> _revisions;

    private ClanGrounds(ClanWork work, Clan clan, ClanGroundsData state)
    {
        (_work, _clan, State) = (work, clan, state);
        _revisions = state.Buildings.ToDictionary(building => building.Key, building => building.Value.BuildingRevision);
        Rules = new ClanGroundsRules(work.Player.References, state, work.Player.Now);
        Rules.WorkMine([.. clan.Members.Select(member => member.MemberUid)]);
    }

    public ClanGroundsData State { get; }

    public ClanGroundsRules Rules { get; }

    /// <summary>Gives a new clan its grounds.</summary>
    public static void Found(ClanWork work, string clanId)
    {
        var state = new ClanGroundsData();
        var rules = new ClanGroundsRules(work.Player.References, state, work.Player.Now);
        rules.Found(Random.Shared);
        work.Sql.Execute($"INSERT INTO clan_grounds VALUES ({clanId}, {Write(state)})");
        UpdateClan(work, clanId, state, rules.Bonuses);
    }

    /// <exception cref="InvalidDataException">They are damaged. They stay so until somebody repairs them: nobody builds on what is left.</exception>
    public static ClanGrounds Open(ClanWork work, Clan clan) =>
        Find(work, clan) ?? throw new InvalidDataException("The clan's grounds can't be read.");

    /// <summary>None if they are damaged.</summary>
    public static ClanGrounds? Find(ClanWork work, Clan clan) => SavedState.TryRead(
        work.Sql.Value<string>($"SELECT state FROM clan_grounds WHERE clan_id = {clan.Id}"),
        JsonToData.DeserealizeText<ClanGroundsData>) is { } state ? new ClanGrounds(work, clan, state) : null;

    /// <summary>For clients to find out what they lack.</summary>
    public ClanBaseInfoData DescribeRevisions() => new()
    {
        BuildingsRevision = State.Buildings.Select(building => KeyValuePair.Create(building.Key, building.Value.BuildingRevision)).ToList(),
        SiteRevision = State.SiteRevision,
    };

    /// <param name="answered">A building of which the player learns by the answer; null stands for all.</param>
    public void Store(string? answered = "")
    {
        _work.Sql.Execute($"UPDATE clan_grounds SET state = {Write(State)} WHERE clan_id = {_clan.Id}");
        UpdateClan(_work, _clan.Id, State, Rules.Bonuses);
        foreach (var (index, building) in State.Buildings.Where(building => building.Value.BuildingRevision != _revisions.GetValueOrDefault(building.Key)))
            _clan.PushToAll(building, answered is null || index == answered ? _work.MemberUid : null);
    }

    /// <summary>Relieves a member who leaves, and gives them their gold.</summary>
    public void Dismiss(ClanMember member) => Pay(_work.Player with { Uid = member.Uid }, Rules.Dismiss(member.MemberUid));

    /// <summary>Enters gold that has just left the safe into a wallet.</summary>
    public static void Pay(PlayerAccount player, int gold)
    {
        if (gold > 0)
            player.Wallet.Book("clan_gold", Guid.NewGuid().ToString("N"), gold);
    }

    private static string Write(ClanGroundsData state) => DataUtil.DataToJsonStr(DataToJsonGen.SerializeClanGroundsData, state);

    private static void UpdateClan(ClanWork work, string clanId, ClanGroundsData state, BuildingPassiveBonuses bonuses)
    {
        var strength = new AssaultRules(work.Player.References, work.Player.Now).GetMatchmakingPoints(state);
        work.Sql.Execute($"UPDATE clans SET size = {bonuses.ClanSize}, gold_income = {bonuses.MineProduction} WHERE id = {clanId}");
        work.Sql.Execute($"INSERT OR REPLACE INTO clan_strengths VALUES ({clanId}, {strength})");
    }
}
