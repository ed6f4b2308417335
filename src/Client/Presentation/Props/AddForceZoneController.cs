using System.Numerics;
using Murvel.Client.Core;

namespace Murvel.Client.Presentation.Props;

/// <summary>Pushes the ragdoll of a character that falls into it.</summary>
public sealed class AddForceZoneController : ControllerBase
{
    /// <summary>An impulse for each body, in the world's axes.</summary>
    public Vector3 Force { get; set; }

    public bool AttachToChunk { get; set; } = true;

    // Awaits CharacterController: listen to the TriggerEventManager while enabled. A character with a ragdoll that enters stops
    // freezing, is attached to its chunk and, unless marked as in a force zone, is marked and pushed; one that leaves is unmarked.
}
