using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>A chapter of the quest book.</summary>
public sealed class QuestChapterDescription : Description
{
    private readonly bool _buildPlotGraph;

    public QuestChapterDescription(string id, RawNode node)
        : base(id)
    {
        Name = node.GetTerm("name");
        Number = node.GetInt("number");
        LastQuestId = node.GetId<QuestDescription>("last_quest_id");
        InitialDescription = node.GetTerm("initial_description");
        CompleteDescription = node.GetTerm("complete_description");
        ShowNumber = node.GetBool("show_number");
        HideCompleted = node.GetBool("hide_completed");
        HideNotStarted = node.GetBool("hide_not_started");
        IsInfinite = node.GetBool("is_infinite");
        _buildPlotGraph = node.GetBool("plot_graph");
        if (_buildPlotGraph && LastQuestId.Length > 0)
            throw new ApplicationException($"QuestChapter '{id}' is handled by plot graph should not have last_quest_id '{LastQuestId}'");
    }

    public string Name { get; }

    public int Number { get; }

    /// <summary>Collecting this quest's rewards completes the chapter.</summary>
    public string LastQuestId { get; }

    public string InitialDescription { get; }

    public string CompleteDescription { get; }

    public bool ShowNumber { get; }

    public bool HideCompleted { get; }

    public bool HideNotStarted { get; }

    /// <summary>The chapter is never complete, and counts as started only while one of its quests runs.</summary>
    public bool IsInfinite { get; }

    /// <summary>The quests that name this chapter, in table order.</summary>
    public IReadOnlyList<string> QuestIds { get; private set; } = [];

    /// <summary>Null unless the chapter asks for one.</summary>
    public QuestGraphDescription? PlotGraph { get; private set; }

    internal void CacheDependencies(References references)
    {
        QuestIds = [.. references.QuestDescriptions.Values.Where(quest => quest.ChapterId == Id).Select(quest => quest.Id)];
        PlotGraph = _buildPlotGraph ? new QuestGraphDescription(this, references) : null;
    }
}
