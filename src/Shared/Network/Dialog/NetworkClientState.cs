/*
 * Names the stages of a connection; NetworkClient works out the reported one from its link.
 */
namespace Murvel.Shared.Network.Dialog;

public enum NetworkClientState
{
    Disconnect = 0,
    Connecting = 1,
    Connected = 2,
    WaitConnectionApprove = 3,
    Error = 4,
}
