/*
 * Tells how a withdrawal ended, as one byte whose numbers both sides must share.
 */
namespace Murvel.Shared.Network.Clans;

public enum WithdrawJoinResult : byte
{
    Success = 0,
    AlreadyAccepted = 1,
    RequestNotFound = 2,
}
