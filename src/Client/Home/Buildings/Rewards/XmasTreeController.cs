using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>An ornament for each item that has been brought, and a present while a reward waits.</summary>
public sealed class XmasTreeController : RewardBuildingVisualsController
{
    [Authored] private SceneObject? _reward;
    [Authored] private SceneObject[] _collectionObjects = [];

    public override void UpdateCollectionState(BuildingCollection? collection)
    {
        if (collection is not null)
            CollectionBuildingController.ShowCollected(collection, _collectionObjects);
    }

    public override void UpdateRewardState(bool hasReward) => _reward?.SetActive(hasReward);
}
