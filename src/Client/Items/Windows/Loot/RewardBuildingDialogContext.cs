using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Items;

/// <summary>Opens a building that hands out a reward from time to time.</summary>
public sealed class RewardBuildingDialogContext : BuildingDialogContext
{
    public RewardBuildingDialogContext(BuildingModel? building, LocationModel? location)
        : base(RewardBuildingDialog.Id, building, location) =>
        AllowedDialogIds.Add("reward_building_collection_upgrade");
}
