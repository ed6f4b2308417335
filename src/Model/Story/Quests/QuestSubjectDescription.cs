using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>One step of a quest: an objective with its text and its place among the other steps.</summary>
public sealed class QuestSubjectDescription : TypedDescription
{
    public QuestSubjectDescription(string id, RawNode node, References references)
        : base(id, node)
    {
        Objective = Objective.Read(node, ObjectiveUse.Quest, references);
        Description = node.GetTerm("description");
        Group = node.GetInt("group");
        Difficulty = node.GetInt("difficulty");
        FailWhenComplete = node.GetBool("fail_when_complete");
        CompleteWhenFailed = node.GetBool("complete_when_failed");
        HideWhenComplete = node.GetBool("hide_when_complete");
        OpenDialogOnComplete = node.GetBool("open_dialog_on_complete");
        ShowAmount = node.GetBool("show_amount");
        DisplayHUDNotificationOnStart = node.GetBool("display_hud_notification_on_start");
        AutoCompleteSubjectIds = node.GetIds<QuestSubjectDescription>("auto_complete_subject_ids");
        if (FailWhenComplete && CompleteWhenFailed)
            throw new ApplicationException("Quest subject fail_when_complete can't be with complete_when_failed");
    }

    public Objective Objective { get; }

    /// <summary>The term of the subject's text, which may hold the objective's tokens.</summary>
    public string Description { get; }

    /// <summary>Subjects of one group run together; the groups run one after another, lowest first.</summary>
    public int Group { get; }

    /// <summary>0 to 2: easy, normal or hard, for the weights of a quest board.</summary>
    public int Difficulty { get; }

    /// <summary>The subject is a fail condition: meeting it cancels the quest.</summary>
    public bool FailWhenComplete { get; }

    public bool CompleteWhenFailed { get; }

    public bool HideWhenComplete { get; }

    public bool OpenDialogOnComplete { get; }

    public bool ShowAmount { get; }

    public bool DisplayHUDNotificationOnStart { get; }

    /// <summary>Subjects of the same quest that complete along with this one.</summary>
    public IReadOnlyList<string> AutoCompleteSubjectIds { get; }

    public int Amount => Objective.Amount;

    public IReadOnlyList<string> LocationIds => Objective.LocationIds;

    public IReadOnlyList<string> ExcludeLocationIds => Objective.ExcludeLocationIds;

    public PinnedTaskBehaviourDescription? CustomPinnedTaskBehaviour => Objective.CustomPinnedTaskBehaviour;
}
