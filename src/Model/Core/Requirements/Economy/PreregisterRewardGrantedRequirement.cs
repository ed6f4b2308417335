/*
 * Reads the granted flag from the world's pre-registration state, not from the design record, at
 * each check.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The store has granted the pre-registration reward.</summary>
[TypeKey<IRequirement>("preregister_reward_granted")]
public sealed class PreregisterRewardGrantedRequirement(RawNode node) : Requirement(node)
{
    public override bool Check(IEntity entity, World world) => world.Preregister.Granted;
}
