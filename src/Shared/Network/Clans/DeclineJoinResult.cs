/*
 * Has the same values as AcceptJoinResult but is a type of its own.
 */
namespace Murvel.Shared.Network.Clans;

public enum DeclineJoinResult : byte
{
    Success = 0,
    RequestNotFound = 1,
}
