using Murvel.Model.Places;
using Murvel.Shared.Data;

namespace Murvel.Model.Company;

/// <summary>What the buildings and modules of the clan base give the player.</summary>
public sealed class ClanBuildingPassiveBonuses(BuildingPassiveBonusesData data) : BuildingPassiveBonuses(data)
{
    public static IEnumerable<BuildingPassiveBonusDescription?> EnumeratePassiveBonuses(LocationModel? location) =>
        (location?.Buildings.Get<ClanBuildingModel>() ?? []).SelectMany(building =>
            building.Description.PassiveBonuses.Concat(building.Modules.Values.Select(module => module.Description.PassiveBonus)));

    /// <summary>Without a clan base all sums are 0.</summary>
    public void CacheBonuses(LocationModel? location) => CacheBonuses(EnumeratePassiveBonuses(location));
}
