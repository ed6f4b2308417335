/*
 * Reads and writes one member's data object directly, so whoever shares that object sees each
 * change. Missing strings read as empty. The Change methods raise no event here, so a caller has
 * to tell listeners itself.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans.Building;

namespace Murvel.Model.Company;

/// <summary>A member of the player's clan.</summary>
public sealed class ClanMemberModel(ClanMemberData data) : ClanPersonModel(data)
{
    /// <summary>
    /// ClanModel keys its members by this value.
    /// </summary>
    public string Uid => data.Uid ?? string.Empty;

    public string PersonalMessage => data.PersonalMessage.Value ?? string.Empty;

    public string CurrentLocationId => data.LocationID ?? string.Empty;

    /// <summary>Points for what the member has given to the clan base.</summary>
    public int Commitment => data.Commitment;

    public int CommitmentForLastWeek => data.CommitmentForLastWeek;

    public double JoinTs => data.JoinTs;

    public bool IsOnline => data.IsOnline;

    public void ChangeLocation(string? locationId) => data.LocationID = locationId;

    public void ChangeOnline(bool isOnline) => data.IsOnline = isOnline;

    public void ChangePersonalMessage(string? text) => data.PersonalMessage.Value = text;

    /// <summary>
    /// Both numbers replace the stored ones and aren't added to them: with 40 stored, a total of 50
    /// leaves 50, not 90.
    /// </summary>
    public void ChangeCommitment(CommitmentChangedData change) => (data.Commitment, data.CommitmentForLastWeek) = (change.Total, change.ForLastWeek);

    public void ChangeCommitment(CommitmentData change) => (data.Commitment, data.CommitmentForLastWeek) = (change.Total, change.ForLastWeek);
}
