using Murvel.Model.Story;

namespace Murvel.Client.Story;

/// <summary>What the player clicked in the list of chapters: a chapter or a quest.</summary>
/// <param name="IsPinned">It was the quest's pin.</param>
public readonly record struct QuestBookChoice(QuestChapter? Chapter, Quest? Quest, bool IsPinned = false);
