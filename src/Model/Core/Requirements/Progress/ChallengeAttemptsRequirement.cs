using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player has begun so many runs in the arena, or in the spirit cave.</summary>
[TypeKey<IRequirement>(Arena, Cave)]
public sealed class ChallengeAttemptsRequirement(RawNode node) : Requirement(node)
{
    private const string Arena = "canyon_challenge_attempts";
    private const string Cave = "spirit_cave_attempts";

    private readonly int _amount = node.GetInt("amount", 1);

    public override bool Check(IEntity entity, World world) =>
        (Type == Cave ? world.Player.SpiritCaveModel.AttemptsCount : world.Player.CanyonChallengeModel.AttemptsCount) >= _amount;
}
