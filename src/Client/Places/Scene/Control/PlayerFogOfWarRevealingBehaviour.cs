/*
 * Turns the player's position into a cell of the fog's axial grid and reveals the fog there, once
 * on creation and then whenever a move leads into a different cell. The map location is read only
 * in the constructor and used for every later reveal.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>Lifts the map's fog where the player walks.</summary>
public sealed class PlayerFogOfWarRevealingBehaviour : PlayerBehaviour
{
    private readonly GlobalMapLocationDescription _globalMapLocation;
    private AxialCoord? _lastRevealedCell;

    public PlayerFogOfWarRevealingBehaviour(BattleController battle) : base(battle)
    {
        _globalMapLocation = Player.NavigationMap.CurrentGlobalMapLocationDescription;
        Listen(PlayerModel, nameof(PlayerModel.OnChangePosition), HandlePlayerPositionChanged);
        // The event tells only of moves, so the starting cell is revealed here, once the location
        // is set.
        RevealFogAt(PlayerModel.Position);
    }

    private void HandlePlayerPositionChanged(Vector3 from, Vector3 to, bool sync) => RevealFogAt(to);

    private void RevealFogAt(Vector3 position)
    {
        var fog = Player.NavigationMap.FogOfWar;
        var cell = fog.Description.ConvertLocationPositionToAxial(position);
        // Only the last cell is remembered: going from A to B and back reveals A again.
        if (_lastRevealedCell is { } last && last.Equals(cell))
            return;

        _lastRevealedCell = cell;
        fog.RevealAt(_globalMapLocation, cell);
    }
}
