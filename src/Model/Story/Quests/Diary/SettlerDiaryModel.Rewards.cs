/*
 * Hands out the diary's rewards along a free and a premium line, with the isPremium argument
 * picking the line. For each line _data keeps the number of the last collected chapter and a flag
 * for the final reward, so the next chapter is that number plus one. CollectRewards walks a line
 * chapter by chapter, asks CanCollectNext at each step, and stops where a chapter is incomplete or
 * lacks room. Progress is written before a reward is awarded and before its event is raised.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Story;

public sealed partial class SettlerDiaryModel
{
    public event Action? OnPremiumUnlocked;

    public event Action? OnInitialPremiumRewardCollected;

    /// <summary>A chapter's reward or a final reward was collected on either line.</summary>
    public event Action? OnChapterCollected;

    public int CollectedChapter => _data.CollectedChapter;

    public int CollectedChapterPremium => _data.CollectedChapterPremium;

    public bool FinalRewardCollected => _data.FinalRewardCollected;

    public bool FinalRewardCollectedPremium => _data.FinalRewardCollectedPremium;

    public bool InitialRewardCollectedPremium => _data.InitialRewardCollectedPremium;

    public bool IsPremiumUnlocked => _data.IsPremiumUnlocked;

    public bool IsFinalRewardAvailable() => IsFinalRewardAvailable(isPremium: false);

    public bool IsFinalRewardAvailablePremium() => IsFinalRewardAvailable(isPremium: true);

    /// <summary>The next chapter to collect on the free line.</summary>
    public SettlerDiaryChapterDescription? GetCurrentChapter() => GetCurrentChapter(isPremium: false);

    public SettlerDiaryChapterDescription? GetCurrentChapterPremium() => GetCurrentChapter(isPremium: true);

    public List<Quest> GetQuestsWithRewards(SettlerDiaryChapterDescription chapter) =>
        GetChapterQuests(chapter).FindAll(quest => quest.CanTakeRewards());

    /// <param name="page">A chapter's number, or the one after the last for the final reward.</param>
    public List<SingleRewardInfo> GetRewardInfos(int page, bool isPremium) =>
        (FindChapter(page) is { } chapter ? GetReward(chapter, isPremium) : GetFinalReward(isPremium)).GetInfos(_world);

    /// <inheritdoc cref="GetRewardInfos"/>
    public bool IsCollected(int page, bool isPremium) => page <= LastChapterNumber ? Collected(isPremium) >= page : FinalCollected(isPremium);

    public List<SingleRewardInfo> GetInitialPremiumRewardInfos() => QuestRewardsHelper.GetInfos(_world, Description.InitialRewardPremium);

    /// <summary>
    /// The flag must be set first, since TryCollectInitialReward returns while premium is locked. A
    /// second call raises OnPremiumUnlocked again but doesn't repeat the initial reward.
    /// </summary>
    public void SetPremiumUnlocked()
    {
        _data.IsPremiumUnlocked = true;
        TryCollectInitialReward();
        OnPremiumUnlocked?.Invoke();
    }

    public bool HasRewardsToCollect(bool checkInventorySpace) =>
        HasRewardsToCollectFree(checkInventorySpace) || (IsPremiumUnlocked && HasRewardsToCollectPremium(checkInventorySpace));

    /// <summary>
    /// While quests of the current chapter hold rewards, they alone decide the answer, and room for
    /// one of them is enough. The chapter's own reward is looked at only when there are none.
    /// </summary>
    public bool HasRewardsToCollectFree(bool checkInventorySpace) =>
        GetCurrentChapter() is { } chapter && GetQuestsWithRewards(chapter) is { Count: > 0 } quests
            ? !checkInventorySpace || quests.Exists(HasRoomFor)
            : CanCollectNext(isPremium: false, checkInventorySpace);

    public bool HasRewardsToCollectPremium(bool checkInventorySpace) => CanCollectNext(isPremium: true, checkInventorySpace);

    /// <summary>Collects quests, chapters and final rewards in turn, up to the first that doesn't fit, and lists what it gave.</summary>
    public void CollectRewards(List<SingleRewardInfo> rewardInfos, List<SingleRewardInfo> finalRewardInfos)
    {
        CollectLine(isPremium: false, rewardInfos, finalRewardInfos);
        if (IsPremiumUnlocked)
            CollectLine(isPremium: true, rewardInfos, finalRewardInfos);
    }

    /// <summary>Leaves the rewards of quests and the final rewards where they are.</summary>
    public void CollectOnlyChapterRewards(List<SingleRewardInfo> rewardInfos)
    {
        CollectChapters(isPremium: false);
        if (IsPremiumUnlocked)
            CollectChapters(isPremium: true);

        void CollectChapters(bool isPremium)
        {
            // Ends because each pass raises the line's collected number. Only the chapter's own
            // reward has to fit here, even for the last chapter.
            while (GetCurrentChapter(isPremium) is { } chapter && chapter.Number <= CompletedChapter && Fit(GetReward(chapter, isPremium)))
                CollectChapterRewards(chapter, isPremium, rewardInfos);
        }
    }

    private static bool HasRoomFor(Quest quest) => quest.GetRewardsInactivityReason() != QuestRequirementResult.FullInventory;

    private static SettlerDiaryReward GetReward(SettlerDiaryChapterDescription chapter, bool isPremium) =>
        isPremium ? chapter.RewardPremium : chapter.Reward;

    private SettlerDiaryReward GetFinalReward(bool isPremium) => isPremium ? Description.FinalRewardPremium : Description.FinalReward;

    /// <summary>
    /// Returns a reference into _data, so that callers can both read and assign the line's
    /// progress.
    /// </summary>
    private ref int Collected(bool isPremium) => ref isPremium ? ref _data.CollectedChapterPremium : ref _data.CollectedChapter;

    private ref bool FinalCollected(bool isPremium) =>
        ref isPremium ? ref _data.FinalRewardCollectedPremium : ref _data.FinalRewardCollected;

    private SettlerDiaryChapterDescription? GetCurrentChapter(bool isPremium) => FindChapter(Collected(isPremium) + 1);

    private bool HasRewardsAhead(bool isPremium) => Collected(isPremium) < LastChapterNumber || IsFinalRewardAvailable(isPremium);

    /// <summary>
    /// Doesn't look at chapters: the premium lock, the collected flag and the time decide. Once
    /// CompletedBeforeTimer is set, the reward outlasts the timer.
    /// </summary>
    private bool IsFinalRewardAvailable(bool isPremium) =>
        (IsPremiumUnlocked || !isPremium) && !FinalCollected(isPremium) && (CompletedBeforeTimer || GetRemainingTime() > 0);

    /// <summary>
    /// One list of reserved cells goes through all the checks, so that the rewards are weighed
    /// together. Only Stacks are checked; donuts are left out.
    /// </summary>
    private bool Fit(params SettlerDiaryReward[] rewards)
    {
        List<IInventoryCell> reservedCells = [];
        return rewards.All(reward => QuestRewardsHelper.CheckFreeSpace(_world, reward.Stacks, reservedCells));
    }

    /// <summary>The last chapter is collected only if the final reward fits beside it.</summary>
    private bool CanCollectNext(bool isPremium, bool checkInventorySpace)
    {
        bool isFinalAvailable = IsFinalRewardAvailable(isPremium);
        if (GetCurrentChapter(isPremium) is not { } chapter)
            return isFinalAvailable && (!checkInventorySpace || Fit(GetFinalReward(isPremium)));
        // An incomplete chapter gives false here, and a complete one gives true when room doesn't
        // matter.
        if (chapter.Number > CompletedChapter || !checkInventorySpace)
            return chapter.Number <= CompletedChapter;
        // With 5 chapters, chapter 5 needs room for its own and the final reward together while
        // the final one is available; chapter 4 needs room only for its own.
        return chapter.Number == LastChapterNumber && isFinalAvailable
            ? Fit(GetReward(chapter, isPremium), GetFinalReward(isPremium))
            : Fit(GetReward(chapter, isPremium));
    }

    private void CollectLine(bool isPremium, List<SingleRewardInfo> rewardInfos, List<SingleRewardInfo> finalRewardInfos)
    {
        while (GetCurrentChapter(isPremium) is { } chapter)
        {
            // On the free line quest rewards come first, and are collected even if the chapter is
            // still incomplete. Any that remain for want of room stop the line before the
            // chapter's reward.
            if (!(isPremium || CollectQuestRewards(chapter)) || !CanCollectNext(isPremium, checkInventorySpace: true))
                return;
            CollectChapterRewards(chapter, isPremium, rewardInfos);
        }
        TryCollectFinalRewards(isPremium, finalRewardInfos);
    }

    private void TryCollectFinalRewards(bool isPremium, List<SingleRewardInfo> rewardInfos)
    {
        // No chapter is left on the line at this point, so CanCollectNext judges the final reward
        // alone.
        if (!CanCollectNext(isPremium, checkInventorySpace: true))
            return;
        FinalCollected(isPremium) = true;
        // The final reward is reported under the number after the last chapter.
        GetFinalReward(isPremium).Award(LastChapterNumber + 1, _world);
        rewardInfos.AddRange(QuestRewardsHelper.GetInfos(_world, GetFinalReward(isPremium).Stacks));
        OnChapterCollected?.Invoke();
    }

    private bool CollectQuestRewards(SettlerDiaryChapterDescription chapter)
    {
        // The room check runs lazily, just before each award, so it sees what earlier quests put
        // into the inventory. The list of quests itself was built beforehand.
        foreach (var quest in GetQuestsWithRewards(chapter).Where(HasRoomFor))
            quest.AwardOnFinish();
        return GetQuestsWithRewards(chapter).Count == 0;
    }

    private void CollectChapterRewards(SettlerDiaryChapterDescription chapter, bool isPremium, List<SingleRewardInfo> rewardInfos)
    {
        Collected(isPremium) = chapter.Number;
        GetReward(chapter, isPremium).Award(chapter.Number, _world);
        rewardInfos.AddRange(GetReward(chapter, isPremium).GetInfos(_world));
        OnChapterCollected?.Invoke();
    }

    private void TryCollectInitialReward()
    {
        // Update calls this again and again, so the flag keeps the reward to one payment. With no
        // reward configured, the flag is still set and the event still raised.
        if (InitialRewardCollectedPremium || !IsPremiumUnlocked)
            return;
        _data.InitialRewardCollectedPremium = true;
        Description.InitialRewardPremium?.Award(_world.Player, _world);
        OnInitialPremiumRewardCollected?.Invoke();
    }
}
