/*
 * Reads an achievement and checks that its subjects fit its stages. Stages are read first, since
 * the subject list is gathered from them when there is no common subject. Achievement relies on
 * the resulting order: it picks a stage's subject by the stage's index, or the single common one.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>A long-term goal in stages. Either one subject counts for all stages, or each stage has its own.</summary>
public sealed class AchievementDescription : Description
{
    public AchievementDescription(string id, RawNode node, References references)
        : base(id)
    {
        Name = node.GetTerm("name");
        CompletedText = node.GetTerm("description_final");
        Subject = references.AchievementsSubjects.GetOptional(node, "subject");
        (string icon, string iconBack) = (node.GetAddress("icon"), node.GetAddress("icon_back"));
        Stages = node.GetNodeList("stages").ConvertAll(stage => new AchievementStage(stage, icon, iconBack, references));
        // OfType drops the nulls of stages without a subject, which is how the count check below
        // finds them: three stages with two subjects give 2 against 3.
        Subjects = Subject is null ? [.. Stages.Select(stage => stage.Subject).OfType<AchievementSubjectDescription>()] : [Subject];
        node.Require(Stages.Count > 0, "stages", "needs a stage");
        node.Require(Subject is not null || Subjects.Count == Stages.Count, "stages", "subject and stages subjects are empty");
        // A subject on a stage would be ignored beside a common one, so having both is refused.
        node.Require(Subject is null || Stages.All(stage => stage.Subject is null), "subject",
            "only achievement subject or stages subjects should be not empty");
    }

    public string Name { get; }

    /// <summary>Shown when all stages are complete.</summary>
    public string CompletedText { get; }

    public AchievementSubjectDescription? Subject { get; }

    public IReadOnlyList<AchievementStage> Stages { get; }

    /// <summary>The common subject, or one for each stage.</summary>
    public IReadOnlyList<AchievementSubjectDescription> Subjects { get; }

    /// <summary>Shows a stage among rewards.</summary>
    public SingleRewardInfo GetSingleRewardInfo(int stageIndex, World world) => new(Id, 1, world)
    {
        SpriteId = Stages[stageIndex].Icon.Icon,
        Name = Name,
        Description = Stages[stageIndex].Description,
        ShowAmount = false,
        AchievementIcon = Stages[stageIndex].Icon,
    };
}
