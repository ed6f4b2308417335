/*
 * Turns optional inputs into one complete LootObjectSettings. ProduceSettings gathers the values
 * from getters that can also be called alone. Where a value has several sources, the first that
 * isn't null wins, and a neutral default such as Vector3.One for the scale ends the chain. The
 * description has no default, so its absence throws.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>
/// Makes the settings of a loot object: explicit values first, then those of the generated item, then the pool template's.
/// </summary>
public sealed class LootObjectSettingsProvider
{
    /// <summary>
    /// Stands for no choice, since 0 is a real index: 0 picks the first prefab, -1 has one drawn.
    /// </summary>
    private const int AnyPrefab = -1;

    public required World World { get; init; }

    public string? InstanceId { get; init; }

    public LootObjectDescription? LootObjectDescription { get; init; }

    public Vector3? Position { get; init; }

    public Vector3? RotationEuler { get; init; }

    public Vector3? Scale { get; init; }

    public SnapMode? SnapMode { get; init; }

    public int PrefabIndex { get; init; } = AnyPrefab;

    public BehaviourDescription? CustomBehaviour { get; init; }

    public ItemGenResult? ItemGenResult { get; init; }

    public LocationLivePoolTemplateObject? LocationLivePoolTemplateObject { get; init; }

    public SpawnParameters? SpawnParameters { get; init; }

    /// <summary>
    /// With no prefab given, two calls can differ in PrefabIndex, so keep the result rather than
    /// produce it twice. A null InstanceId passes through, and CreateLootObject generates one when
    /// it builds the object itself.
    /// </summary>
    public LootObjectSettings ProduceSettings() => new()
    {
        InstanceId = InstanceId,
        InitialPlaceToLocation = GetInitialPlaceToLocation(),
        UseLivePoolTemplateObject = GetUseLivePoolTemplateObject(),
        Description = GetLootObjectDescription(),
        Position = GetPosition(),
        RotationEuler = GetRotationEuler(),
        Scale = GetScale(),
        SnapMode = GetSnapMode(),
        PrefabIndex = GetPrefabIndex(),
        CustomBehaviour = GetCustomBehaviour(),
    };

    /// <summary>An object that is made for the pool waits there.</summary>
    public bool GetInitialPlaceToLocation() => LocationLivePoolTemplateObject is null;

    /// <summary>
    /// Also false when there are no spawn parameters.
    /// </summary>
    public bool GetUseLivePoolTemplateObject() => SpawnParameters is { UseLivePoolTemplateObject: true };

    /// <summary>
    /// An explicit description wins even if the generated item names another kind; the template's
    /// counts only when both are missing.
    /// </summary>
    public LootObjectDescription GetLootObjectDescription() =>
        LootObjectDescription
        ?? (ItemGenResult is { } item ? World.References.LootObjects[item.GenItem.ItemId] : null)
        ?? LocationLivePoolTemplateObject?.LootObjectDescription
        ?? throw new InvalidOperationException("LootObjectDescription is not provided.");

    /// <summary>
    /// The pool template has no say here: with neither a position nor a generated item, the result
    /// is the origin.
    /// </summary>
    public Vector3 GetPosition() =>
        Position ?? (ItemGenResult is { } item ? SpawnParameters.PositionOf(item, SpawnParameters) : Vector3.Zero);

    public Vector3 GetRotationEuler() =>
        RotationEuler ?? (ItemGenResult is { } item ? SpawnParameters.RotationOf(item, SpawnParameters, World) : Vector3.Zero);

    public Vector3 GetScale() => Scale ?? ItemGenResult?.Scale ?? Vector3.One;

    public SnapMode GetSnapMode() => SnapMode ?? ItemGenResult?.GenItem.SnapMode ?? default;

    /// <summary>Drawn anew each time, unless it was given.</summary>
    public int GetPrefabIndex() =>
        PrefabIndex == AnyPrefab ? World.Randoms.EngineRange(0, GetLootObjectDescription().Prefabs.Count) : PrefabIndex;

    /// <summary>
    /// An item that isn't a LootGenItem, or whose behaviour id is empty, falls through to the
    /// template. The result may be null; LootObjectModel.SetBehaviour then keeps the behaviour it
    /// has.
    /// </summary>
    public BehaviourDescription? GetCustomBehaviour() =>
        CustomBehaviour
        ?? FindBehaviour((ItemGenResult?.GenItem as LootGenItem)?.BehaviourId)
        ?? FindBehaviour(LocationLivePoolTemplateObject?.BehaviourId);

    private BehaviourDescription? FindBehaviour(string? id) => string.IsNullOrEmpty(id) ? null : World.References.Behaviours[id];
}
