using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Counts a kill for the wave that is being fought in the arena.</summary>
[TypeKey<IReward>("canyon_challenge_leaderboard")]
public sealed class CanyonChallengeLeaderboardReward(RawNode node) : ActionReward(node)
{
    public string AvatarId { get; } = node.GetId<AvatarDescription>("avatar_id");

    protected override void Apply(IEntity entity, World world) => world.Ladders.LadderCanyonChallenge?.AddKill(AvatarId, world.TsNow.Now);
}
