namespace Murvel.Shared.Network.Dialog;

/// <summary>Receives every message that a connection delivers.</summary>
public interface IClientMessageProcessor
{
    void ConvertMessage(BaseMessage message);
}
