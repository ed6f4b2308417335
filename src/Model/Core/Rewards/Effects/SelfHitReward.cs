using Murvel.Model.Characters;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Hits the target character, dead or alive, with damage that comes from nobody.</summary>
[TypeKey<IReward>("self_hit")]
public class SelfHitReward(RawNode node, References references) : ActionReward(node)
{
    private readonly IAmount _amount = node.GetRule<IAmount>("amount", references);

    protected override void Apply(IEntity entity, World world) =>
        ((CharacterModel)entity).Hit(new HitParams { Damage = (int)_amount.Generate(entity, world) });
}
