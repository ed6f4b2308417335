/*
 * Copies clan messages from the network types into the types of the save, field by field.
 * GetClanInfo uses GetIconData for its icon, and Text wraps the strings wherever a record needs
 * them. A field added to either side is carried over only once it is added here too.
 */
namespace Murvel.Shared.Data;

/// <summary>Turns what the clan server tells into records of the save. Results share nothing with the messages.</summary>
public static class ClanCommandToDataConverter
{
    /// <summary>
    /// A missing icon becomes a record with all four ids at 0, so callers get an object either way.
    /// </summary>
    public static ClanIconData GetIconData(Network.Clans.ClanIconData? icon) => icon is null
        ? new ClanIconData()
        : new ClanIconData
        {
            FlagId = icon.FlagId,
            FlagColorId = icon.FlagColorId,
            EmblemId = icon.EmblemId,
            EmblemColorId = icon.EmblemColorId,
        };

    /// <summary>
    /// Unlike the icon inside it, the clan itself must not be null, since its fields are read
    /// without a check.
    /// </summary>
    public static ClanInfoData GetClanInfo(Network.Clans.ClanInfoData clan) => new()
    {
        LeaderName = Text(clan.LeaderName),
        ClanName = Text(clan.ClanName),
        WelcomeMessage = Text(clan.WelcomeMessage),
        ClanUid = clan.ClanUid,
        Language = clan.Language,
        GoldIncome = clan.GoldIncome,
        Score = clan.Score,
        MembersCount = clan.MembersCount,
        MaxMembersCount = clan.MaxMembersCount,
        IconData = GetIconData(clan.IconData),
        ClanDivision = clan.ClanDivision,
    };

    /// <summary>
    /// For null it returns a blank member, with Uid null and Role 0, which is ClanRole.Unknown.
    /// Otherwise the role is stored as its number.
    /// </summary>
    public static ClanMemberData GetClanMember(Network.Clans.ClanMemberData? member) => member is null
        ? new ClanMemberData()
        : new ClanMemberData
        {
            Uid = member.MemberUid,
            UserName = Text(member.UserName),
            Level = member.Level,
            IsVip = member.IsVip,
            Role = (int)member.Role,
            PersonalMessage = Text(member.PersonalMessage),
            LocationID = member.LocationID,
            Commitment = member.Commitment,
            CommitmentForLastWeek = member.CommitmentForLastWeek,
            JoinTs = member.JoinTs,
            IsOnline = member.IsOnline,
        };

    /// <summary>
    /// The role is not read from the message: whoever asks to join is stored as Candidate, which is
    /// 1.
    /// </summary>
    public static ClanCandidateData GetClanCandidate(Network.Clans.ClanCandidateData request)
    {
        // Checked before anything is built, so a request without a person raises an
        // ArgumentException and yields no half-filled candidate.
        var person = request.Person ?? throw new ArgumentException("The join request names no person.", nameof(request));
        return new ClanCandidateData
        {
            RequestId = request.JoinRequestId,
            UserName = Text(person.UserName),
            Level = person.Level,
            IsVip = person.IsVip,
            Role = (int)ClanRole.Candidate,
        };
    }

    /// <summary>
    /// Null text gives a wrapper whose Value is null, so the text fields of the results themselves
    /// are not null.
    /// </summary>
    private static UnicodeStringData Text(string? value) => new() { Value = value };
}
