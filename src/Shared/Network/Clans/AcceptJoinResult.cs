/*
 * Travels as a byte in AcceptJoinResponse, so existing numbers must keep their meaning.
 */
namespace Murvel.Shared.Network.Clans;

public enum AcceptJoinResult : byte
{
    Success = 0,
    RequestNotFound = 1,
}
