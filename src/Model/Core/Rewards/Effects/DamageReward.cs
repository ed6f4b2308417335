/*
 * Puts a check before the inherited hit; the entity must be a CharacterModel.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A <see cref="SelfHitReward"/> that spares the dead.</summary>
[TypeKey<IReward>("damage")]
public sealed class DamageReward(RawNode node, References references) : SelfHitReward(node, references)
{
    protected override void Apply(IEntity entity, World world)
    {
        // For a dead character the base isn't called, so no amount is generated either.
        if (!((CharacterModel)entity).IsDead)
            base.Apply(entity, world);
    }
}
