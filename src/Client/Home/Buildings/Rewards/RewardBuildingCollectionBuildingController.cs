/*
 * Passes the state of the collection on to the visuals, once on attaching, so that items already
 * brought are seen, and again after each change, when the base has dealt with it.
 */
using Murvel.Model.Home;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>The site of a building that will give rewards.</summary>
public sealed class RewardBuildingCollectionBuildingController : CollectionBuildingController
{
    [Authored] private RewardBuildingVisualsController? _visualsController;

    protected override void OnAttach()
    {
        base.OnAttach();
        _visualsController?.UpdateCollectionState(Building.Collection);
    }

    protected override void OnCollectionChanged(BuildingCollection collection)
    {
        base.OnCollectionChanged(collection);
        _visualsController?.UpdateCollectionState(collection);
    }
}
