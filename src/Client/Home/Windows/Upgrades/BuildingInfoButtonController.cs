/*
 * Keeps the building and world of the last SetBuilding call and builds the tooltip from them only
 * when GetTooltipModel is asked.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;

namespace Murvel.Client.Home;

/// <summary>Beside the name of a plain chest at home: its tooltip tells more about it.</summary>
public sealed class BuildingInfoButtonController : ControllerBase, ITooltipInfoProvider
{
    private World? _world;
    private BuildingDescription? _building;

    public void SetBuilding(World world, BuildingModel? building)
    {
        (_world, _building) = (world, building?.Description);
        // A null building fails the pattern as well, so the button hides for it just as for other
        // containers and for places outside the home.
        Owner.SetActive(
            _building is ContainerBuildingDescription { ContainerType: ContainerType.Default }
                && world.GlobalMapMovement.IsInsideHomeLocation);
    }

    public ITooltipModel? GetTooltipModel() =>
        _building is null || _world is null
            ? null
            : TooltipModel.BuildFromExtendedBuildingDescription(_building, _building.GetName(), _world);
}
