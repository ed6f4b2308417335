using Murvel.Client.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>The upgrade of a building that hands out rewards.</summary>
[TypeKey<DialogController>("reward_building_collection_upgrade")]
public sealed class RewardBuildingCollectionUpgradeDialog : CollectionUpgradeDialog;
