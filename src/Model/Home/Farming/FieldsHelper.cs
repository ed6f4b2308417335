/*
 * Finds the fields of a location, numbers them, and looks up how many its wells allow. Buildings
 * are recognised by subtype, and the limits for each well tier come from WorkbenchSystem.
 * GetFields sorts by the number in the instance id, with other ids last, and GetFieldIndex counts
 * in that order. No result is kept, so each call searches again.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Model.Home;

/// <summary>The fields of a location, and how many of them its well can water.</summary>
public static class FieldsHelper
{
    /// <summary>
    /// Must equal the subtype in the building data, or GetFields comes back empty and
    /// GetFieldTier0Description throws.
    /// </summary>
    public const string FieldBuildingSubType = "brk2_building_production_field";
    public const string WellBuildingSubType = "brk2_building_production_well";

    private const string GrowthSprite = "icon/leaf";

    /// <summary>In the order in which they were first built.</summary>
    public static List<FieldWorkbench> GetFields(LocationModel location) =>
    [
        .. location.Buildings.GetWorkbenchBuildings(FieldBuildingSubType)
            .OrderBy(building => int.TryParse(building.InstanceId, out int number) ? number : long.MaxValue)
            .Select(building => building.Workbench).OfType<FieldWorkbench>(),
    ];

    /// <summary>Counts from 1; 0 for a field of another location.</summary>
    public static int GetFieldIndex(LocationModel location, FieldWorkbench field) => GetFields(location).IndexOf(field) + 1;

    /// <summary>
    /// The highest tier among finished wells counts, not their sum: tiers 1 and 2 finished with a
    /// tier 3 under construction give 2. Without a finished well, tier 0 is looked up.
    /// </summary>
    public static int GetFieldsMaxAmount(LocationModel location, References references)
    {
        int wellTier = 0;
        for (int i = 0; i < location.Buildings.Count; i++)
        {
            if (location.Buildings.Values[i] is WorkbenchBuildingModel { Description.SubType: WellBuildingSubType } well
                && !well.IsUnderConstruction())
                wellTier = Math.Max(wellTier, well.Description.Tier);
        }

        return references.WorkbenchSystem.GetFieldsMaxAmount(wellTier);
    }

    public static int GetFieldsMaxPossibleAmount(References references) => references.WorkbenchSystem.GetFieldsMaxPossibleAmount();

    public static int GetWellTierRequiredForFieldsAmount(References references, int requiredAmount) =>
        references.WorkbenchSystem.GetWellTierRequiredForFieldsAmount(requiredAmount);

    public static WorkbenchBuildingDescription GetFieldTier0Description(References references) =>
        references.Buildings.Values.OfType<WorkbenchBuildingDescription>()
            .First(each => each is { SubType: FieldBuildingSubType, Tier: 0 });

    /// <summary>
    /// A crop has the same sprite from sowing to ripeness.
    /// </summary>
    public static string GetFieldGrowthSprite(FieldWorkbenchStatus status) => status switch
    {
        FieldWorkbenchStatus.Empty => string.Empty,
        FieldWorkbenchStatus.JustSown or FieldWorkbenchStatus.Growing or FieldWorkbenchStatus.Ready => GrowthSprite,
        _ => throw new ArgumentOutOfRangeException(nameof(status)),
    };
}
