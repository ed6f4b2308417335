namespace Murvel.Model.Invasions;

public sealed partial class InvasionModel
{
    // Awaits LocationCharacters: OnStole.

    // Awaits LocationCharacters: kills, catches and the attackers.

    // Awaits LocationCharacters: SetBuildingForSteal, ReturnBuildingForSteal, ProcessLootStealBuilding.
}
