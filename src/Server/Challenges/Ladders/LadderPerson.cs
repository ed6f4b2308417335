using Murvel.Server.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Challenges;

/// <summary>What a ladder shows of a player, as it was in the save when the run was scored.</summary>
public sealed record LadderPerson(string Name, int Level, Dictionary<string, int> Achievements)
{
    public static LadderPerson Of(RawNode saved) =>
        new(PublicProfile.NameOf(saved), PublicProfile.LevelOf(saved), PublicProfile.AchievementsOf(saved));
}
