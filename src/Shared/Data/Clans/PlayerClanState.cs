/*
 * Lists the stages of a player's clan membership, which ClanPlayerData.ClanState stores as a
 * number.
 */
namespace Murvel.Shared.Data.Clans;

public enum PlayerClanState
{
    NoClan = 0,
    JoinRequested = 1,
    InClan = 2,
}
