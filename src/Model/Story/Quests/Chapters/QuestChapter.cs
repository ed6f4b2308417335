using Murvel.Model.Core;

namespace Murvel.Model.Story;

/// <summary>How far the player is in a chapter. It holds no state: every flag is read from the quests.</summary>
public sealed class QuestChapter(QuestChapterDescription description, World world)
{
    public QuestChapterDescription Description { get; } = description;

    public bool IsStarted => Description.QuestIds.Any(world.QuestSystem.HasQuest);

    /// <summary>One runs, or waits to be handed in.</summary>
    public bool HasActiveQuest => Description.QuestIds.Any(world.QuestSystem.HasActiveQuest);

    public bool IsComplete => !Description.IsInfinite && world.QuestSystem.IsRewardCollected(Description.LastQuestId);

    public bool IsAllRewardsCollected => Description.QuestIds.Count > 0 && Description.QuestIds.All(world.QuestSystem.IsRewardCollected);

    public bool IsVisible => !(Description.HideNotStarted && !IsVisuallyStarted()) && !(Description.HideCompleted && IsAllRewardsCollected);

    public bool IsVisuallyStarted() => Description.IsInfinite ? HasActiveQuest : IsStarted;
}
