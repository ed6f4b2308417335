using System.Numerics;
using Murvel.Client.Places;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>On or above the colliders of a floor, a bridge or a rock: what it is made of. Elsewhere the terrain decides.</summary>
public sealed class WalkableSurface : Component
{
    /// <summary>The red of the terrain's map times this is the kind of ground.</summary>
    private const int StepFxMapScale = 20;

    public WalkableSurfaceType SurfaceType { get; set; } = WalkableSurfaceType.Floor;

    /// <summary>For hand-made ground: the map of the location's terrain holds the kinds.</summary>
    public bool ByStepFxMap { get; set; }

    /// <summary>Audio views that replace the walker's own step sounds.</summary>
    public string[] StepAudioNames { get; set; } = [];

    public WalkableSurfaceType SampleLayer(BaseTerrain? terrain, Vector3 position)
    {
        if (!ByStepFxMap)
            return SurfaceType;

        if (terrain is null)
        {
            Stage.Log.Warning("terrain == null", this);
            return WalkableSurfaceType.GrassDry;
        }

        var type = (WalkableSurfaceType)MathF.Round(terrain.SampleStepFxMap(position).X * StepFxMapScale);
        if (Enum.IsDefined(type))
            return type;

        Stage.Log.Warning("couldn't decode a surface type. Try to set up terrain materials and re-bake terrain maps", this);
        return WalkableSurfaceType.GrassDry;
    }
}
