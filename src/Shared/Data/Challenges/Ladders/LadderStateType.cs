namespace Murvel.Shared.Data;

/// <summary>What a ladder means to the player now.</summary>
public enum LadderStateType
{
    Undefined = 0,
    Preview = 1,
    Qualification = 2,
    Participation = 3,
    Complete = 4,
    History = 5,
}
