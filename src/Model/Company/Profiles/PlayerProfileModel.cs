using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>What the server tells about another player. What our design data doesn't know is left out.</summary>
public sealed class PlayerProfileModel
{
    private OrderedDictionary<string, Dictionary<string, PlayerProfileAchievementRecord>>? _groupedAchievements;

    /// <param name="node">The "data" of the reply to "get_public_profile_view"; without it, the profile is empty.</param>
    public PlayerProfileModel(RawNode? node, World world)
    {
        node ??= [];
        PublicUid = node.GetString("public_uid");
        BuildVersion = node.GetString("build_version");
        Player = new PlayerProfilePlayer(node.GetNode("player", noFail: true), world);
        ClanInfo = new PlayerProfileClanInfo(node.TryGetNode("clan_info"));
        CombatPet = new PlayerProfilePet(node.TryGetNode("combat_pet"), world);
        Mount = new PlayerProfilePet(node.TryGetNode("mount"), world);
        Ladders = node.TryGetNode("ladder_activities").ToDescriptions((_, ladder) => new PlayerProfileLadderRecord(ladder));
        Achievements = node.TryGetNode("achievements").ToDescriptions((_, achievement) => new PlayerProfileAchievementRecord(achievement));
    }

    public string PublicUid { get; }

    public string BuildVersion { get; }

    public PlayerProfilePlayer Player { get; }

    public PlayerProfileClanInfo ClanInfo { get; }

    public PlayerProfilePet CombatPet { get; }

    public PlayerProfilePet Mount { get; }

    public IReadOnlyDictionary<string, PlayerProfileLadderRecord> Ladders { get; }

    public IReadOnlyDictionary<string, PlayerProfileAchievementRecord> Achievements { get; }

    /// <summary>The achievements by the ids of their groups, in the design data's order; groups without any are left out.</summary>
    public IReadOnlyDictionary<string, Dictionary<string, PlayerProfileAchievementRecord>> GetGroupedAchievements(References references) =>
        _groupedAchievements ??= new(
            from achievementGroup in references.AchievementsGroups.Values
            let ids = achievementGroup.Achievements.Select(achievement => achievement.Id).Where(Achievements.ContainsKey)
            where ids.Any()
            select KeyValuePair.Create(achievementGroup.Id, ids.ToDictionary(id => id, id => Achievements[id])));
}
