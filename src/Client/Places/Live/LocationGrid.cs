using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>
/// Cells of 10 m over a location, which know what stands in them and how often it has to think: on the fast metronome near the
/// player, on the slow one around, and not at all elsewhere.
/// </summary>
public sealed partial class LocationGrid
{
    public const int SlowExecutionValue = 1;
    public const int FastExecutionValue = 100;

    private readonly OnPoint _addToCell;
    private SceneObjectGridCell?[] _table = [];
    private int[] _executionLayer = [];
    private Engine? _engine;
    private int _addedValue;

    public LocationGrid() => _addToCell = AddToCell;

    /// <summary>Without cells before <see cref="Setup(LocationModel, GameManager)"/> and after <see cref="Free"/>.</summary>
    public SpaceTransform SpaceTransform { get; private set; } = NoCells;

    /// <summary>Only locations whose population follows the player have one.</summary>
    public HeatMap? LocationLiveHeatMap { get; private set; }

    private static SpaceTransform NoCells => new(Vector2.Zero, LocationDescription.ChunkScale, 0, 0);

    public void Setup(LocationModel location, GameManager manager)
    {
        Setup(location.Description.ChunksGridSpaceTransform,
            manager.Engine ?? throw new InvalidOperationException("The game has no engine yet."));
        if (location.Live is { Description: { ActivateHeatMap: true } heat } live)
            LocationLiveHeatMap = new HeatMap(live.LiveCells.SpaceTransform, heat.HeatMapGenerationSize, heat.HeatMapLifeTimeAmount);
    }

    public void Setup(SpaceTransform cells, Engine engine)
    {
        (SpaceTransform, _engine) = (cells, engine);
        _executionLayer = new int[cells.GridSizeX * cells.GridSizeY];
        // All at once, so that walking into a new cell allocates nothing.
        _table = [.. Enumerable.Range(0, _executionLayer.Length).Select(static index => new SceneObjectGridCell(index))];
    }

    public void Free() => (SpaceTransform, _table, _executionLayer, _engine, LocationLiveHeatMap) = (NoCells, [], [], null, null);

    /// <summary>Null outside the grid.</summary>
    public SceneObjectGridCell? GetOrCreateGridCell(Vector3 position) =>
        SpaceTransform.IsSpaceInGrid(position.X, position.Z, out var index) ? _table[index] : null;

    /// <param name="radius">In cells.</param>
    public ExecutionGridPosition CreateFastExecutionPosition(int radius) => new(this, radius, FastExecutionValue);

    /// <inheritdoc cref="CreateFastExecutionPosition"/>
    public ExecutionGridPosition CreateSlowExecutionPosition(int radius = 0) => new(this, radius, SlowExecutionValue);

    public HeatMapGridPosition CreateLocationLiveHeatMapGridPosition(int radius) => new(LocationLiveHeatMap, radius);

    public CharacterSceneObjectGridPosition CreateCharacterPosition(GameCharacterController character) => new(this, character);

    public ResourceObjectCategorizedGridPosition CreateResourceObjectPosition(LocationResourceController resource) => new(this, resource);

    public UseTargetCategorizedGridPosition CreateUseTargetPosition(IUseTargetController useTarget) => new(this, useTarget);

    public FollowerGridPosition CreateFollowerPosition(IMetronomeFollower follower) => new(this, follower);

    public CyclesMetronome? GetMetronome(int tableIndex) => _executionLayer.AsSpan() is var values && (uint)tableIndex < values.Length
        ? values[tableIndex] switch { >= FastExecutionValue => _engine?.FastMetronome, > 0 => _engine?.SlowMetronome, _ => null }
        : null;

    /// <summary>-1 outside the grid.</summary>
    public int GetExecutionLayerValue(int column, int row) =>
        SpaceTransform.IsIndexInGrid(column, row, out var index) ? _executionLayer[index] : -1;

    internal void AddExecution(int column, int row, int radius, int value)
    {
        // Whoever wakes up may move a source of its own.
        (var outer, _addedValue) = (_addedValue, value);
        PathTools.RasterizeCircleFill(column, row, radius, _addToCell);
        _addedValue = outer;
    }

    private void AddToCell(int column, int row)
    {
        if (!SpaceTransform.IsIndexInGrid(column, row, out var index))
            return;
        var before = GetMetronome(index);
        _executionLayer[index] += _addedValue;
        if (GetMetronome(index) == before || _table[index] is not { } cell)
            return;
        for (var slot = 0; slot < cell.SceneObjects.Count; slot++)
            cell.SceneObjects.GetItem(slot)?.SetMetronome(GetMetronome(index));
    }
}
