namespace Murvel.Model.Services;

/// <summary>How other players are shown in a location. Times are seconds.</summary>
public sealed class MultiplayerDescription(RawNode node)
{
    public float PingInterval { get; } = node.GetFloat("ping_interval_s");

    public float ResponseTimeout { get; } = node.GetFloat("response_timeout_s");

    public int SendBufferSize { get; } = node.GetInt("send_buffer_size");

    /// <summary>Metres.</summary>
    public float ThresholdRange { get; } = node.GetFloat("threshold_range");

    public float ThresholdRangeSqr => ThresholdRange * ThresholdRange;

    public float TickDelay { get; } = node.GetFloat("tick_delay");

    public float ReconnectTime { get; } = node.GetFloat("reconnect_time");

    // Awaits AvatarDescription: NetAvatar from "net_avatar_id", PetBehaviour from "pet_behaviour"/"behaviour_id".
}
