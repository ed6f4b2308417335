using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player is a member of a clan; having asked to join isn't enough.</summary>
[TypeKey<IRequirement>("player_in_clan")]
public sealed class PlayerInClanRequirement(RawNode node) : Requirement(node)
{
    public override bool Check(IEntity entity, World world) => world.Player.Clan.State == PlayerClanState.InClan;
}
