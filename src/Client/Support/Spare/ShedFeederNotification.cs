/*
 * Gives the time until a shed's food ends, provided its capacity isn't full before that.
 */
using Murvel.Client.Core;
using Murvel.Model.Home;

namespace Murvel.Client.Support;

/// <summary>A shed has no food left.</summary>
public sealed class ShedFeederNotification(string id, GameManager manager, string titleKey, string textKey)
    : ShedNotification(id, manager, titleKey, textKey)
{
    /// <summary>
    /// A tie counts here, because ShedCapacityNotification asks for strictly less; equal times thus
    /// give one reminder, not two.
    /// </summary>
    protected override double? GetTimeLeft(ShedWorkbench shed) =>
        shed.GetTimeToGrowAndFoodEnd() is var time && time <= shed.GetTimeToFullCapacity() ? time : null;
}
