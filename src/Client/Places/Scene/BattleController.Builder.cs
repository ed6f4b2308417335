/*
 * Lets the scene's other code find a building's view without knowing the builder controller, which
 * answers the lookup.
 */
using Murvel.Client.Home;
using Murvel.Model.Home;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <content>The buildings.</content>
public sealed partial class BattleController
{
    [Authored] public BuilderController BuilderController { get; private set; }

    public BuildingController? FindBuildingView(BuildingModel? building) => BuilderController.GetBuildingController(building);
}
