using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;

namespace Murvel.Model.Story;

/// <summary>What objectives and achievements ask about buildings.</summary>
internal static class BuildingExtension
{
    /// <summary>None until home has been generated.</summary>
    public static IReadOnlyList<BuildingModel> GetHomeBuildings(this World world) =>
        world.GlobalMap.GetHomeLocation()?.Buildings.Values ?? [];

    /// <summary>All that the player has, at home and in the backpack; null until home has been generated.</summary>
    public static StorageInventories? GetHomeStorage(this World world) => world.GlobalMap.HomeBuilder?.StorageInventories;

    public static IEnumerable<BuildingDescription> GetLaterTiers(this BuildingDescription building) =>
        building.UpgradeList.SkipWhile(tier => tier != building).Skip(1);

    public static bool IsLaterTierOf(this BuildingDescription building, BuildingDescription other)
    {
        bool isPassed = false;
        for (int i = 0; i < building.UpgradeList.Count && building.UpgradeList[i] != building; i++)
            isPassed |= building.UpgradeList[i] == other;
        return isPassed;
    }
}
