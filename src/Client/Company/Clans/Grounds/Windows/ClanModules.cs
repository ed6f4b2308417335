using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Client.Company;

/// <summary>The modules that are shown of a clan's building.</summary>
internal static class ClanModules
{
    /// <summary>Those that it has; of a site without any, those that the finished building will begin with.</summary>
    public static List<(BuildingModuleModel? Module, BuildingModuleDescription Description)> ListOf(ClanBuildingModel building, References references)
    {
        if (building is { Modules.Count: 0, Description: { Tier: 0, NextTier: ClanBuildingDescription next } })
        {
            return [.. next.ModuleSlots.Values
                .Select(subType => references.BuildingModules.Values.FirstOrDefault(module => module.Tier == 1 && module.SubType == subType))
                .Where(static module => module is { Hidden: false })
                .Select(static module => ((BuildingModuleModel?)null, module!))];
        }

        return [.. building.Modules.Values.Where(static module => !module.Description.Hidden)
            .Select(static module => ((BuildingModuleModel?)module, module.Description))];
    }
}
