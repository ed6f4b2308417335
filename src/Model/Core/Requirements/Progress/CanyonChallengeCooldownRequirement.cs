using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Never holds: the canyon challenge has no cooldown.</summary>
[TypeKey<IRequirement>("canyon_challenge_cooldown")]
public sealed class CanyonChallengeCooldownRequirement(RawNode node) : Requirement(node)
{
    public override bool Check(IEntity entity, World world) => false;
}
