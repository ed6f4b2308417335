namespace Murvel.Model.Story;

/// <summary>Where a quest is shown and how it is announced.</summary>
public enum QuestCategory
{
    Unknown = 0,
    Hidden = 1,
    PlayerNote = 2,
    Side = 3,
    Main = 4,
    Daily = 5,
    Diary = 6,
    OperatorEvent = 7,
}
