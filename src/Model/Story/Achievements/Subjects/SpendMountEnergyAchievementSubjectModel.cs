/*
 * Adds the whole part of the fuel price given by a spend event.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Story;

/// <summary>Counts the fuel that journeys have cost.</summary>
[TypeKey<AchievementSubjectModel>("spend_mount_energy")]
public sealed class SpendMountEnergyAchievementSubjectModel(
    AchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => Player.Transport.OnSpendFuel += OnSpendFuel;

    protected override void OnUnsubscribe(WorldEventBus bus) => Player.Transport.OnSpendFuel -= OnSpendFuel;

    /// <summary>
    /// The fraction is cut off per event and not carried over: two journeys at 2.7 add 2 + 2 = 4,
    /// and a price below 1 adds 0.
    /// </summary>
    private void OnSpendFuel(float fuelPrice) => Add((int)fuelPrice);
}
