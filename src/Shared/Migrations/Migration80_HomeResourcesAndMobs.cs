/*
 * Takes resources, mobs and loot away from fixed places at home, with one list of places for each
 * kind of object. The lists are only data; PlacedObjects does the matching and removal.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Clears places at home where other things stand now.</summary>
public sealed class Migration80_HomeResourcesAndMobs : Migration
{
    // Metres to the east and north of the home's middle.
    private static readonly (double X, double Z)[] _removedResourcePositions =
    [
        (-23.03, 4.87), (-29.53, 13.62), (-7.84, -20.48), (-32.05, -5.66), (-33.94, -14.29),
        (-37, -13.21), (-24.05, -12.91), (-0.42, 14.8), (15.15, 17.26), (24.25, -29),
        (21.56, -21.77), (9.92, -29.09), (14.15, -15.27), (-46.44, 29.58), (-25.25, 24.95),
        (-20.43, 25.25), (-49.85, 17.19), (-52.88, 24.92), (-29.64, 6.77), (-26.86, 25.3),
        (-32.84, 6.87), (32.22, 52.74), (20.72, 9.98), (22.44, -17.34), (11.6, -9.35),
        (10.12, -13.05), (5.73, -14.08), (14.9, -8.26), (4.74, -9.52), (8.4, 5.73),
        (4.19, -19.84),
    ];

    /// <summary>
    /// Pairs of X and Z on the same axes as the resources above; the height is not given.
    /// </summary>
    private static readonly (double X, double Z)[] _removedMobPositions =
    [
        (-9.35, -17.1), (-3.85, -14.85), (6.9, 10.9), (6.4, 20.65), (-23.85, 17.65), (-25.35, 9.65),
    ];

    private static readonly (double X, double Z)[] _removedLootPositions = [(-26.23, 25.72)];

    public override void Run(RawNode data)
    {
        // Each call must pair a list with its own group of objects and the field that holds their
        // position: characters are matched by initial_position, the other two groups by p.
        PlacedObjects.RemoveObjectsAt(HomeLocation.Objects(data, "resource_objects"), "p", _removedResourcePositions);
        PlacedObjects.RemoveObjectsAt(HomeLocation.Objects(data, "characters"), "initial_position", _removedMobPositions);
        PlacedObjects.RemoveObjectsAt(HomeLocation.Objects(data, "loot_objects"), "p", _removedLootPositions);
    }
}
