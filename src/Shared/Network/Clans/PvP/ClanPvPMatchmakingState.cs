/*
 * Travels as a byte; Ok is 0 and thus the default of an unset field.
 */
namespace Murvel.Shared.Network.Clans.PvP;

public enum ClanPvPMatchmakingState : byte
{
    Ok = 0,
    Unavailable = 1,
    DailyLimitReached = 2,
    Disabled = 3,
    WrongClientVersion = 4,
}
