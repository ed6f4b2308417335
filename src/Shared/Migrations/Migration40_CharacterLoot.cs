/*
 * Walks the characters in the global map locations and removes the inventories of those marked as
 * dead; the others keep theirs.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Clears away what the dead carry.</summary>
public sealed class Migration40_CharacterLoot : Migration
{
    public override void Run(RawNode data) =>
        ItemWalker.Walk(data.TryGetNode("global_map_locations"), ItemWalker.ForEachCharacter(character =>
        {
            if (character.GetBool("is_dead"))
                character.Remove("inventories");
        }));
}
