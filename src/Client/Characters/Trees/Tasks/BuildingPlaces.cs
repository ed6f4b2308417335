using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Where buildings are, for the tasks that ask.</summary>
public static class BuildingPlaces
{
    public static Vector3 CenterOf(this BrkTaskContext context, BuildingModel building) =>
        building.GetWorldPositionAlignedToGrid(context.Location.Description, 0.5f, 0.5f, 0);

    /// <summary>Null for a building that has no view, or can't be used.</summary>
    public static EntryPointContainer? EntriesOf(this BrkTaskContext context, BuildingModel? building) =>
        context.ControllerOf(building)?.EntryPointContainer;

    public static IBuildingUseTarget? ControllerOf(this BrkTaskContext context, BuildingModel? building) =>
        context.BattleController.FindBuildingView(building);

    /// <summary>On the ground, from the building's middle or from where one stands to use it.</summary>
    public static bool IsInRange(this BrkTaskContext context, BuildingModel building, Vector3 point, float range, bool toInteraction)
    {
        var entries = toInteraction ? context.EntriesOf(building) : null;
        return point.IsInRangeXZ(entries?.GetInteractionPoint(point) ?? context.CenterOf(building), range);
    }
}
