/*
 * Tells whether a player has no clan, which is the default, has asked to join one or belongs to
 * one.
 */
namespace Murvel.Shared.Data;

public enum PlayerClanState
{
    NoClan = 0,
    JoinRequested = 1,
    InClan = 2,
}
