/*
 * Carries a single gold amount and, having no base class, starts its keys at 0.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class UserSafeState
{
    [Key(0)] public int GoldInCellAmount;
}
