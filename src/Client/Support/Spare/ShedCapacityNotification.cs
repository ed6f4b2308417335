using Murvel.Client.Core;
using Murvel.Model.Home;

namespace Murvel.Client.Support;

/// <summary>A shed has no room left for its product.</summary>
public sealed class ShedCapacityNotification(string id, GameManager manager, string titleKey, string textKey)
    : ShedNotification(id, manager, titleKey, textKey)
{
    protected override double? GetTimeLeft(ShedWorkbench shed) =>
        shed.GetTimeToFullCapacity() is var time && time < shed.GetTimeToGrowAndFoodEnd() ? time : null;
}
