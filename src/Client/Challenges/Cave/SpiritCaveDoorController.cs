using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Places;
using Murvel.Platform.Templates;

namespace Murvel.Client.Challenges;

/// <summary>The door behind a room. It gives way between fights, once that room is won.</summary>
public sealed class SpiritCaveDoorController : SpiritCaveGateController
{
    private int _roomNumber;

    /// <summary>Its place in the level, from 0.</summary>
    [NotAuthored] public int RoomLevelIndex { get; private set; }

    protected override bool IsPassable => !Model.IsRoomActive && _roomNumber < (Model.GetCurrentRoom()?.Number ?? 0);

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        RoomLevelIndex = (genItem as SpiritCaveDoorGenItem)?.RoomIndex ?? 0;
    }

    public void Setup(int roomNumber) => _roomNumber = roomNumber;
}
