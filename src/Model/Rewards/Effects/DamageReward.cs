/*
 * Applies the inherited hit only while the character is alive.
 */
namespace Murvel.Model.Rewards.Effects;

/// <summary>A <see cref="SelfHitReward"/> that spares the dead.</summary>
[TypeKey<IReward>("damage")]
public sealed class DamageReward(RawNode node, References references) : SelfHitReward(node, references)
{
    protected override void Apply(IEntity entity, World world)
    {
        // The entity must be a CharacterModel; the cast throws on another type.
        if (!((CharacterModel)entity).IsDead)
            base.Apply(entity, world);
    }
}
