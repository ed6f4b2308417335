using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Points at something in the scene. Of those that are set and have a view, the first counts.</summary>
public abstract class PointingTask : BrkAction
{
    public SharedBrkUseTargetVariable useTarget = new();
    public SharedBrkBuildingVariable buildingTarget = new();
    public SharedBrkLootObjectVariable lootTarget = new();
    public SharedBrkResourceObjectVariable resourceTarget = new();
    public SharedBrkCharacterModelVariable characterTarget = new();

    protected Transform? Target =>
        (useTarget.Unwrap as Component)?.Transform
        ?? Context.EntriesOf(buildingTarget.Unwrap)?.Origin
        ?? Context.LocationController.FindLootObject(lootTarget.Unwrap)?.Transform
        ?? Context.LocationController.GetResourceController(resourceTarget.Unwrap)?.Transform
        ?? Context.ControllerOf(characterTarget.Unwrap)?.Transform;
}
