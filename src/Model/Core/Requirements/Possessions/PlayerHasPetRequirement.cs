using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player owns a pet of any kind.</summary>
[TypeKey<IRequirement>("player_has_pet")]
public sealed class PlayerHasPetRequirement(RawNode node) : Requirement(node)
{
    public override bool Check(IEntity entity, World world) => world.Player.Pets.Pets.AllPets.Count > 0;
}
