/*
 * Carries the user id, the auth string, the player's person data and the build number;
 * ClanRequestBase has no keys, so these start at 0.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

/// <summary>Opens a connection.</summary>
[MessagePackObject]
public sealed class Authenticate : ClanRequestBase
{
    [Key(0)] public string? Uid;
    [Key(1)] public string? Auth;
    [Key(2)] public ClanPersonData? PersonData;
    [Key(3)] public int BuildNumber;
}
