/*
 * Reads the network timings, buffer size and range for showing other players, and looks up their
 * avatar and pet behaviour. The lookups run during construction, so the references must already
 * hold both.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>How other players are shown in a location. Times are seconds.</summary>
public sealed class MultiplayerDescription(RawNode node, References references)
{
    public float PingInterval { get; } = node.GetFloat("ping_interval_s");

    public float ResponseTimeout { get; } = node.GetFloat("response_timeout_s");

    public int SendBufferSize { get; } = node.GetInt("send_buffer_size");

    /// <summary>Metres.</summary>
    public float ThresholdRange { get; } = node.GetFloat("threshold_range");

    /// <summary>
    /// For comparing with a squared distance, which spares the root: a range of 20 gives 400.
    /// </summary>
    public float ThresholdRangeSqr => ThresholdRange * ThresholdRange;

    public float TickDelay { get; } = node.GetFloat("tick_delay");

    public float ReconnectTime { get; } = node.GetFloat("reconnect_time");

    /// <summary>The creature type of other players.</summary>
    public AvatarDescription NetAvatar { get; } = references.Avatars[node.GetString("net_avatar_id")];

    /// <summary>
    /// The id lies one level down, inside the pet_behaviour node.
    /// </summary>
    public BehaviourDescription PetBehaviour { get; } =
        references.Behaviours[node.GetNode("pet_behaviour").GetString("behaviour_id")];
}
