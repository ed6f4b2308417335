/*
 * Gives the base class the construction time a building has left, from which it picks the
 * shortest.
 */
using Murvel.Client.Core;
using Murvel.Model.Home;

namespace Murvel.Client.Support;

/// <summary>A building stands.</summary>
public sealed class BuildingUpgradeNotification(string id, GameManager manager, string titleKey, string textKey)
    : BuildingNotification(id, manager, titleKey, textKey)
{
    /// <summary>
    /// Null takes a building out of the choice: 3599 seconds is left out, 3600 counts.
    /// </summary>
    protected override double? GetTimeLeft(BuildingModel building) =>
        building.GetConstructionRemainingTime() is var time && time >= HourThreshold ? time : null;
}
