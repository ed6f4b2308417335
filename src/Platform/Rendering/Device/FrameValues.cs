/*
 * Fills one property table with what shaders need to know about the current camera, and
 * SceneRenderer hands that table to every program it uses. Set writes the values of a view and
 * leaves shadows off; BeginShadows swaps in the matrices of the shadow map, and EndShadows puts
 * the camera's back and switches shadows on. The calls have to come in that order. The table
 * outlives a camera, so whatever one camera sets must be overwritten or removed for the next.
 */
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Rendering;

/// <summary>The shader properties that a camera brings: its place, the sun, the lamps near it.</summary>
internal sealed class FrameValues
{
    private const int MaxLights = 8;

    private static readonly PropertyId WorldToClip = "_WorldToClip";
    private static readonly PropertyId ClipToWorld = "_ClipToWorld";
    private static readonly PropertyId Eye = "_Eye";
    private static readonly PropertyId PictureSize = "_PictureSize";
    private static readonly PropertyId Time = "_BrkTime";
    private static readonly PropertyId SunDirection = "_SunDirection";
    private static readonly PropertyId SunColor = "_SunColor";
    private static readonly PropertyId SkyLight = "_SkyLight";
    private static readonly PropertyId GroundLight = "_GroundLight";
    private static readonly PropertyId ShadowOpacity = "_ShadowOpacity";
    private static readonly PropertyId WorldToShadow = "_WorldToShadow";
    private static readonly PropertyId ShadowTexel = "_ShadowTexel";
    private static readonly PropertyId ShadowTexture = "_MainLightShadowmapTexture";
    private static readonly PropertyId LightCount = "_PointLightCount";
    private static readonly PropertyId Lights = "_PointLights";
    private static readonly PropertyId LightColors = "_PointLightColors";
    private static readonly PropertyId NoiseMap = "_NoiseMap";
    private static readonly PropertyId DissolveMask = "_NoiseDissolveMask";
    private static readonly PropertyId Reflection = "_ReflectionTex";
    private static readonly PropertyId ReflectionBound = "_ReflectionTexBound";
    private static readonly PropertyId FogParam = "_FogParam";

    /// <summary>
    /// Reused for every camera. Entries from the lamp count onwards are left from earlier ones, so
    /// only the count tells which are valid.
    /// </summary>
    private readonly Vector4[] _lights = new Vector4[MaxLights];
    private readonly Vector4[] _lightColors = new Vector4[MaxLights];
    private readonly List<PointLight> _sorted = [];

    /// <summary>
    /// Made once and before any Set, which falls back on it when the globals bring no dissolve
    /// mask.
    /// </summary>
    public FrameValues() => Table.Set(NoiseMap, NoiseTexture.Make());

    public PropertyTable Table { get; } = new();

    public void Set(Stage stage, Camera camera, int width, int height)
    {
        var world = stage.Rendering;
        SetView(camera.Projection * camera.WorldToCamera);
        Table.Set(Eye, new Vector4(camera.Eye, 1));
        Table.Set(PictureSize, new Vector4(width, height, 0, 0));
        // A global value goes before the stage's clock. The remainder applies to both: 3725
        // seconds arrive as 125, and the time jumps back to 0 once an hour.
        Table.Set(Time, world.Globals.GetFloat(Time, (float)stage.Time.RealNow) % 3600);
        Table.Set(DissolveMask, world.Globals.GetTexture(DissolveMask) ?? Table.GetTexture(NoiseMap));
        var sun = world.Sun;
        // Without a sun the direction still has length one, straight down, while the colour of
        // zero takes its light away.
        Table.Set(SunDirection, new Vector4(sun?.Transform.Forward ?? -Vector3.UnitY, 0));
        Table.Set(SunColor, sun is null ? default : ToLight(sun.Color, sun.Intensity));
        Table.Set(SkyLight, ToLight(world.Ambient.Sky, 1));
        Table.Set(GroundLight, ToLight(world.Ambient.Ground, 1));
        // Stays 0 unless EndShadows follows; otherwise a camera without shadows would keep the
        // opacity of the one before it.
        Table.Set(ShadowOpacity, 0);
        // A value set for a camera without fog would stay in the table, so it is taken out again
        // for one that sees fog.
        if (camera.SeesFog)
            Table.Remove(FogParam);
        else
            Table.Set(FogParam, Vector4.UnitY);
        SetReflection(world, camera);
        SetLights(world, camera);
    }

    /// <summary>From here on the map itself is drawn.</summary>
    public void BeginShadows(ShadowMap map) => SetView(map.WorldToClip);

    /// <summary>
    /// Call it once the map is drawn: the scene needs the camera's matrices again, and only now is
    /// there a depth texture worth reading.
    /// </summary>
    public void EndShadows(ShadowMap map, float strength, Camera camera)
    {
        SetView(camera.Projection * camera.WorldToCamera);
        Table.Set(ShadowOpacity, strength);
        Table.Set(WorldToShadow, map.WorldToMap);
        Table.Set(ShadowTexel, map.Texel);
        Table.Set(ShadowTexture, map.Depth);
    }

    /// <summary>
    /// A cubic that comes close to the sRGB curve: 0 stays 0, 0.5 becomes about 0.215 and 1 stays
    /// 1. The intensity multiplies the fourth part too, and the colour's own alpha is dropped.
    /// </summary>
    private static Vector4 ToLight(Color color, float intensity)
    {
        return new Vector4(Linear(color.R), Linear(color.G), Linear(color.B), 1) * intensity;

        static float Linear(float part) => part * (part * (part * 0.305306011f + 0.682171111f) + 0.012522878f);
    }

    /// <summary>
    /// Both matrices change together, so a shader that goes back from clip space to the world
    /// matches the view being drawn.
    /// </summary>
    private void SetView(in Matrix worldToClip)
    {
        Table.Set(WorldToClip, worldToClip);
        Table.Set(ClipToWorld, worldToClip.Inverse());
    }

    // The reflection was drawn for the screen; the camera that draws it must not read it.
    private void SetReflection(RenderWorld world, Camera camera)
    {
        // Null and the cleared keyword are written as well, or the reflection of an earlier camera
        // would remain.
        var reflection = camera.Target is null ? world.Globals.GetTexture(Reflection) : null;
        Table.Set(Reflection, reflection);
        Table.SetKeyword(ReflectionBound, reflection is not null);
    }

    /// <summary>Each lamp costs every pixel some work, so only those count whose light is seen.</summary>
    private void SetLights(RenderWorld world, Camera camera)
    {
        var frustum = camera.Frustum;
        _sorted.Clear();
        foreach (var light in world.PointLights)
        {
            if (frustum.Touches(new Vector4(light.Transform.Position, light.Range)))
                _sorted.Add(light);
        }

        // Up to eight lamps all fit, so their order doesn't matter. With more, those nearest to a
        // point in the middle of the view win, half the shadow focus away, rather than those
        // nearest to the camera itself.
        if (_sorted.Count > MaxLights)
            SortByDistance(camera.ViewportToWorld(0.5f, 0.5f, camera.ShadowReach.Focus / 2));
        var count = Math.Min(_sorted.Count, MaxLights);
        for (var i = 0; i < count; i++)
        {
            _lights[i] = new Vector4(_sorted[i].Transform.Position, _sorted[i].Range);
            _lightColors[i] = ToLight(_sorted[i].Color, _sorted[i].Intensity);
        }
        Table.Set(LightCount, count);
        Table.Set(Lights, _lights);
        Table.Set(LightColors, _lightColors);
    }

    /// <summary>
    /// Squared distances sort like the distances themselves and save the roots.
    /// </summary>
    private void SortByDistance(Vector3 eye) => _sorted.Sort((a, b) =>
        Vector3.DistanceSquared(a.Transform.Position, eye).CompareTo(Vector3.DistanceSquared(b.Transform.Position, eye)));
}
