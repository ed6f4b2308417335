/*
 * Wraps a clan's data and keeps its members by uid. A player uid passed to the constructor marks
 * the clan as the player's own, and the member limit and the checks on the player depend on that
 * mark. The member count and the leader's name come from the member list if it has them and
 * otherwise from the data, so a clan built without members can still show both. The setters write
 * into the data object and raise no event here.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Company;

/// <summary>One clan: the player's own with its members, or one that a search found.</summary>
public sealed class ClanModel
{
    private readonly OrderedDictionary<string, ClanMemberModel> _members = [];
    private readonly ClanInfoData _data;
    private readonly World _world;

    public ClanModel(ClanInfoData data, World world, IEnumerable<ClanMemberData>? members = null, string? playerUid = null)
    {
        (_data, _world, PlayerUid) = (data, world, playerUid ?? string.Empty);
        // A repeated uid replaces the earlier member, whereas AddMember keeps the earlier one and
        // logs an error.
        foreach (var member in (members ?? []).Select(member => new ClanMemberModel(member)))
            _members[member.Uid] = member;
    }

    /// <summary>The player's uid as a member; empty in any other clan than the player's.</summary>
    public string PlayerUid { get; }

    public string Uid => _data.ClanUid ?? string.Empty;

    public string ClanName => _data.ClanName.Value ?? string.Empty;

    public string WelcomeMessage => _data.WelcomeMessage.Value ?? string.Empty;

    public string Language => _data.Language ?? string.Empty;

    public int GoldIncome => _data.GoldIncome;

    public int Score => _data.Score;

    public ClanIconData Icon => _data.IconData;

    public int ClanDivision => _data.ClanDivision;

    /// <summary>
    /// With no members listed the stored count is shown: a clan whose data says 12 gives 12, but
    /// once 3 members are listed it gives 3.
    /// </summary>
    public int MembersCount => _members.Count > 0 ? _members.Count : _data.MembersCount;

    /// <summary>
    /// For the player's own clan the limit is the sum of the "clan_size" bonuses, so it follows the
    /// buildings each time those are cached.
    /// </summary>
    public int MaxMembersCount => IsMyClan() ? _world.Player.ClanBuildingPassiveBonuses.ClanSize : _data.MaxMembersCount;

    public ClanMemberModel? Owner => _members.Values.FirstOrDefault(member => member.Role == ClanRole.Leader);

    /// <summary>
    /// The name in the data serves only when no listed member is the leader.
    /// </summary>
    public string LeaderName => Owner?.Name ?? _data.LeaderName.Value ?? string.Empty;

    public void SetWelcomeMessage(string message) => _data.WelcomeMessage.Value = message;

    public void SetName(string name) => _data.ClanName.Value = name;

    public void SetIcon(ClanIconData icon) => _data.IconData = icon;

    public void SetLanguage(string language) => _data.Language = language;

    public void SetGoldIncome(int goldIncome) => _data.GoldIncome = goldIncome;

    public void SetScore(int score) => _data.Score = score;

    public void SetDivision(int division) => _data.ClanDivision = division;

    public bool IsMyClan() => PlayerUid.Length > 0;

    /// <summary>
    /// False as well when the player isn't among the listed members, since the missing role equals
    /// no ClanRole.
    /// </summary>
    public bool IsPlayerOwner() => GetMember(PlayerUid)?.Role == ClanRole.Leader;

    /// <summary>
    /// A candidate never matches, because only a ClanMemberModel has a uid to compare.
    /// </summary>
    public bool IsPlayer(ClanPersonModel? person) => person is ClanMemberModel member && member.Uid == PlayerUid;

    /// <summary>The post is the player's own.</summary>
    public bool IsHeldByPlayer(DefenceSlot slot) => IsMyClan() && slot.MemberUid == PlayerUid;

    public ClanMemberModel? GetMember(string uid) => _members.GetValueOrDefault(uid);

    /// <summary>
    /// The live collection and not a copy, so adding or removing a member while looping over it
    /// throws.
    /// </summary>
    public IReadOnlyList<ClanMemberModel> GetMembers() => _members.Values;

    public void AddMember(ClanMemberModel member)
    {
        if (!_members.TryAdd(member.Uid, member))
            GameLog.Error("Already contains member with uid " + member.Uid);
    }

    /// <summary>
    /// Goes by uid, so another object with the same uid removes the member too.
    /// </summary>
    public void RemoveMember(ClanMemberModel member) => _members.Remove(member.Uid);

    /// <summary>Who has been in the clan longest beside the given member, and so would lead it after them.</summary>
    public ClanMemberModel? GetOldestMember(ClanMemberModel? current) =>
        current is null ? null : _members.Values.Where(member => member != current).MinBy(member => member.JoinTs);
}
