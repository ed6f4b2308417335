using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Removes a record that is no longer kept.</summary>
public sealed class Migration36_PlayerCompartments : Migration
{
    public override void Run(RawNode data) =>
        ItemWalker.Walk(data, new Visitor(["player_compartments"], node => node.Remove("player_compartments")));
}
