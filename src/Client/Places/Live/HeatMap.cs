using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>Remembers where the player has been lately. It ages with the new ground that they discover, not with time.</summary>
public sealed class HeatMap
{
    private readonly SpaceTransform _cells;
    private readonly int _generationSize;
    private readonly int _lifeTimeAmount;
    private readonly OnPoint _stamp;

    /// <summary>For each cell the generation in which it was last stamped.</summary>
    private readonly int[] _values;
    private int _stampedInGeneration;
    private int _heatingAge;

    /// <param name="generationSize">A generation ends once it has stamped more cells than this.</param>
    /// <param name="lifeTimeAmount">The generations for which a stamp stays warm.</param>
    public HeatMap(SpaceTransform cells, int generationSize, int lifeTimeAmount)
    {
        (_cells, _generationSize, _lifeTimeAmount, _stamp) = (cells, generationSize, lifeTimeAmount, Stamp);
        _values = new int[cells.GridSizeX * cells.GridSizeY];
        _heatingAge = lifeTimeAmount + 1;
    }

    /// <summary>With the middle of a cell that was stamped for the first time in a generation.</summary>
    public event Action<Vector3>? OnHeatActivationRegistered;

    /// <summary>1 for ground stamped in this generation, down to 0 for what is cold.</summary>
    public double GetHeatTempo(Vector3 position) => _cells.IsSpaceInGrid(position.X, position.Z, out var index)
        ? Math.Max(0, 1 - (double)(_heatingAge - _values[index]) / Math.Max(1, _lifeTimeAmount))
        : 0;

    public void UpdateHeatMapGridPosition(HeatMapGridPosition position, Vector3 worldPosition)
    {
        var (column, row) = _cells.DescribeSpace(worldPosition.X, worldPosition.Z);
        var index = _cells.IsIndexInGrid(column, row, out var inGrid) ? inGrid : -1;
        if (index == position.TableIndex)
            return;
        position.TableIndex = index;
        PathTools.RasterizeCircleFill(column, row, position.Radius, _stamp);
        if (_stampedInGeneration > _generationSize)
            (_stampedInGeneration, _heatingAge) = (0, _heatingAge + 1);
    }

    private void Stamp(int column, int row)
    {
        if (!_cells.IsIndexInGrid(column, row, out var index) || _values[index] == _heatingAge)
            return;
        _values[index] = _heatingAge;
        _stampedInGeneration++;
        try
        {
            OnHeatActivationRegistered?.Invoke(_cells.DescribeIndexCenter(column, row).ToV3(0));
        }
        catch (Exception error)
        {
            GameLog.Error("A listener of the heat map failed", error);
        }
    }
}
