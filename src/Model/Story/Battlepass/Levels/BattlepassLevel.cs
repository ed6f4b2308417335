/*
 * Joins a level's description with the state of its pass and gives the level's rewards, sorted by
 * reward line. The constructor picks the rewards once; whether the level is reached, unlocked or
 * collected is worked out anew at each read, from the pass and through the lines. CollectRewards
 * walks the lines and calls Award on each reward that is due.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Story;

/// <summary>One level of one battle pass. It holds no state: every flag is read from the pass.</summary>
public sealed class BattlepassLevel
{
    private readonly BattlepassLevelDescription _description;
    private readonly World _world;

    public BattlepassLevel(int level, BattlepassLevelDescription description, BattlepassModel battlepass, World world)
    {
        Level = level;
        Battlepass = battlepass;
        _description = description;
        _world = world;
        // Looked up by the description's number, not by level: an overflow level 33 in a pass with
        // 30 defined levels has the description of level 30 and so its rewards.
        var item = battlepass.Description.GetLevelRewards(battlepass.VariantId, world)?.GetValueOrDefault(description.Level);
        foreach (var line in world.References.BattlepassLines.Values)
        {
            // A level without rewards still gets each line, with an empty list. The tier filter is
            // for seasons; a pass without a variant keeps the rewards of all tiers.
            var rewards = (item?.RewardsByLine[line.Id] ?? [])
                .Where(reward => battlepass.VariantDescription is null || reward.Tier == battlepass.Tier);
            Lines.Add(line.Id, new BattlepassLine(line, rewards, this, world));
        }
    }

    public int Level { get; }

    public BattlepassModel Battlepass { get; }

    public OrderedDictionary<string, BattlepassLine> Lines { get; } = [];

    public int Score => _description.Score;

    public bool IsInfinite => _description.IsInfinite;

    public bool IsMajor => _description.IsMajor;

    public bool IsHidden => _description.IsHidden;

    public int TotalScoreRequired => Battlepass.Progression.GetScoreByLevel(Level);

    public bool IsReached => Battlepass.Level >= Level;

    public bool IsInProgress => Battlepass.LevelInProgress == Level;

    public bool CanCollectAnyLine => Lines.Values.Any(line => line.CanCollect);

    /// <summary>
    /// Also true for a reached level whose remaining lines are locked or hold no rewards; it means
    /// that nothing can be taken now.
    /// </summary>
    public bool IsCollected => IsReached && !CanCollectAnyLine;

    public bool IsLockedAllLines => !Lines.Values.Any(line => line.IsUnlocked);

    public bool HasAnyRewards => Lines.Values.Any(line => line.Rewards.Count > 0);

    internal bool IsOfStory => Battlepass.Description.Id == _world.References.BattlepassStory.Id;

    public void UnlockRewardLine(string lineId) => Battlepass.LevelRewards.UnlockLevelRewardLine(Level, lineId);

    public BattlepassStoryTierDescription? GetBattlepassStoryTier() =>
        IsOfStory ? _world.References.BattlepassStory.GetLevelTierOrNull(Level) : null;

    /// <summary>
    /// Awards what is reached, unlocked and not collected. Gold and VIP days are the server's to grant, so the client first
    /// lists them with both flags set, and collects once the server has confirmed.
    /// </summary>
    /// <param name="awardedRewardsBuffer">Receives the rewards.</param>
    /// <param name="preview">Only lists the rewards.</param>
    public void CollectRewards(List<BattlepassReward>? awardedRewardsBuffer, bool onlyServerRewards, bool preview)
    {
        foreach (var line in Lines.Values)
        {
            if (!preview && line.CanCollectWithTechnology)
                ReportTechnologies(line);
            if (!line.CanCollect)
                continue;
            // CanCollect is asked once per line, before the first Award, so a line that counts as
            // collected after one reward still gives its others. Technologies are reported above
            // and not awarded here.
            foreach (var reward in line.Rewards.Where(reward => !reward.IsTechnology && (reward.IsServerReward || !onlyServerRewards)))
            {
                if (!preview)
                    reward.Award();
                awardedRewardsBuffer?.Add(reward);
            }
        }
    }

    public bool HasServerRewardsAvailableToCollect() =>
        Lines.Values.Any(line => line.CanCollect && line.Rewards.Any(reward => reward.IsServerReward));

    private void ReportTechnologies(BattlepassLine line)
    {
        foreach (var technology in line.GetTechRewards() ?? [])
            _world.Providers.Analytics.SendResourceGainedFromBattlepassSoft(technology.Id, 1, Battlepass.Description.Id, Level);
    }
}
