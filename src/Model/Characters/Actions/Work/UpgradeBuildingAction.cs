/*
 * Performs the whole upgrade in a single update and then completes. It cancels instead if the
 * character is incapacitated, the building isn't ready or the location has no builder console.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <summary>Upgrades a building on the spot: one whose materials have all been brought, or one whose price can be paid.</summary>
public sealed class UpgradeBuildingAction(CharacterModel character, LocationModel location, BuildingModel building, World world)
    : CharacterAction("upgrade_building", character, world)
{
    public event Action? Upgraded;

    /// <summary>
    /// A building with a collection depends on that collection alone; the builder's check is asked
    /// only when there is none.
    /// </summary>
    private bool IsReady => building.Collection is { } collection
        ? collection.CheckComplete() && collection.CanBeFinalized
        : location.Builder.CheckUpgradeBuilding(building) == CheckBuilding.Ok;

    protected override void OnUpdate(double dt)
    {
        if (Character.States.IsIncapacitated || !IsReady || World.Providers.BuilderConsole.GetBuilderConsole(location) is not { } console)
        {
            Cancel();
            return;
        }

        building.Collection?.Complete(notify: true);
        // Without a collection the construction time is skipped; otherwise the collection decides.
        console.UpgradeBuilding(building, allowPayFromInbox: false, building.Collection?.SkipConstructionTime ?? true);
        Upgraded?.Invoke();
        CallCompleted();
    }
}
