/*
 * Gives the scene its BuilderController, which FindBuildingView asks for the view of a building.
 */
namespace Murvel.Client.Battle;

/// <content>The buildings.</content>
public sealed partial class BattleController
{
    [Authored] public BuilderController BuilderController { get; private set; }

    public BuildingController? FindBuildingView(BuildingModel? building) => BuilderController.GetBuildingController(building);
}
