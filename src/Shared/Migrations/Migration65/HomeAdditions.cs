using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration65;

/// <summary>
/// Adds what new players find at home: a chest for the tutorial and things to gather. Players who are well on their way get
/// only what lies away from their buildings.
/// </summary>
internal static partial class HomeAdditions
{
    private const int AdvancedLevel = 12;
    private const int AdvancedBuildingsCount = 23;

    /// <summary>How many rows of the table are away from where players build.</summary>
    private const int RowsForAdvanced = 23;

    private const string NoRotation = "0,";

    public static void Add(RawNode data, InstanceIds ids, int buildingsCount)
    {
        var generated = HomeLocation.Of(data).TryGetNode("location_generated_data");
        generated.TryGetNode("loot_objects").GetOrCreateNode("items").Add(ids.Take(), BuildChest());

        bool isAdvanced = StoryBattlepass.Level(data) > AdvancedLevel || buildingsCount > AdvancedBuildingsCount;
        var resourceObjects = generated.TryGetNode("resource_objects").GetOrCreateNode("items");
        foreach (var (kind, position, rotation, prefabIndex) in _resourceObjectsTable.Take(isAdvanced ? RowsForAdvanced : int.MaxValue))
        {
            resourceObjects.Add(ids.Take(), ObjectBuilder.BuildResourceObject(
                _resourceObjectsIndexNamesTable[kind], position, rotation == NoRotation ? null : rotation, prefabIndex: prefabIndex));
        }
    }

    private static RawNode BuildChest() => ObjectBuilder.BuildChest(
        "mur_loot_object_chest_tutor",
        "-26.23,-0.108,25.72",
        "12.9,345.10001,353.70001",
        ObjectBuilder.BuildCellLimitedStackLoot("mur_resourse_primary_stone_1", 20),
        ObjectBuilder.BuildCellLimitedStackLoot("mur_resourse_primary_fiber_1", 20),
        [],
        [],
        []);
}
