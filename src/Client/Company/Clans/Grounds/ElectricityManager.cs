using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Company;

/// <summary>Shares out the clan base's electricity.</summary>
public static class ElectricityManager
{
    /// <summary>The first building that doesn't get enough leaves nothing for those behind it.</summary>
    public static void Update(int electricity, LocationModel location)
    {
        var consumers = location.Buildings.Get<ClanBuildingModel>()
            .Where(static building => building.Description.ElectricityConsumption > 0)
            .OrderBy(static building => building.Description.ElectricityPriority);
        foreach (var building in consumers)
        {
            electricity -= building.Description.ElectricityConsumption;
            building.HasEnoughElectricity = electricity >= 0;
        }
    }
}
