/*
 * Adds two resource objects to the generated home location, but only if its version is 1. Setting
 * the version to 2 afterwards keeps a second run from adding them again.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Adds two fruits to gather at home.</summary>
public sealed class Migration2_HomeV2 : Migration
{
    public override void Run(RawNode data)
    {
        var generated = HomeLocation.Of(data).TryGetNode("location_generated_data");
        if (generated.GetInt("version") != 1)
            return;

        new HomeLayout(data).AddResources(
            "mur_resourse_object_murdice_2", ("43.75,,21", ",343.66248,"), ("20.5,,3.75", ",258.7988,"));
        generated["version"] = 2;
    }
}
