/*
 * Picks the sheds whose stop is worth a reminder and leaves the cause to subclasses. The sealed
 * override admits buildings with a working shed that aren't under construction, then asks the
 * subclass's overload for the seconds left.
 */
using Murvel.Client.Core;
using Murvel.Model.Home;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Support;

/// <summary>A shed stops working.</summary>
public abstract class ShedNotification(string id, GameManager manager, string titleKey, string textKey)
    : BuildingNotification(id, manager, titleKey, textKey)
{
    public override string GetTitle() => base.GetTitle().SafeFormat(BuildingName);

    /// <summary>
    /// A time equal to HourThreshold is dropped like a shorter one, and a null from the subclass
    /// fails the same pattern.
    /// </summary>
    protected sealed override double? GetTimeLeft(BuildingModel building) =>
        building is WorkbenchBuildingModel { Workbench: ShedWorkbench { ShedWorkbenchStatus: ShedWorkbenchStatus.Working } shed }
        && !building.IsUnderConstruction() && GetTimeLeft(shed) is { } time and > HourThreshold ? time : null;

    /// <summary>Seconds; none if it stops for another reason first.</summary>
    protected abstract double? GetTimeLeft(ShedWorkbench shed);
}
