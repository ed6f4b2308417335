/*
 * Edits the home through one HomeLayout: stones at five listed positions get new ones, and two
 * buildings move by one and by two along the second coordinate, both with rotation 3.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Moves stones and turns two buildings at home.</summary>
public sealed class Migration38_Home11 : Migration
{
    /// <summary>
    /// Maps each old position, as text, to the new one.
    /// </summary>
    private static readonly Dictionary<string, string> _stonePositions = new()
    {
        ["18.46,,30.72"] = "16.94,,25.34",
        ["20.97,,34.31"] = "14.87,,27.32",
        ["24.08,,33.68"] = "14.8,,24.79",
        ["19.86,,32.8"] = "18.72,,26.71",
        ["32.69,,32.05"] = "32.75,,30.45",
    };

    public override void Run(RawNode data)
    {
        var home = new HomeLayout(data);
        home.MoveResources("mur_resourse_object_stone_2", _stonePositions);
        home.MoveBuilding((39, 41), (39, 42), rotation: 3);
        home.MoveBuilding((36, 39), (36, 41), rotation: 3);
    }
}
