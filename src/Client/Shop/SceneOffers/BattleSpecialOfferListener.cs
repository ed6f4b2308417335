/*
 * Hears of buildings added to the battle's location and asks for the "workbench_upgrade" personal
 * offer when one is a workbench; while there is no server offer manager, that request is simply
 * skipped.
 */
using Murvel.Client.Places;
using Murvel.Model.Home;

namespace Murvel.Client.Shop;

/// <summary>Shows an offer for workbenches when one has been built.</summary>
public sealed class BattleSpecialOfferListener : BattleBehaviour, IBattlePart
{
    public BattleSpecialOfferListener(BattleController battle) : base(battle) =>
        Listen(battle.Location.Buildings, nameof(LocationBuildings.Added), OnBuildingAdded);

    public bool EndsBeforeCharacters => true;

    private void OnBuildingAdded(BuildingModel building)
    {
        if (building is WorkbenchBuildingModel)
            Manager.ServerOfferManager?.TryShowPersonalOffer("workbench_upgrade");
    }
}
