/*
 * Adds a node that holds just the id of the tree under "nexus_tree" in the player's node.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Gives the player a nexus tree.</summary>
public sealed class Migration11_NexusTree : Migration
{
    public override void Run(RawNode data) => data.TryGetNode("player")
        .Add("nexus_tree", new RawNode { ["nexus_tree_id"] = "mur_building_funcitonal_nexus_1" });
}
