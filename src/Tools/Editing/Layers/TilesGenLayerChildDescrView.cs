using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>A kind of tile. Numbers and chance count only where the layer has a limit.</summary>
[TypeKey<GenNodeComponentDescrView>("tiles_ch")]
public sealed class TilesGenLayerChildDescrView : GenLayerChildDescrView
{
    [DescrKey("min", Always = true)]
    public int Min { get; set; }

    [DescrKey("max", Always = true)]
    public int Max { get; set; }

    [DescrKey("chance", Always = true)]
    public float Chance { get; set; }

    /// <summary>In cells.</summary>
    [DescrKey("avoid_repetition_radius")]
    public int AvoidRepetitionRadius { get; set => field = Math.Max(value, 0); }
}
