/*
 * Reads the level from world.Player and ignores the entity, so the amount can be generated for any
 * entity.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player's level.</summary>
[TypeKey<IAmount>("player_level")]
public sealed class PlayerLevelAmount(RawNode node) : Amount(node)
{
    public static int GetLevel(Player player) => player.Level;

    public override double Generate(IEntity entity, World world) => GetLevel(world.Player);
}
