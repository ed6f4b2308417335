/*
 * Works out the power distribution at the start and again when buildings, a generator's workers,
 * the craft queue or the invasion change. UpdatePower does the work, and UpdatePowerAndNotify also
 * tells the rest of the world if the distribution has changed. The listeners on generators are
 * kept apart from the others, because they are renewed whenever the set of buildings changes.
 */
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;

namespace Murvel.Client.Home;

/// <summary>Has the home's power shared out anew whenever something changes that it rests on.</summary>
public sealed class ElectricitySystemController : BattleBehaviour
{
    private readonly ElectricitySystem _system;
    private readonly Subscriptions _generators = new();

    public ElectricitySystemController(BattleController battle, ElectricitySystem system)
        : base(battle)
    {
        _system = system;
        var (buildings, builder, invasion) = (battle.Location.Buildings, battle.Location.Builder, Player.Invasion);

        // Not on Added: a building has no cells on the grid by then.
        Listen(builder, nameof(builder.OnAddBuildingAfterGridUpdate), (BuildingModel _) => HandleBuildingsChanged());
        Listen(builder, nameof(builder.OnBuildingUpgrade), (BuildingModel _, BuildingModel _) => HandleBuildingsChanged());
        // A move changes who is in reach but not which generators exist, so their listeners stay.
        Listen(builder, nameof(builder.OnMoveBuilding), (BuildingModel _, BuilderGridPosition _, int _) => UpdatePowerAndNotify());
        Listen(buildings, nameof(buildings.Removed), (BuildingModel _) => HandleBuildingsChanged());
        Listen(invasion, nameof(invasion.OnStateChanged), UpdatePowerAndNotify);
        Listen(invasion, nameof(invasion.OnAttackEnded), UpdatePowerAndNotify);

        // Without a notice, which is itself this event.
        Listen(World.WorldEventBus, nameof(WorldEventBus.OnCraftQueueChanged), UpdatePower);
        RefreshWorkerSubscriptions();
        UpdatePower();
    }

    public override void Dispose()
    {
        // These are not among the listeners made with Listen, so they are ended here.
        _generators.End();
        base.Dispose();
    }

    private void HandleBuildingsChanged()
    {
        RefreshWorkerSubscriptions();
        UpdatePowerAndNotify();
    }

    private void RefreshWorkerSubscriptions()
    {
        // Ended first, or a generator that was there before would be listened to twice.
        _generators.End();
        foreach (var generator in Battle.Location.Buildings.Values.Where(static building => building.Description.PowerZoneRadius > 0))
            _generators.Add(generator, nameof(generator.WorkersChanged), (Vector3 _, bool _) => UpdatePowerAndNotify());
    }

    private void UpdatePower()
    {
        // Set before the distribution is worked out, so that an attack counts in it at once.
        _system.GeneratorsDisabled = Player.Invasion.IsUnderAttack;
        _system.UpdatePowerDistribution();
    }

    private void UpdatePowerAndNotify()
    {
        UpdatePower();
        // The event comes back to UpdatePower through the listener above, which sends nothing
        // itself, so there is no endless loop.
        if (_system.DistributionChangedSinceLastUpdate)
            World.WorldEventBus.SendCraftQueueChanged();
    }
}
