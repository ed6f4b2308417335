/*
 * Carries resolved values to ResourceObjectModel: Init reads the placement, prefab, time and loot,
 * while ReapplyOverridesFromSettings reads only the placement.
 */
using System.Numerics;
using Murvel.Model.Items;

namespace Murvel.Model.Places;

/// <summary>Everything that is needed to create a resource object.</summary>
public sealed class ResourceObjectSettings
{
    /// <summary>Null to have one generated.</summary>
    public string? InstanceId { get; set; }

    public bool InitialPlaceToLocation { get; set; }
    public bool UseLivePoolTemplateObject { get; set; }
    public required ResourceObjectDescription Description { get; set; }
    public Vector3 Position { get; set; }

    /// <summary>Degrees.</summary>
    public Vector3 RotationEuler { get; set; }

    public Vector3 Scale { get; set; } = Vector3.One;
    public SnapMode SnapMode { get; set; }
    public int PrefabIndex { get; set; } = -1;
    /// <summary>
    /// Null adds nothing; Init puts these after the stacks that the description itself supplies.
    /// </summary>
    public IReadOnlyList<IInventoryStack>? LootInventory { get; set; }
    /// <summary>
    /// Stored by Init only if the description's ExpireTime is above 0.
    /// </summary>
    public double TsNow { get; set; }
}
