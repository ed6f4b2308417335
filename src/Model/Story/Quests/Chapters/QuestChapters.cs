/*
 * Wraps each chapter description once, at construction, then filters that list anew on each query,
 * because the chapters' flags follow the live quests.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Story;

/// <summary>The chapters of the quest book, in table order.</summary>
public sealed class QuestChapters(World world)
{
    private readonly List<QuestChapter> _chapters =
        [.. world.References.QuestChapterDescriptions.Values.Select(chapter => new QuestChapter(chapter, world))];

    public int Count => _chapters.Count;

    public void PopulateVisibleChapters(List<QuestChapter> chapters)
    {
        chapters.Clear();
        chapters.AddRange(_chapters.Where(chapter => chapter.IsVisible));
    }

    /// <summary>
    /// The first match in table order wins. An infinite chapter never counts as complete, so it
    /// matches whenever it has an active quest.
    /// </summary>
    public QuestChapter? GetActiveChapter() => _chapters.Find(chapter => !chapter.IsComplete && chapter.IsVisuallyStarted());

    /// <summary>The highest number first.</summary>
    public List<QuestChapter> GetCompleteChapters() =>
        [.. _chapters.Where(chapter => chapter.IsComplete).OrderByDescending(chapter => chapter.Description.Number)];
}
