/*
 * Reports a module's bonus after its fuel changed; GetGoldResponse also nests this message as a
 * field.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class FuelChangedData : ClanResponseBase
{
    [Key(1)] public string? BuildingIndex;
    [Key(2)] public string? SlotId;
    [Key(3)] public ActiveBonusData? ActiveBonus;
}
