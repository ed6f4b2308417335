using ProtoBuf.Meta;

namespace Murvel.Shared.Network.Dialog;

/// <param name="MaxMessageSize">Bytes.</param>
/// <param name="MaxMessagesPerTick">What the network brings beyond this waits for the next update.</param>
/// <param name="SerializerTypeModel">Knows the application's messages.</param>
public sealed record NetworkClientSettings(int MaxMessageSize, int MaxMessagesPerTick, TypeModel SerializerTypeModel)
{
    /// <summary>Connects to nobody.</summary>
    public bool IsMockValidationServer { get; init; }
}
