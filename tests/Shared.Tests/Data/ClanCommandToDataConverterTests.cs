/*
 * Checks that clan messages from the network turn into the right data records. Messages are filled
 * with mostly distinct values, converted, and written as JSON, so a swapped or lost field shows up
 * in the text. Comparing whole strings also pins the order of the keys and which fields are left
 * out.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;
using Messages = Murvel.Shared.Network.Clans;

namespace Murvel.Shared.Tests.Data;

public class ClanCommandToDataConverterTests
{
    [Fact]
    public void ClansKeepEverythingButTheirActivity()
    {
        // Activity is set but must not appear in the JSON. The empty WelcomeMessage is not written
        // either.
        var clan = new Messages.ClanInfoData
        {
            LeaderName = "Ann", ClanName = "Füchse", WelcomeMessage = "", ClanUid = "c1", Language = "de", Activity = 1,
            GoldIncome = 2, Score = 3, MembersCount = 4, MaxMembersCount = 5, ClanDivision = 10,
            IconData = new() { FlagId = 6, FlagColorId = 7, EmblemId = 8, EmblemColorId = 9 },
        };

        Assert.Equal(
            """{"leader_name":"Ann","clan_name":"F\u00FCchse","clan_uid":"c1","language":"de","gold_income":2,"score":3""" +
            ""","members_count":4,"max_members_count":5,"clan_icon":{"flag_id":6,"flag_color_id":7,"emblem_id":8""" +
            ""","emblem_color_id":9},"clan_division":10}""",
            DataUtil.DataToJsonStr(DataToJsonGen.SerializeClanInfoData, ClanCommandToDataConverter.GetClanInfo(clan)));
        // A message without an icon still gives a record with one, whose ids are 0.
        clan.IconData = null;
        Assert.Equal(0, ClanCommandToDataConverter.GetClanInfo(clan).IconData.FlagId);
    }

    [Fact]
    public void PeopleKeepTheirPartInTheClan()
    {
        var member = new Messages.ClanMemberData
        {
            UserName = "Bo", Level = 7, IsVip = true, MemberUid = "m1", PersonalMessage = "hi", LocationID = "home",
            Commitment = 1, JoinTs = 2, Role = ClanRole.Leader, IsOnline = true, CommitmentForLastWeek = 3, PublicUid = "p1",
        };
        // The candidate wraps the same person, but only name, level and VIP state come through.
        // Its role is written as 1 although the person is a Leader, which a member writes as 3.
        var candidate = new Messages.ClanCandidateData { JoinRequestId = "r1", Person = member };

        Assert.Equal(
            """{"_t":"member","uid":"m1","personal_message":"hi","location_id":"home","commitment":1,"commitment_for_week":3""" +
            ""","join_ts":2,"is_online":true,"name":"Bo","level":7,"is_vip":true,"role":3}""",
            Write(ClanCommandToDataConverter.GetClanMember(member)));
        Assert.Equal(
            """{"_t":"candidate","request_id":"r1","name":"Bo","level":7,"is_vip":true,"role":1}""",
            Write(ClanCommandToDataConverter.GetClanCandidate(candidate)));
        // A null member gives an empty record rather than null, so only its type tag is written.
        Assert.Equal("""{"_t":"member"}""", Write(ClanCommandToDataConverter.GetClanMember(null)));
    }

    /// <summary>
    /// The parameter has the base type, and this serializer adds the _t tag that tells members from
    /// candidates.
    /// </summary>
    private static string Write(ClanPersonData person) =>
        DataUtil.DataToJsonStr(DataToJsonGen.SerializeInheritedClanPersonData, person);
}
