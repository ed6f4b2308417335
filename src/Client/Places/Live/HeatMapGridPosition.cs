using System.Numerics;

namespace Murvel.Client.Places;

/// <summary>Warms the cells around the player; it does nothing in a location without a heat map.</summary>
public sealed class HeatMapGridPosition(HeatMap? heatMap, int radius) : GridPosition
{
    /// <summary>In cells.</summary>
    public int Radius => radius;

    public int TableIndex { get; internal set; } = -1;

    public override void SetPosition(Vector3 position) => heatMap?.UpdateHeatMapGridPosition(this, position);

    /// <summary>The stamps stay.</summary>
    public override void Reset()
    {
    }
}
