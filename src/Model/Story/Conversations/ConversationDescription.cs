using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>A scripted talk, and when its speaker offers it.</summary>
public sealed class ConversationDescription : Description
{
    public ConversationDescription(string id, RawNode node, References references)
        : base(id)
    {
        AvatarView = references.AvatarsView.GetOptional(node, "avatar_view_id");
        foreach (var line in node.GetNodeList("lines"))
            Lines.Add(new ConversationLine(line, Lines.Count == 0 ? AvatarView : Lines[^1].AvatarView, references));
        QuestId = node.GetId<QuestDescription>("quest_id");
        QuestSubjectId = node.GetId<QuestSubjectDescription>("quest_subject_id");
        StaticResourceId = node.GetId<ResourceDescription>("static_resource_id");
        Repeat = node.GetBool("repeat");
        RotateOnStart = node.GetBool("rotate_on_start");
        InteractAfterFinish = node.GetBool("interact_after_finish");
        HideMarkerOnRepeat = node.GetBool("hide_marker_on_repeat");
        Requirement = references.Requirements.GetOptional(node, "requirement_id")?.Requirement;
        QuestStatus = node.GetEnum<QuestStatus>("quest_status");
        QuestSubjectStatus = node.GetEnum<QuestSubjectStatus>("quest_subject_status");
        QuestCondition = QuestId == "" ? null : new QuestStatusRequirement(node);
        CameraSettingId = node.GetString("camera_setting_id");
    }

    public List<ConversationLine> Lines { get; } = [];
    public AvatarViewDescription? AvatarView { get; }
    public string QuestId { get; }
    public string QuestSubjectId { get; }

    /// <summary>A resource that the player must hold.</summary>
    public string StaticResourceId { get; }

    /// <summary>It stays on offer once it is finished.</summary>
    public bool Repeat { get; }

    /// <summary>All who take part turn to their middle.</summary>
    public bool RotateOnStart { get; }

    /// <summary>The last line leads into what using the speaker otherwise does.</summary>
    public bool InteractAfterFinish { get; }

    public bool HideMarkerOnRepeat { get; }
    public IRequirement? Requirement { get; }
    public QuestStatus QuestStatus { get; }
    public QuestSubjectStatus QuestSubjectStatus { get; }

    /// <summary>That the quest and its subject have these statuses.</summary>
    public IRequirement? QuestCondition { get; }

    public string CameraSettingId { get; }

    public void CacheDependencies(References references) => AvatarView?.ConversationIds.Add(Id);
}
