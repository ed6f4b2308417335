namespace Murvel.Model.Story;

/// <summary>How far a subject has come; it is None until its group comes up.</summary>
public enum QuestSubjectStatus
{
    None = 0,
    Active = 1,
    Complete = 2,
    Canceled = 3,
}
