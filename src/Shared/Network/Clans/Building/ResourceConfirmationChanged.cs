/*
 * Joins building states with the settled delivery numbers, so that a receiver gets both in one
 * message.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class ResourceConfirmationChanged
{
    /// <summary>By building index.</summary>
    [Key(0)] public IEnumerable<KeyValuePair<string, List<BuildingState>>>? BuildingStates;

    /// <summary>
    /// Lists refunded and confirmed deliveries apart from each other.
    /// </summary>
    [Key(1)] public ResourceConfirmationData? ConfirmationData;
}
