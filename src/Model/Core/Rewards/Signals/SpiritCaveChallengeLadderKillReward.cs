using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Counts a kill for the room that is being fought in the spirit cave.</summary>
[TypeKey<IReward>("spirit_cave_challenge_kill")]
public sealed class SpiritCaveChallengeLadderKillReward(RawNode node) : ActionReward(node)
{
    public string AvatarId { get; } = node.GetId<AvatarDescription>("avatar_id");

    protected override void Apply(IEntity entity, World world) =>
        world.Ladders.LadderSpiritCaveChallenge?.AddKill(AvatarId, world.TsNow.Now);
}
