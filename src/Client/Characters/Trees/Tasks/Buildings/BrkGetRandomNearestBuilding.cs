using Murvel.Model.Home;

namespace Murvel.Client.Characters;

/// <summary>Stores one of the buildings nearest to the tree's character.</summary>
public sealed class BrkGetRandomNearestBuilding : NearestChoiceTask<BuildingModel, SharedBrkBuildingVariable>
{
    protected override void OfferCandidates()
    {
        var buildings = Context.Location.Buildings.Values;
        for (var i = 0; i < buildings.Count && Context.Self is { } self; i++)
            Offer(buildings[i], Context.CenterOf(buildings[i]), self.Position);
    }
}
