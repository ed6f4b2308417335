using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>The timing of the connection to the clan server, in seconds.</summary>
public sealed class ClanNetworkDescription(RawNode node)
{
    public float TickDelay { get; } = node.GetFloat("tick_delay");

    public float PingDelay { get; } = node.GetFloat("ping_delay");

    /// <summary>How long a request waits for its reply.</summary>
    public float AliveTimeout { get; } = node.GetFloat("alive_timeout");

    public float ReconnectTime { get; } = node.GetFloat("reconnect_time");

    /// <summary>Bytes.</summary>
    public int MaxSendBufferSize { get; } = node.GetInt("max_send_buffer_size");
}
