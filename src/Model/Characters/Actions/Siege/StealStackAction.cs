using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Model.Characters;

/// <summary>An invader rummages in a building of the player's base, and then makes off with something.</summary>
public sealed class StealStackAction(CharacterModel character, BuildingModel building, World world)
    : CharacterAction("steal_stack", character, world)
{
    private double _stealTime;

    protected override void OnUpdate(double dt)
    {
        var invasion = World.Player.Invasion;
        if (_stealTime > 0 && _stealTime >= invasion.Description.StealTime)
        {
            invasion.ProcessLootStealBuilding(Character, building, out _);
            _stealTime = 0;
            CallCompleted();
        }

        _stealTime += dt;
    }
}
