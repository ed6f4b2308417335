using ProtoBuf.Meta;

namespace Murvel.Shared.Network.Dialog;

/// <param name="MaxMessageSize">Bytes.</param>
/// <param name="MaxMessagesPerTick">What the network brings beyond this waits for the next update.</param>
/// <param name="SerializerTypeModel">Knows the application's messages.</param>
/// <param name="Time">Tells how long the server is silent.</param>
public sealed record NetworkClientSettings(int MaxMessageSize, int MaxMessagesPerTick, TypeModel SerializerTypeModel, TimeProvider Time)
{
    /// <summary>Connects to nobody.</summary>
    public bool IsMockValidationServer { get; init; }
}
