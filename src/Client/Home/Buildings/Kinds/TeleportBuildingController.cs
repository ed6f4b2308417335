/*
 * Places a teleport target inside a building and unlocks teleportation to the current location.
 * OnAttach prepares the target with the model's entrance and id, then registers it in the location
 * grid through _module. Moves and removal of the building are passed on to that module.
 */
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A teleport that the player has built. From then on its location can be teleported to.</summary>
public sealed class TeleportBuildingController : BuildingController
{
    [Authored] private TeleportTargetController _teleportTargetController;

    private BuilderModuleAsLocationObjectInLocationGrid? _module;

    public override string? ControllerTag => _teleportTargetController.ControllerTag;

    /// <summary>Its teleport target is what the player uses.</summary>
    public override bool CheckUse() => false;

    public override void RemoveLocationGridIntegration()
    {
        // The target has its own registration in the grid beside the building's, so both are
        // removed.
        _module?.RemoveLocationGridIntegration();
        base.RemoveLocationGridIntegration();
    }

    protected override void OnAttach()
    {
        // With another kind of model nothing is registered or unlocked, and _module stays null,
        // which the calls to it allow for.
        if (Building is not TeleportBuildingModel { Description: var teleport })
            return;
        _teleportTargetController.Init(BattleController, teleport.Entrance, teleport.Id);
        _module = new BuilderModuleAsLocationObjectInLocationGrid(BattleController, _teleportTargetController);
        World.Player.NavigationMap.SetTeleportationUnlocked(World.GlobalMapMovement.GlobalMapLocationDescription);
    }

    protected override void OnPositionUpdated() => _module?.UpdatePosition();

    protected override void OnDispose() => _teleportTargetController.Dispose();
}
