/*
 * Narrows the craft queue reminder to incubators, while the base classes find the time and the
 * building.
 */
using Murvel.Client.Core;
using Murvel.Model.Home;

namespace Murvel.Client.Support;

/// <summary>An egg hatches.</summary>
public sealed class IncubatorHatchCompleteNotification(string id, GameManager manager, string titleKey, string textKey)
    : CraftQueueCompleteNotification(id, manager, titleKey, textKey)
{
    /// <summary>
    /// Replaces the base test, so ShowPushNotifications plays no part here.
    /// </summary>
    protected override bool FilterBuilding(BaseWorkbench workbench) => workbench is IncubatorWorkbench;
}
