/*
 * Clears eleven spots at home of what could be gathered there and puts 55 new resource objects in
 * their place, as a part of the step to data version 83. Rework does both to the node that it is
 * given: it first removes by position, then adds entries from the fixed table under fresh instance
 * ids. The ids come from the caller's InstanceIds, and Migration83_HomeLocationRework saves that
 * after its last use. Nothing here checks whether the objects were added before, so a second run
 * on the same save would add them again.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration83;

/// <summary>What can be gathered at home, where it has changed.</summary>
internal static class HomeResources
{
    // Metres to the east and north of the home's middle.
    private static readonly (double X, double Z)[] _removedResourcePositions =
    [
        (-39.48, 15.53), (-35.61, 11.94), (-32.66, 14.08), (-2.44, -7.29), (-38.04, 11.29), (-36.24, 16.57),
        (-27.03, 5.12), (-30.33, 9.64), (-32.03, 6.12), (-50.78, -27.63), (-34.63, 3.42),
    ];

    /// <summary>
    /// Positions are written as "x,y,z" and rotations in three parts as well, where a part may be
    /// left empty. The first ten rows are scrap and give a height, as in "-30.05,-0.644,5.39". The
    /// 45 herb bushes leave the height empty, as in "49.74,,-23.14", and turn only by the middle
    /// number. One ship part has no rotation at all, so null has to stay allowed here. The same id
    /// stands in many rows, so it cannot serve as a key in the save.
    /// </summary>
    private static readonly (string Id, string Position, string? Rotation)[] _addedResourceObjects =
    [
        ("mur_resourse_object_primary_scrap_ship_part_4", "-30.05,-0.644,5.39", "74.8,298.45838,"),
        ("mur_resourse_object_primary_scrap_ship_part_4", "-52.46,1.16,-17.33", ",177.97009,"),
        ("mur_resourse_object_primary_scrap_ship_part_4", "-52.23,2.01,-16.39", ",135.81927,"),
        ("mur_resourse_object_primary_scrap_ship_part_4", "-51.18,0.75,-17.13", ",287.14394,"),
        ("mur_resourse_object_primary_scrap_ship_part_2", "-27.15,0.91,9.48", "0.8,302.1,340"),
        ("mur_resourse_object_primary_scrap_ship_part_2", "-53.61,1.812,-16.61", null),
        ("mur_resourse_object_primary_scrap_ship_part_2", "-53.6,1.522,-15.54", ",24.1,"),
        ("mur_resourse_object_primary_scrap_ship_part_1", "-24.81,0.32,5.73", ",349.32397,"),
        ("mur_resourse_object_primary_scrap_1_pile", "-35.68,0.492,4.6", ",69.80948,"),
        ("mur_resourse_object_primary_scrap_1_pile", "-35.45,0.532,0.48", ",172.56914,"),
        ("mur_resourse_object_medicative_herb_bush_1", "49.74,,-23.14", ",110.38526,"),
        ("mur_resourse_object_medicative_herb_bush_1", "44.49,,-21.64", ",72.33938,"),
        ("mur_resourse_object_medicative_herb_bush_1", "27.74,,-33.64", ",244.18359,"),
        ("mur_resourse_object_medicative_herb_bush_1", "10.99,,-33.39", ",210.30449,"),
        ("mur_resourse_object_medicative_herb_bush_1", "8.49,,-38.14", ",186.7891,"),
        ("mur_resourse_object_medicative_herb_bush_1", "11.24,,-41.39", ",115.20627,"),
        ("mur_resourse_object_medicative_herb_bush_1", "18.49,,-39.39", ",11.26873,"),
        ("mur_resourse_object_medicative_herb_bush_1", "38.49,,-41.64", ",84.84262,"),
        ("mur_resourse_object_medicative_herb_bush_1", "70.99,,-32.64", ",155.89904,"),
        ("mur_resourse_object_medicative_herb_bush_1", "66.74,,-38.39", ",259.97326,"),
        ("mur_resourse_object_medicative_herb_bush_1", "42.74,,-36.39", ",178.29715,"),
        ("mur_resourse_object_medicative_herb_bush_1", "46.74,,-35.39", ",68.51993,"),
        ("mur_resourse_object_medicative_herb_bush_1", "54.99,,-27.64", ",187.0977,"),
        ("mur_resourse_object_medicative_herb_bush_1", "61.99,,-28.39", ",149.2367,"),
        ("mur_resourse_object_medicative_herb_bush_1", "60.99,,-23.14", ",252.5949,"),
        ("mur_resourse_object_medicative_herb_bush_1", "68.74,,-23.14", ",181.33309,"),
        ("mur_resourse_object_medicative_herb_bush_1", "67.99,,-15.39", ",303.22781,"),
        ("mur_resourse_object_medicative_herb_bush_1", "69.74,,-10.39", ",139.90961,"),
        ("mur_resourse_object_medicative_herb_bush_1", "52.24,,-14.64", ",204.81589,"),
        ("mur_resourse_object_medicative_herb_bush_1", "54.74,,2.86", ",269.01697,"),
        ("mur_resourse_object_medicative_herb_bush_1", "68.49,,41.11", ",193.02263,"),
        ("mur_resourse_object_medicative_herb_bush_1", "54.24,,67.86", ",307.77349,"),
        ("mur_resourse_object_medicative_herb_bush_1", "62.49,,62.36", ",349.86795,"),
        ("mur_resourse_object_medicative_herb_bush_1", "66.49,,48.11", ",3.97515,"),
        ("mur_resourse_object_medicative_herb_bush_1", "68.49,,35.86", ",294.08592,"),
        ("mur_resourse_object_medicative_herb_bush_1", "61.74,,-12.89", ",21.92345,"),
        ("mur_resourse_object_medicative_herb_bush_1", "58.49,,-6.64", ",284.65475,"),
        ("mur_resourse_object_medicative_herb_bush_1", "47.74,,-11.89", ",64.43225,"),
        ("mur_resourse_object_medicative_herb_bush_1", "47.99,,-3.39", ",140.5388,"),
        ("mur_resourse_object_medicative_herb_bush_1", "48.49,,6.36", ",185.84255,"),
        ("mur_resourse_object_medicative_herb_bush_1", "57.74,,7.61", ",320.11513,"),
        ("mur_resourse_object_medicative_herb_bush_1", "57.24,,11.86", ",222.96372,"),
        ("mur_resourse_object_medicative_herb_bush_1", "31.74,,17.36", ",170.32222,"),
        ("mur_resourse_object_medicative_herb_bush_1", "24.6,,11.51", ",339.35765,"),
        ("mur_resourse_object_medicative_herb_bush_1", "33.49,,8.86", ",343.28681,"),
        ("mur_resourse_object_medicative_herb_bush_1", "30.99,,4.36", ",303.47617,"),
        ("mur_resourse_object_medicative_herb_bush_1", "22.2,,5.4", ",242.27164,"),
        ("mur_resourse_object_medicative_herb_bush_1", "12.99,,7.58", ",332.71901,"),
        ("mur_resourse_object_medicative_herb_bush_1", "-21.5,,-24.6", ",260.88269,"),
        ("mur_resourse_object_medicative_herb_bush_1", "-22.6,,-32.8", ",343.49355,"),
        ("mur_resourse_object_medicative_herb_bush_1", "41.99,,17.61", ",156.13439,"),
        ("mur_resourse_object_medicative_herb_bush_1", "52.99,,24.61", ",223.06803,"),
        ("mur_resourse_object_medicative_herb_bush_1", "63.74,,19.86", ",151.75552,"),
        ("mur_resourse_object_medicative_herb_bush_1", "45.49,,18.86", ",186.67396,"),
        ("mur_resourse_object_medicative_herb_bush_1", "38.49,,8.86", ",161.92605,"),
    ];

    /// <summary>
    /// Changes the tree in place and returns nothing. The ids taken here are lost to the save
    /// unless the caller saves the same InstanceIds afterwards, so do not give this method one of
    /// its own.
    /// </summary>
    public static void Rework(RawNode resourceObjects, InstanceIds ids)
    {
        // Removal comes before the additions, so that the search by position meets only what the
        // save already held and cannot take away an object from the table above. It is given the
        // whole resource node, not its "items", and finds objects by place, whatever the player's
        // quests are.
        PlacedObjects.RemoveObjectsAt(resourceObjects, "p", _removedResourcePositions);
        // Made when missing, so a home that has no list of resource objects still gets the new
        // ones.
        var items = resourceObjects.GetOrCreateNode("items");
        // Each row takes its own id, so the 55 rows use up 55 of them, and the four rows of
        // "mur_resourse_object_primary_scrap_ship_part_4" become four separate entries. A null
        // rotation is handed on as it is.
        foreach ((string id, string position, string? rotation) in _addedResourceObjects)
            items.Add(ids.Take(), ObjectBuilder.BuildResourceObject(id, position, rotation));
    }
}
