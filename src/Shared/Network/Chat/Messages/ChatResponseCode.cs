/*
 * Lists the results of a request. Undefined is the default when no code was set, and handlers that
 * check the code treat it as failure.
 */
namespace Murvel.Shared.Network.Chat;

public enum ChatResponseCode
{
    Undefined = 0,
    Ok = 1,
    InvalidChannelType = 2,
    FailedToJoinPublicChannel = 3,
    FailedToLeavePublicChannel = 4,
    InvalidChatMessage = 5,
    FailedToPostSystemMessage = 6,
    FailedToPostToPublicChannel = 7,
    FailedToPostToPrivateChannel = 8,
    Muted = 9,
    Denied = 10,
}
