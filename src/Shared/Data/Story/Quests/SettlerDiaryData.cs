/*
 * Progress through the settler diary, kept as one flat record of chapters, collected rewards and
 * view flags. A fresh record has every flag false and every number zero.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class SettlerDiaryData
{
    /// <summary>
    /// Collected chapters are counted separately for the ordinary and premium rewards, so one side
    /// can run ahead of the other.
    /// </summary>
    [JsonName("collected_chapter")] public int CollectedChapter;
    [JsonName("collected_chapter_premium")] public int CollectedChapterPremium;
    [JsonName("completed_chapter")] public int CompletedChapter;
    [JsonName("completed_before_timer")] public bool CompletedBeforeTimer;
    [JsonName("final_reward_collected")] public bool FinalRewardCollected;
    [JsonName("final_reward_collected_premium")] public bool FinalRewardCollectedPremium;
    /// <summary>
    /// Unlike the final reward, the initial one has a premium flag only.
    /// </summary>
    [JsonName("initial_reward_collected_premium")] public bool InitialRewardCollectedPremium;
    [JsonName("start_ts")] public double StartTs;
    [JsonName("is_active")] public bool IsActive;
    [JsonName("is_visible")] public bool IsVisible;
    [JsonName("is_finished")] public bool IsFinished;
    [JsonName("is_premium_unlocked")] public bool IsPremiumUnlocked;
    [JsonName("is_rewards_initial_scroll_shown")] public bool IsRewardsInitialScrollShown;
    [JsonName("is_last_buy_premium_shown")] public bool IsLastBuyPremiumShown;
}
