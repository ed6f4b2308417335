using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Clears away what the dead carry.</summary>
public sealed class Migration40_CharacterLoot : Migration
{
    public override void Run(RawNode data) => ItemWalker.Walk(data.TryGetNode("global_map_locations"), node =>
    {
        if (node.GetString("_t") != "character")
            return false;
        if (node.GetBool("is_dead"))
            node.Remove("inventories");
        return true;
    });
}
