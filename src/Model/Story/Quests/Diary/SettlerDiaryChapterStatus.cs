namespace Murvel.Model.Story;

/// <summary>How far a chapter of the diary has come on the free line.</summary>
public enum SettlerDiaryChapterStatus
{
    Locked = 0,
    Active = 1,
    Completed = 2,
    Collected = 3,
}
