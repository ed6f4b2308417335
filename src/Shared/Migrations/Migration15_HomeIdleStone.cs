using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Removes a herb and moves a building that stand in the way at home.</summary>
public sealed class Migration15_HomeIdleStone : Migration
{
    public override void Run(RawNode data)
    {
        var home = new HomeLayout(data);
        home.RemoveResources((id, position) =>
            id == "mur_resourse_object_medicative_herb_bush_1" && position == "22.49,,26.95");
        home.MoveBuilding((39, 41), (36, 39));
    }
}
