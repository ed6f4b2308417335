using Murvel.Model.Story;

namespace Murvel.Model.Interface;

/// <summary>What a quest asks, and where.</summary>
public sealed record QuestInfoTooltipModel(QuestSubjectModel QuestModel, Quest Quest) : ITooltipModel
{
    public string Type => "quest";
}
