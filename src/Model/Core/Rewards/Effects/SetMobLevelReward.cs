/*
 * Generates a level at the award, drops its fraction and sets it on the entity, which must be a
 * CharacterModel.
 */
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Sets the level of any character but the player's.</summary>
[TypeKey<IReward>("set_mob_level")]
public sealed class SetMobLevelReward(RawNode node, References references) : ActionReward(node)
{
    private readonly IAmount _level = node.GetRule<IAmount>("mob_level", references);

    protected override void Apply(IEntity entity, World world)
    {
        var character = (CharacterModel)entity;
        // The player's own character is turned away before a level is generated, with an error
        // through DevelopmentBuild, and keeps its level.
        if (character == world.Player.Character)
            DevelopmentBuild.Error("SetMobLevelReward is denied for player");
        else
            character.SetLevel((int)_level.Generate(entity, world));
    }
}
