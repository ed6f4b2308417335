namespace Murvel.Client.Home;

/// <summary>The upgrade of a building that hands out rewards.</summary>
public sealed class RewardBuildingCollectionUpgradeDialog : CollectionUpgradeDialog
{
    public override string DialogId => "reward_building_collection_upgrade";
}
