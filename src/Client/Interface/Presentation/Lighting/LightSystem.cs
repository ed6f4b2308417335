using System.Numerics;
using Murvel.Model.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;

namespace Murvel.Client.Interface;

/// <summary>Hands the light of a location to the renderer in each frame. Whoever blends day, night and weather sets its values.</summary>
public sealed class LightSystem : Component
{
    /// <summary>Metres above the feet, and how far the player's light reaches.</summary>
    private const float PlayerLightHeight = 2.5f;
    private const float PlayerLightRange = 11;

    private static readonly PropertyId PlayerLightPosition = "_Mur_PlayerLightPosition";

    [Authored] private SunLight _directLight;

    /// <summary>Metres of sway for a metre of height, over the seconds since a chop.</summary>
    [Authored] private Curve _chopCurve = new(new(0, 0), new(0.08f, 0.06f), new(0.25f, -0.035f), new(0.45f, 0.015f), new(0.7f, 0));

    private bool _inited;
    private double _chopTime = double.NegativeInfinity;
    private Vector3 _chopTargetPos;
    private float _windNoiseScrolling;

    public Transform? PlayerTr { get; set; }

    /// <summary>Counts while there is no <see cref="PlayerTr"/>.</summary>
    public Vector3 PlayerPosition { get; set; }

    public Camera? MainCamera { get; set; }

    public Texture? WindDirMap { get; set; }

    public QualityType QualityLevel { get; set; }

    public float WindIntensity { get; set; } = 1;

    public float SpecularLightMin { get; set; }

    public Color SpecularLightColor { get; set; } = Color.White;

    /// <summary>Of a flash of lightning, on top of the sun.</summary>
    public float LightingIntensity { get; set; }

    public Color DirectLightColor { get; set; } = new(1, 0.95f, 0.84f);

    public float DirectLightIntensity { get; set; } = 1;

    public Color AmbientLightColor { get; set; } = Color.Parse("#9cb4cc");

    public Color WaterEmissionColor { get; set; }

    /// <summary>The light on what faces the ground.</summary>
    public Color ShadeColor { get; set; } = Color.Parse("#80705c");

    public Color FogColor { get; set; } = Color.Parse("#cfe0dd");

    /// <summary>Metres at which it begins and at which it hides all.</summary>
    public Vector2 FogDistance { get; set; } = new(35, 190);

    public float FogScale { get; set; } = 1;

    public Color PlayerLightColor { get; set; } = Color.White;

    public float PlayerLightIntensity { get; set; }

    /// <summary>For the lamps of the scene to follow.</summary>
    public float LightSourcesIntensity { get; set; }

    private PropertyTable Globals => Stage.Rendering.Globals;

    public static void SetFogDistances(RenderWorld rendering, float near, float far) =>
        rendering.Fog = rendering.Fog with { From = near, To = far };

    public void Init()
    {
        Globals.Set(ShaderProperties.GlobalWindDirMapId, WindDirMap);
        _inited = true;
    }

    public void UpdateEnvironmentOrQuality()
    {
        Globals.SetKeyword(ShaderProperties.LOW_KEY, QualityLevel < QualityType.Medium);
        Globals.SetKeyword(ShaderProperties.MEDIUM_KEY, QualityLevel == QualityType.Medium);
        Globals.SetKeyword(ShaderProperties.HIGH_KEY, QualityLevel == QualityType.High);
        Globals.SetKeyword(ShaderProperties.ULTRA_KEY, QualityLevel > QualityType.High);
    }

    /// <summary>The plant at that place shakes.</summary>
    public void Chop(Vector3 chopTargetPos) => (_chopTime, _chopTargetPos) = (Stage.Time.Now, chopTargetPos);

    public void ApplyLight()
    {
        var rendering = Stage.Rendering;
        var player = PlayerTr.Alive() ? PlayerTr.Position : PlayerPosition;
        (_directLight.Color, _directLight.Intensity, _directLight.Enabled) =
            (DirectLightColor, LightingIntensity + DirectLightIntensity, true);
        rendering.Ambient = (AmbientLightColor, ShadeColor);
        rendering.Fog = new Fog(FogColor, FogDistance.X * FogScale, FogDistance.Y * FogScale);
        MainCamera?.Background = FogColor;

        Globals.Set(ShaderProperties.GlobalWindSettingsId, new Vector4(0, _windNoiseScrolling, 0, WindIntensity));
        Globals.Set(ShaderProperties.SpecularLightMinId, SpecularLightMin);
        Globals.Set(ShaderProperties.SpecularLightColorId, SpecularLightColor);
        // Without a direction on the ground, under a sun in the zenith, its own has to do.
        var (sun, ground) = (_directLight.Transform.Forward, _directLight.Transform.Forward with { Y = 0 });
        Globals.Set(ShaderProperties.LightCoordsPlanarId, new Vector4(ground.Length() < float.Epsilon ? sun : ground, 0));
        Globals.Set(ShaderProperties.PlayerLightColorId, PlayerLightColor.ToVector() * PlayerLightIntensity);
        Globals.Set(PlayerLightPosition, new Vector4(player + Vector3.UnitY * PlayerLightHeight, PlayerLightRange));
        Globals.Set(ShaderProperties.ShadeColorId, ShadeColor);
        Globals.Set(ShaderProperties.WaterEmissionColorId, WaterEmissionColor);
        Globals.Set(ShaderProperties.ChopDataId, ChopData(player));
    }

    public void Dispose()
    {
        _inited = false;
        Globals.Remove(ShaderProperties.PlayerLightColorId);
    }

    protected override void OnLateUpdate()
    {
        if (!_inited)
            return;
        _windNoiseScrolling = (_windNoiseScrolling + Stage.Time.Delta * WindIntensity) % 1000;
        ApplyLight();
    }

    /// <summary>A tree sways across the line from the player to it, as the axe swings.</summary>
    private Vector4 ChopData(Vector3 player)
    {
        var way = (_chopTargetPos - player) with { Y = 0 };
        var sway = way.LengthSquared() > 0.1f ? Vector3.Normalize(way) * _chopCurve.At((float)(Stage.Time.Now - _chopTime)) : default;
        return new Vector4(-sway.Z, sway.X, _chopTargetPos.X, _chopTargetPos.Z);
    }
}
