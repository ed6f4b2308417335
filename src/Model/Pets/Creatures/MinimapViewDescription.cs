/*
 * Reads a character's map icons once, in the constructor. The three live icons share one fallback
 * and the three loot icons another, so a design row needs to name only the relations that differ.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>A character's icons on the minimap and the map, alive and as loot, by how it stands to the player.</summary>
public sealed class MinimapViewDescription : Description
{
    public MinimapViewDescription(string id, RawNode node)
        : base(id)
    {
        // Read first because it is the default of the next three: with only this and the enemy
        // icon given, ally and neutral get this one and enemy keeps its own.
        string live = node.GetAddress("live_minimap_icon");
        RelationAlly = node.GetAddress("relation_ally_minimap_icon", live);
        RelationNeutral = node.GetAddress("relation_neutral_minimap_icon", live);
        RelationEnemy = node.GetAddress("relation_enemy_minimap_icon", live);

        string loot = node.GetAddress("loot_minimap_icon");
        RelationAllyLoot = node.GetAddress("relation_ally_loot_minimap_icon", loot);
        RelationNeutralLoot = node.GetAddress("relation_neutral_loot_minimap_icon", loot);
        RelationEnemyLoot = node.GetAddress("relation_enemy_loot_minimap_icon", loot);

        // Neither the live nor the loot icon stands in for these two.
        Defender = node.GetAddress("defender_minimap_icon");
        LootOpened = node.GetAddress("loot_opened_minimap_icon");
    }

    public string RelationAlly { get; }
    public string RelationNeutral { get; }
    public string RelationEnemy { get; }
    public string RelationAllyLoot { get; }
    public string RelationNeutralLoot { get; }
    public string RelationEnemyLoot { get; }
    public string Defender { get; }
    public string LootOpened { get; }
}
