using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Awards a reward to every character of the target location.</summary>
[TypeKey<IReward>("location_all_characters")]
public sealed class LocationAllCharactersReward(RawNode node, References references) : ActionReward(node)
{
    private readonly IReward _reward = node.GetRule<IReward>("reward", references);

    protected override void Apply(IEntity entity, World world)
    {
        // A copy, since the reward may add or remove characters.
        foreach (var character in ((LocationModel)entity).Characters.GetValues().ToList())
            _reward.Award(character, world);
    }
}
