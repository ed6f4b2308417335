/*
 * Overwrites the shaders' global values with neutral ones, so that nothing set for one location
 * shows in the next scene drawn.
 */
using System.Numerics;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

public static class GlobalShaderParamsUtils
{
    /// <summary>Takes back what a location has told the shaders: no fog, no reflections, no wind, no borders.</summary>
    public static void ResetGlobalShaderParams(this RenderWorld rendering)
    {
        var (globals, everywhere) = (rendering.Globals, new Vector4(0, 0, 9999, 9999));
        // Fog begins only at 99998, far beyond ordinary viewing distances.
        rendering.Fog = new Fog(Color.White, 99998, 99999);
        rendering.SetKeyword(ShaderProperties.REFLECTION_WATER_KEY, false);
        rendering.SetKeyword(ShaderProperties.REFLECTION_TERRAIN_KEY, false);
        globals.Set(ShaderProperties.GlobalWindSettingsId, -Vector4.UnitX);
        globals.Set(ShaderProperties.HeightMapDataId, new Vector4(0, 0, -1, -1));
        globals.Set(ShaderProperties.LeaveBorders, everywhere);
        globals.Set(ShaderProperties.BorderRectId, everywhere);
        // An enabled LeavesSeeThroughController writes its own radii again at its next late
        // update.
        globals.Set(ShaderProperties.LeavesSeeThroughRadiusNearPlayer, 0);
        globals.Set(ShaderProperties.LeavesSeeThroughRadiusNearCamera, 0);
    }
}
