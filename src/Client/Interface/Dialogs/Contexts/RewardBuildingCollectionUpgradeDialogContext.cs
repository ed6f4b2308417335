using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Interface;

/// <summary>Opens the upgrade of a building that gives rewards.</summary>
public sealed class RewardBuildingCollectionUpgradeDialogContext : BuildingDialogContext
{
    public RewardBuildingCollectionUpgradeDialogContext(BuildingModel building, LocationModel location)
        : base("reward_building_collection_upgrade", building, location) => AllowedDialogIds.Add("reward_building");
}
