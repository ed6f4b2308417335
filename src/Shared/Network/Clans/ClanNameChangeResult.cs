/*
 * Success is 0, so a result that is never set reads as success.
 */
namespace Murvel.Shared.Network.Clans;

public enum ClanNameChangeResult : byte
{
    Success = 0,
    NameAlreadyExists = 1,
}
