namespace Murvel.Model.Story;

/// <summary>How far a quest has come.</summary>
public enum QuestStatus
{
    None = 0,
    Active = 1,
    Complete = 2,
    RewardCollected = 3,
    Canceled = 4,
}
