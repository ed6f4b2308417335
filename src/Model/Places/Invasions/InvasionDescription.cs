/*
 * Reads the settings of the raids once and answers questions about fury by battle pass level. The
 * constructor fills Difficulties first, then picks the tutorial and default ones out of it by
 * number, and last builds the fury buckets. GetMaxFury and GetCursedNexusFuryDecreaseAmount both
 * go through BucketOf, so for one level their values come from the same bucket.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The raids on the player's home: how much fury provokes one, and who comes. Times are in seconds.</summary>
public sealed class InvasionDescription
{
    private readonly List<FuryBucket> _furyBuckets;

    public InvasionDescription(RawNode node, References references)
    {
        IsFeatureEnabled = node.GetBool("is_feature_enabled");
        UnlockRequirement = references.Requirements.GetOptional(node, "unlock_requirement_id")?.Requirement;
        TutorialMaxFury = node.GetDouble("tutorial_max_fury");
        StealTime = node.GetDouble("steal_time");
        PreparationDuration = node.GetInt("preparation_duration");
        DeadBodyDuration = node.GetInt("dead_body_duration");
        SpawnPointsLocationSetGroup = node.GetString("spawn_points_location_set_group");
        PreparationDialogHideDurationFirstTime = node.GetInt("preparation_dialog_hide_duration_first_time");
        PreparationDialogHideDuration = node.GetInt("preparation_dialog_hide_duration");
        MusicTheme = references.AudioViews.GetOptional(node, "music_sound_id");
        // Add throws on a repeated number, so each difficulty may be listed only once.
        foreach (var difficulty in node.GetNodeList("difficulties").Select(entry => new InvasionDifficultyDescription(entry, references)))
            Difficulties.Add(difficulty.Difficulty, difficulty);
        // Must follow the loop above: the indexer throws if the number is not among the
        // difficulties read.
        TutorialDifficulty = Difficulties[node.GetInt("tutorial_difficulty")];
        DefaultDifficulty = Difficulties[node.GetInt("default_difficulty")];
        // The order of the list matters: where ranges overlap the first bucket wins, and the last
        // one serves levels that fit none.
        _furyBuckets = node.GetNodeList("fury_buckets").ConvertAll(bucket => new FuryBucket(
            bucket.GetDouble("max_fury"), bucket.GetDouble("cursed_nexus_fury_decrease"),
            bucket.GetInt("bp_level_min"), bucket.GetInt("bp_level_max")));
        // BucketOf falls back on the last bucket and so relies on there being one. A max_fury of 0
        // is accepted.
        node.Require(
            _furyBuckets.Count > 0 && _furyBuckets.TrueForAll(bucket => bucket.MaxFury >= 0),
            "fury_buckets", "needs at least one bucket, and no negative \"max_fury\"");
    }

    public bool IsFeatureEnabled { get; }

    public IRequirement? UnlockRequirement { get; }

    /// <summary>The fury that provokes the first attack.</summary>
    public double TutorialMaxFury { get; }

    public double StealTime { get; }

    public int PreparationDuration { get; }

    public int DeadBodyDuration { get; }

    /// <summary>The attackers appear at one of the point sets whose group begins with this.</summary>
    public string SpawnPointsLocationSetGroup { get; }

    public int PreparationDialogHideDurationFirstTime { get; }

    public int PreparationDialogHideDuration { get; }

    public AudioView? MusicTheme { get; }

    /// <summary>By their number.</summary>
    public OrderedDictionary<int, InvasionDifficultyDescription> Difficulties { get; } = [];

    public InvasionDifficultyDescription TutorialDifficulty { get; }

    /// <summary>The fallback, and the lowest to which lost attacks bring the difficulty down.</summary>
    public InvasionDifficultyDescription DefaultDifficulty { get; }

    public double GetMaxFury(int battlepassLevel) => BucketOf(battlepassLevel).MaxFury;

    public double GetCursedNexusFuryDecreaseAmount(int battlepassLevel) => BucketOf(battlepassLevel).CursedNexusFuryDecrease;

    /// <summary>
    /// Both bounds are inclusive. With buckets for 1 to 10 and 11 to 20, level 10 gets the first,
    /// while levels 25 and 0 match neither and get the last.
    /// </summary>
    private FuryBucket BucketOf(int level) =>
        _furyBuckets.Find(bucket => bucket.BpLevelMin <= level && level <= bucket.BpLevelMax) ?? _furyBuckets[^1];

    private sealed record FuryBucket(double MaxFury, double CursedNexusFuryDecrease, int BpLevelMin, int BpLevelMax);
}
