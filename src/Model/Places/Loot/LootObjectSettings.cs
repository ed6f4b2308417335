using System.Numerics;
using Murvel.Model.Characters;

namespace Murvel.Model.Places;

/// <summary>All that is needed to create one loot object.</summary>
public sealed class LootObjectSettings
{
    public required LootObjectDescription Description { get; init; }

    /// <summary>Null asks for a new one.</summary>
    public string? InstanceId { get; init; }

    public bool InitialPlaceToLocation { get; init; }

    public bool UseLivePoolTemplateObject { get; init; }

    public Vector3 Position { get; init; }

    public Vector3 RotationEuler { get; init; }

    public Vector3 Scale { get; init; }

    public SnapMode SnapMode { get; init; }

    /// <summary>Which of the description's looks the object has.</summary>
    public int PrefabIndex { get; init; }

    public BehaviourDescription? CustomBehaviour { get; init; }
}
