using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Home;

/// <summary>Opens what a building site still needs.</summary>
public sealed class CollectionDialogContext(BuildingModel? building, LocationModel? location)
    : BuildingDialogContext(CollectionDialog.Id, building, location);

/// <summary>The same for the site of a building that hands out rewards.</summary>
public sealed class RewardBuildingCollectionDialogContext(BuildingModel building, LocationModel location)
    : BuildingDialogContext(RewardBuildingCollectionDialog.Id, building, location);
