/*
 * Opens a generator's window, with tabs between it and its upgrade only if a building is given.
 */
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Interface;

/// <summary>Opens a generator.</summary>
public sealed class ElectricityGeneratorDialogContext : WorkbenchBuildingDialogContext
{
    public ElectricityGeneratorDialogContext(string dialogId, WorkbenchBuildingModel? building, LocationModel? location)
        : base(dialogId, building, location) => AllowTabsOfBuilding("electricity_generator");

    /// <summary>
    /// Read anew from the location at each call; null without a location.
    /// </summary>
    public ElectricitySystem? ElectricitySystem => Location?.BuilderWriter.ElectricitySystem;
}
