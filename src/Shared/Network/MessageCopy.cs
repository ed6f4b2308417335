using MessagePack;

namespace Murvel.Shared.Network;

/// <summary>Copies what stands for both sides of a connection, so that neither changes the other's.</summary>
public static class MessageCopy
{
    private static readonly MessagePackSerializerOptions Options = new(MessageFormatters.Instance);

    /// <summary>What would arrive on the other side.</summary>
    public static T Of<T>(T message) => MessagePackSerializer.Deserialize<T>(MessagePackSerializer.Serialize(message, Options), Options);
}
