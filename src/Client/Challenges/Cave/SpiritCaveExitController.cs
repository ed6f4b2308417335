using Murvel.Client.Places;

namespace Murvel.Client.Challenges;

/// <summary>The way down to the next level, once the rooms of this one are won.</summary>
public sealed class SpiritCaveExitController : SpiritCaveEntranceBaseController
{
    private int _currentLevelIndex;

    protected override bool IsPassable =>
        !Model.IsRoomActive && (Model.IsComplete || _currentLevelIndex < (Model.GetCurrentRoom()?.LevelIndex ?? 0));

    public void Setup(int currentLevelIndex) => _currentLevelIndex = currentLevelIndex;

    /// <summary>All levels are one location, so it is forgotten here and generated anew on arrival.</summary>
    protected override void Pass()
    {
        var (map, movement) = (BattleController.World.GlobalMap, BattleController.World.GlobalMapMovement);
        Model.IncrementLevel();
        map.RemoveLocation(movement.GlobalMapLocationDescription.Id, movement.CurrentLevel);
        ChangeLocation();
    }
}
