namespace Murvel.Model.Story;

/// <summary>What became of the player's last question.</summary>
public enum AIChatRequestStatus
{
    Empty = 0,
    WaitingForResponse = 1,
    ResponseSuccess = 2,
    ResponseFail = 3,
    RequestLimit = 4,
}
