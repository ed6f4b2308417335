/*
 * Travels as a byte in MemberLeft and tells leaving by choice from removal.
 */
namespace Murvel.Shared.Network.Clans;

public enum MemberLeaveReason : byte
{
    Voluntarily = 0,
    Kicked = 1,
    Banned = 2,
}
