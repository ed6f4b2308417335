using Murvel.Server.Core;
using Murvel.Shared.Network.Clans;

namespace Murvel.Server.Company;

/// <summary>A player who is connected to the clans.</summary>
public sealed record ClanVisitor(MessageSocket Socket, Account Account, ClanPersonData Person)
{
    /// <summary>By which others know the player.</summary>
    public string MemberUid { get; } = Account.PublicUid;
}
