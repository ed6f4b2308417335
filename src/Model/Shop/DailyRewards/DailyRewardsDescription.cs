using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The old calendar of thirty days, in all the versions that players may be in the middle of.</summary>
public sealed class DailyRewardsDescription(RawNode node)
{
    public int CurrentVersion { get; } = node.GetInt("current_version");
    public string NameFormat { get; } = node.GetString("reward_name_format");
    public string BonusFormat { get; } = node.GetString("reward_bonus_format");

    /// <summary>By version; each list is in the order of its days.</summary>
    public IReadOnlyDictionary<int, List<DailyRewardDescription>> Descriptions { get; } = ReadVersions(node.GetNode("versions"));

    public List<DailyRewardDescription>? GetDescriptions(int version) =>
        Descriptions.GetValueOrDefault(version) ?? Descriptions.GetValueOrDefault(CurrentVersion);

    private static Dictionary<int, List<DailyRewardDescription>> ReadVersions(RawNode versions) => versions.Keys.ToDictionary(
        int.Parse,
        version => versions.GetNodeList(version).Select(day => new DailyRewardDescription(day)).OrderBy(reward => reward.Day).ToList());
}
