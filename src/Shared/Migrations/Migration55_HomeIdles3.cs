/*
 * Removes the resources at one position at home, then adds three buildings through the same
 * HomeLayout.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Adds the buildings at home that yield polymer, chrome and basaltite.</summary>
public sealed class Migration55_HomeIdles3 : Migration
{
    public override void Run(RawNode data)
    {
        var home = new HomeLayout(data);
        // Positions are compared as text, so a different spelling of the same numbers would not
        // match.
        home.RemoveResources((_, position) => position == "43.7,,18.55");
        home.AddBuilding("mur_building_idle_polymer_0", 46, 1, rotation: 2);
        home.AddBuilding("mur_building_idle_chrome_0", 12, 46);
        home.AddBuilding("mur_building_idle_basaltite_0", 47, 34);
    }
}
