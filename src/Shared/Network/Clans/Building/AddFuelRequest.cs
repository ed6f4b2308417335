using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class AddFuelRequest : ClanRequestBase
{
    [Key(0)] public string? BuildingIndex;
    [Key(1)] public string? SlotId;
    [Key(2)] public int FuelAmount;

    /// <summary>The save in which the fuel is gone from the player.</summary>
    [Key(3)] public int CurrentUserSaveRevision;
}
