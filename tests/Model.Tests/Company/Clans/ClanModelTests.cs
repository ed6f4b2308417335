/*
 * Checks which changes of a player's clan raise events and clear the notified flag, and who comes
 * next after a clan's leader.
 */
using Murvel.Model.Company;
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Company;

public sealed class ClanModelTests
{
    [Fact]
    public void OnlyARealChangeOfStateIsAnnouncedAndNotifiedAnew()
    {
        var clan = new ClanPlayerModel(new ClanPlayerData(), clanPermissionDenied: false);
        var seen = new List<string>();
        clan.OnStateChange += () => seen.Add($"state of '{clan.ClanUid}'");
        clan.OnRoleChange += () => seen.Add("role");
        clan.Set(PlayerClanState.InClan, "c", ClanRole.Member);
        clan.SetNotified();
        clan.Set(PlayerClanState.InClan, "c", ClanRole.Leader);
        Assert.True(clan.IsNotified);

        clan.Set(PlayerClanState.NoClan, "", ClanRole.Leader);

        // State handlers run before the new uid is stored, so joining reports '' and leaving
        // reports 'c'. The last Set keeps the role and raises no role event.
        Assert.Equal(["state of ''", "role", "role", "state of 'c'"], seen);
        Assert.False(clan.IsNotified);
    }

    [Fact]
    public void TheLongestServingMemberFollowsTheLeader()
    {
        ClanMemberData[] members =
        [
            new() { Uid = "me", JoinTs = 1, Role = (int)ClanRole.Leader }, new() { Uid = "c", JoinTs = 9 },
            new() { Uid = "a", JoinTs = 5 }, new() { Uid = "b", JoinTs = 5 },
        ];
        // The count comes from the four members, not from the 1 in the info. A and b joined
        // together at 5, and the one listed first wins.
        var clan = new ClanModel(new ClanInfoData { MembersCount = 1 }, new TestWorld().World, members, "me");

        Assert.Equal((4, true, "a"), (clan.MembersCount, clan.IsPlayerOwner(), clan.GetOldestMember(clan.Owner)?.Uid));
    }
}
