using Murvel.Client.Core;
using Murvel.Model.Home;

namespace Murvel.Client.Home;

/// <summary>Shows on the model of a building how far its collection is, and whether a reward waits. It runs in previews too.</summary>
public abstract class RewardBuildingVisualsController : ControllerBase
{
    public abstract void UpdateCollectionState(BuildingCollection? collection);

    public abstract void UpdateRewardState(bool hasReward);
}
