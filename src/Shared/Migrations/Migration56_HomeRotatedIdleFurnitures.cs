/*
 * Removes the stored rotation from the iron and wax buildings at home.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Turns the buildings that yield iron and wax back.</summary>
public sealed class Migration56_HomeRotatedIdleFurnitures : Migration
{
    public override void Run(RawNode data)
    {
        foreach (var entry in HomeLocation.FurnitureItems(data))
        {
            string id = entry.GetString("description_id");
            // The ids are matched by prefix, whatever ending follows, and the key is removed
            // rather than set to zero.
            if (id.StartsWith("mur_building_idle_iron_", StringComparison.Ordinal)
                || id.StartsWith("mur_building_idle_wax_", StringComparison.Ordinal))
                entry.TryGetNode("item").Remove("rotation");
        }
    }
}
