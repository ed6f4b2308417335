/*
 * Runs the light of a scene: once set up, it turns the current weather data, the next one and the
 * hour into values for the light, shadow and reflection systems on each late update. One of the
 * public Init overloads comes first and stores the manager, on which the rest depends; nothing is
 * lit until SetLightData has supplied a LightData. The other parts of the class start and advance
 * transitions by changing LightData, _nextLightData and the progress between them, and
 * ApplyLightData only reads these. Dispose releases the systems and clears the manager, which
 * stops the updates.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Company;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Lights a location by the hour and the weather, and blends from one weather's light to the next.</summary>
public sealed partial class SunLightSystem : ControllerBase, IBattlePart
{
    /// <summary>Metres above level ground at which wet terrain mirrors.</summary>
    private const float ReflectionOffsetForTerrain = 0.07f;

    /// <summary>Seconds after entering or leaving a closed volume before which the light doesn't blind.</summary>
    private const float BlindFactorWaitTime = 7;

    private const float DefaultHour = 9;

    /// <summary>The sun stays where it was when the scene began.</summary>
    [Authored] private bool _fixSunDir;
    [Authored] private ShadowsSystem _shadowsSystem;
    [Authored] private ForestAmbientShadowsSystem _forestAmbientShadowsSystem;
    [Authored] private ReflectionSystem? _reflectionSystem;
    [Authored] private Transform _dirLightTr;
    [Authored] private LightingEffect? _lightingEffect;

    /// <summary>Shapes the blinding over a transition, from 0 to 1.</summary>
    [Authored] private Curve _blindEyeCurve = new(new CurveKey(0, 0), new CurveKey(0.3f, 1), new CurveKey(1, 0));

    /// <summary>Those of the clan's buildings.</summary>
    private readonly List<DefenceSpotlight> _defenceSpotlights = [];

    /// <summary>
    /// Doubles as the sign that Init has run: while it is null, OnLateUpdate and Dispose return at
    /// once.
    /// </summary>
    private GameManager? _manager;
    /// <summary>
    /// Stays null in a scene set up with a single light. There the x-ray is not drawn, FogScale is
    /// not passed on and AddWeatherEffect ignores what it is given.
    /// </summary>
    private BattleController? _battle;
    /// <summary>
    /// Read in place of the running hour for the sun's direction when _fixSunDir is set; colours
    /// still follow the clock.
    /// </summary>
    private float _initTimeHours;
    private bool _xrayEnabled = true;

    [Authored] public LightSystem LightSystem { get; private set; }

    /// <summary>Pushes the fog back as the camera moves away.</summary>
    [NotAuthored] public float FogScale { get; set; } = 1;

    /// <summary>
    /// Keeps its last value while the manager has no player, so the weather anchor stays there too.
    /// </summary>
    [NotAuthored] public Vector3 PlayerPosition { get; private set; }

    public bool LocationHasShadows => _shadowsSystem.ShadowsEnabled;

    /// <summary>
    /// Also false when the scene has no reflection system, since the pattern doesn't match null.
    /// </summary>
    public bool LocationHasReflection => _reflectionSystem is { EnvReflection: not EnvReflection.None };

    /// <summary>
    /// Falls back to DefaultHour without a manager or a day and night time, so it can be read
    /// before Init.
    /// </summary>
    public float Hour => _manager?.DayNightTimeManager.DayNightTime?.CurrentTime ?? DefaultHour;

    /// <summary>
    /// Takes the strongest channel of the summed light. Direct (0.5, 0.4, 0.2) and ambient (0.1,
    /// 0.3, 0.1) give 0.6, 0.7 and 0.3, hence 0.7. SetLightDataPartlyLerp compares two such values
    /// to find how much brighter the new light is.
    /// </summary>
    public static float GetBrightness(Color direct, Color ambient) =>
        Math.Max(direct.R + ambient.R, Math.Max(direct.G + ambient.G, direct.B + ambient.B));

    public void Init(BattleController battle)
    {
        // Must be set before the loop below: AddWeatherEffect returns early without a battle, and
        // the camera's effects would be lost.
        _battle = battle;
        var hasShadows = battle.WeatherController.WarmUpWeatherAssetsAndCheckShadows(battle.Location.Description.LocationWeather);
        foreach (var effect in _cameraWeatherEffects)
            AddWeatherEffect(effect);
        Init(battle.Manager, battle.CameraSystemController.LocationCamera, hasShadows, battle.Location);
    }

    /// <summary>For a scene that is no location, and has one light instead of a weather.</summary>
    public void Init(GameManager manager, Camera camera, SunLightSystemData light)
    {
        // Goes before SetLightData, because SwitchVolume needs the manager and would otherwise
        // create no grading volume.
        Init(manager, camera, light.HasShadows(), location: null);
        SetLightData(light, 0);
    }

    private void Init(GameManager manager, Camera camera, bool hasShadows, LocationModel? location)
    {
        _manager = manager;
        // Hour reads the manager, so this must follow the assignment above; before it, the result
        // would be DefaultHour.
        _initTimeHours = Hour;
        LightSystem.MainCamera = camera;
        _reflectionSystem?.ViewCamera = camera;
        LightSystem.Init();
        _shadowsSystem.Init();
        _shadowsSystem.SetShadowsEnabledFromLightSettings(hasShadows);
        _forestAmbientShadowsSystem.Init();
        if (location is not null)
            InitReflection(location);
        var quality = _manager.QualityManager;
        // Called once by hand, since the listeners below only answer later changes.
        UpdatePerSettingsChanged();
        Listen(quality, nameof(quality.OnQualityChanged), UpdatePerSettingsChanged);
        Listen(quality, nameof(quality.TargetFpsChanged), UpdatePerSettingsChanged);
    }

    /// <summary>From now on lightning may flash.</summary>
    public void InitLighting() => _lightingEffect?.Start(Stage.Time.Now);

    public void SetShadowsEnabled(bool enable) => _shadowsSystem.SetShadowsEnabled(enable);

    public void On3dRenderEnabled(bool enable)
    {
        _reflectionSystem?.On3dRenderEnabled(enable);
        _xrayEnabled = enable;
    }

    public float GetCurrentLightBrightness() => GetBrightness(LightSystem.DirectLightColor, LightSystem.AmbientLightColor);

    public void AddSpotLight(DefenceSpotlight light) => _defenceSpotlights.Add(light);

    public void RemoveSpotlight(DefenceSpotlight light) => _defenceSpotlights.Remove(light);

    /// <summary>They light the roofs, and would shine through into the rooms.</summary>
    public void SetSpotLightsActive(bool active) => _defenceSpotlights.ForEach(light => light.SetLightActive(active));

    public void Dispose()
    {
        // Makes a second call, or one without Init, do nothing.
        if (_manager is null)
            return;
        EndListening();
        _weatherEffects.Clear();
        LightSystem.Dispose();
        _shadowsSystem.Dispose();
        _forestAmbientShadowsSystem.Dispose();
        _reflectionSystem?.Dispose();
        // Needs the manager, so the fields are cleared only after this.
        if (_currentVolume is not null)
            _manager.PostEffectController.RemoveVolume(_currentVolume);
        (_manager, _battle, _currentVolume, LightData, _nextLightData) = (null, null, null, null, null);
    }

    protected override void OnLateUpdate()
    {
        if (_manager is null || LightData is null)
            return;
        if (_manager.Player is { } player)
            LightSystem.PlayerPosition = PlayerPosition = player.Character.Position;
        // The comparison with true covers a null battle, where the call yields null, and ensures
        // that character is assigned.
        if (_xrayEnabled && _battle?.TryGetCharacterController(_battle.Player.Character, out var character) == true)
            DrawXRay(_manager.XRayPass, character.ActiveSkeleton);
        _weatherAnchor.Position = PlayerPosition;
        // Runs before the light is read. On the frame in which a transition ends, the new data
        // becomes LightData here, and the lightning and ApplyLightData below already use it.
        AdvanceTransition();
        LightSystem.LightingIntensity = _lightingEffect?.Tick(Stage, _manager.SoundManager, LightData.Lightings) ?? 0;
        ApplyLightData(Hour);
        // Comes after all values of this frame are set, or the light would be applied with those
        // of the frame before.
        LightSystem.ApplyLight();
    }

    /// <summary>The player shows through what hides them, with all that they wear and hold.</summary>
    private static void DrawXRay(XRayRenderPass pass, CharacterSkeletonContainer skeleton)
    {
        pass.MainCharacterRenderer = skeleton.MeshRenderer;
        foreach (var worn in skeleton.SimpleContainers)
            pass.Renderers.AddRange(worn.Renderers);
        if (skeleton.AnimatorController.EquipmentHolder?.Equipment is { } held && held.Alive() && held.Get<EquipmentController>() is { } item)
            pass.Renderers.AddRange(item.AllRenderers);
        skeleton.AnimatorController.AnimatedObjectsController?.AddXRay(pass.Renderers);
    }

    private void InitReflection(LocationModel location)
    {
        if (_reflectionSystem is null)
            return;
        // The first match wins: a reflecting location with both water and specular terrain mirrors
        // at WaterPlaneY, and one with the terrain only at 0.07. Without HasReflection the result
        // is None, whatever else it has.
        var description = location.Description;
        (_reflectionSystem.EnvReflection, _reflectionSystem.ClipPlaneOffset) = description switch
        {
            { HasReflection: true } when location.GenContext is { Result.Water: true } => (EnvReflection.Water, description.WaterPlaneY),
            { HasReflection: true, TerrainDescription.TerrainHasSpecular: true } => (EnvReflection.Terrain, ReflectionOffsetForTerrain),
            _ => (EnvReflection.None, 0),
        };
        _reflectionSystem.Init();
    }

    private void UpdatePerSettingsChanged()
    {
        if (_manager?.QualityManager is not { } quality)
            return;
        Stage.Time.TargetRate = quality.TargetFps;
        LightSystem.QualityLevel = quality.CurrentQualityType;
        LightSystem.UpdateEnvironmentOrQuality();
        // Strictly above High: High itself gets no reflections.
        _reflectionSystem?.QualityAllowReflection = quality.CurrentQualityType > QualityType.High;
        _reflectionSystem?.UpdateEnvironmentOrQuality();
    }

    private void ApplyLightData(float hour)
    {
        if (LightData is not { } from)
            return;
        // With no transition the light is blended with itself at share 0, which leaves it
        // unchanged and spares a second path.
        var (to, share) = _nextLightData is not null ? (_nextLightData, Progress) : (from, 0);
        var blinding = Stage.Time.Now - _partialSwitchTime >= BlindFactorWaitTime ? _blindEyeFactor * _blindEyeCurve.At(share) : 0;
        // Both lights are taken at the same hour and only then blended, so the day goes on during
        // a transition. Half a second into one of 2 seconds the share is 0.25, and fog that begins
        // at 25 and 45 metres begins at 30.
        var frame = TimeOfDayLightData.Lerp(from.LerpBetweenDayNight(hour), to.LerpBetweenDayNight(hour), share, blinding);
        var light = LightSystem;
        (light.DirectLightColor, light.DirectLightIntensity, light.SpecularLightColor) =
            (frame.LightColor, frame.SunIntensity, frame.LightColor);
        (light.AmbientLightColor, light.ShadeColor, light.WaterEmissionColor) = (frame.AmbientColor, frame.ShadeColor, frame.WaterEmission);
        (light.FogColor, light.FogDistance) = (frame.FogColor, Vector2.Lerp(from.FogDistance, to.FogDistance, share));
        if (_battle is not null)
            light.FogScale = FogScale;
        light.PlayerLightIntensity = frame.PlayerLightIntensity;
        // Does nothing while there is no grading volume, as when SwitchVolume found the grading
        // inactive.
        _currentVolume?.Volume?.Bloom = frame.BloomIntensity;
        light.WindIntensity = float.Lerp(from.WindIntensity, to.WindIntensity, share);
        light.SpecularLightMin = float.Lerp(from.SpecularLightMin, to.SpecularLightMin, share);
        light.LightSourcesIntensity = float.Lerp(from.LightsIntensity24H.At(hour), to.LightsIntensity24H.At(hour), share);
        (_shadowsSystem.ShadowOpacity, _shadowsSystem.ShadowColor) = (frame.ShadowOpacity, frame.ShadowColor);
        _shadowsSystem.CloudShadowIntensity = float.Lerp(from.CloudShadowIntensity, to.CloudShadowIntensity, share);
        _shadowsSystem.CloudShadowScrollSpeed = Vector2.Lerp(from.CloudShadowScrollSpeed, to.CloudShadowScrollSpeed, share);
        // Not blended: the shade is that of the light being left until AdvanceTransition makes the
        // next one current.
        from.ForestAmbientShadowsSettings.ApplyTo(_forestAmbientShadowsSystem);
        _reflectionSystem?.SkyColor = frame.AmbientColor;
        // Takes the path from the first light ever set and not from the blend, so a change of
        // weather doesn't turn the sun.
        _dirLightTr.Rotation = (_firstLightData ?? from).Rotation.At(_fixSunDir ? _initTimeHours : hour);
    }
}
