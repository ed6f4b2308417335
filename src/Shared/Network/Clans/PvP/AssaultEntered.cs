/*
 * Names the assault that was entered; it has no response code.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.PvP;

[MessagePackObject]
public sealed class AssaultEntered
{
    [Key(0)] public string? AssaultId;
}
