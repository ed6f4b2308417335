/*
 * Leaves the answer to the transactions provider at each check; neither the entity nor the world's
 * player is read here.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player has paid real money.</summary>
[TypeKey<IRequirement>("player_is_payer")]
public sealed class PlayerIsPayerRequirement(RawNode node) : Requirement(node)
{
    public override bool Check(IEntity entity, World world) => world.Providers.Transactions.IsPlayerPayer();
}
