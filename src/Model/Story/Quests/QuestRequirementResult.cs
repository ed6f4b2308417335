namespace Murvel.Model.Story;

/// <summary>Why a quest can't be taken or handed in.</summary>
public enum QuestRequirementResult
{
    Ok = 0,
    BpLevel = 1,
    FullInventory = 2,
    VipLock = 3,
    Other = 4,
}
