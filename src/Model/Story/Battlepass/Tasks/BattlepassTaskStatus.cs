namespace Murvel.Model.Story;

/// <summary>The states of a task that behaviour scripts ask about; a collected task is also completed.</summary>
public enum BattlepassTaskStatus
{
    Active = 0,
    Completed = 1,
    RewardCollected = 2,
}
