using Murvel.Model.Core;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Places;

/// <summary>A point of a location at which the player arrives.</summary>
public sealed class NavigationMapEntranceDescription(string id, RawNode node) : Description(id)
{
    public Version Version { get; } = new(node.GetString("version"));

    public bool IsTeleport { get; } = node.GetBool("is_teleport");

    /// <summary>The player can't be hurt for a moment after arriving.</summary>
    public bool WithInvincibility { get; } = node.GetBool("with_invincibility");

    /// <summary>It must have been found before it can be teleported to.</summary>
    public bool RequireUnlock { get; } = node.GetBool("require_unlock");

    public bool UseEntranceObjectAsTeleportEntry { get; } = node.GetBool("use_entrance_object_as_teleport_entry");
}
