/*
 * Sets up light, shadows and reflections for a test scene and lets a panel switch them while it
 * runs. OnStart hands the height map to the shaders, initialises the systems and opens the cheats
 * host; OnUpdate measures frames and decides whether the camera may move. Some switches merely
 * store a value, which reaches the systems when Env or Quality runs. LoadScene can add a second
 * scene, whose weather and water then replace the ones held in the fields.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Scenes;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Tools.Browsing;

namespace Murvel.Tools.Panels;

/// <summary>Switches light, shadows, mirrors, water and weather in the scene around it, and tells how long a frame takes.</summary>
public sealed class DebugGUI : Component, IDebugPanel
{
    /// <summary>Metres; the scenes put their water there.</summary>
    private const float WaterHeight = -0.7f;

    private static readonly Color Chosen = Color.Parse("#f5b04a");

    [Authored] private LightSystem _lightSystem = null!;
    [Authored] private ShadowsSystem _shadowsSystem = null!;
    [Authored] private ReflectionSystem _reflectionSystem = null!;
    [Authored] private DebugCameraController _cameraController = null!;
    [Authored] private SceneObject _weatherEffectsRoot = null!;
    [Authored] private SceneObject? _waterPlane;

    /// <summary>Its red is the height of the ground, so that water knows how deep it is.</summary>
    [Authored] private Texture _heightMap = null!;

    /// <summary>Another scene of the tools, which brings weather and water of its own.</summary>
    [Authored] private string _scene = "";

    private readonly AverageCounter _deltaTime = new(collectDuringFrames: 30);
    private RuntimeCheatsHost? _host;
    /// <summary>
    /// The effect that is shown, or null when all are off.
    /// </summary>
    private SceneObject? _weather;
    private List<SceneObject> _weatherEffects = [];
    /// <summary>
    /// Starts as false, and OnStart passes that on through Env, so the scene begins without
    /// shadows.
    /// </summary>
    private bool _shadowsEnabled;

    public string Name => "rendering";

    public void Draw(PanelGui gui)
    {
        // The rate is the inverse of the average frame time: 0.02 seconds reads "50fps (20.00ms)".
        gui.Label($"{1 / _deltaTime.Average:0}fps ({1000 * _deltaTime.Average:0.00}ms)");
        // The button is no longer drawn once the scene is found among the loaded ones.
        if (Stage.Scenes.Find(_scene) is null && gui.Button($"load {_scene}"))
            Run(LoadScene());

        using (gui.Row())
        {
            foreach (var effect in _weatherEffects)
            {
                using (new GUIColorScope(gui, effect == _weather ? Chosen : Color.White))
                {
                    if (gui.Button(effect.Name))
                        SwitchWeatherEffect(effect);
                }
            }
        }

        if (_waterPlane is { } water)
            water.SetActive(gui.Toggle("water plane", water.ActiveSelf));
        // Only remembered here; the shadow system hears of it when "env" or "QualityChanged" is
        // pressed.
        _shadowsEnabled = gui.Toggle("shadows", _shadowsEnabled);
        if (gui.Button("env"))
            Env();

        // Goes to the light system at once, whereas the smoothing of edges waits for
        // "QualityChanged".
        if (gui.ToggleGroup(out var level, [0, 1, 2, 3], (int)_lightSystem.QualityLevel))
            _lightSystem.QualityLevel = (QualityType)level;
        gui.KeywordToggle(Stage.Rendering.Globals, ShaderProperties.LOW_KEY);

        _reflectionSystem.QualityAllowReflection = gui.Toggle("reflection", _reflectionSystem.QualityAllowReflection);
        if (gui.Button("QualityChanged"))
            Quality();
    }

    protected override void OnStart()
    {
        Stage.Time.TargetRate = 60;
        if (Stage.Rendering.Card is { } card)
        {
            // OpenGL tells nobody how much memory a card has.
            Stage.Log.Info("graphicsDeviceType: OpenGL");
            Stage.Log.Info("graphicsShaderLevel: 330");
            Stage.Log.Info($"graphicsDeviceVendor: {card.Vendor}");
            Stage.Log.Info($"graphicsDeviceVersion: {card.Version}");
            Stage.Log.Info($"graphicsDeviceName: {card.Name}");
        }

        var globals = Stage.Rendering.Globals;
        globals.Set(ShaderProperties.HeightMapId, _heightMap);
        // Read as a scale followed by an offset, this takes a position from -Size/2 to 0 and from
        // Size/2 to 1, so the map is centred on the origin.
        globals.Set(ShaderProperties.HeightMapStId, new Vector4(1 / TestGround.Size, 1 / TestGround.Size, 0.5f, 0.5f));
        // Read the same way, a red of r becomes Height * (r - Meadow), which puts height zero
        // where the red equals Meadow.
        globals.Set(ShaderProperties.HeightMapDataId, new Vector4(TestGround.Height, -TestGround.Height * TestGround.Meadow, 0, 0));
        _lightSystem.Init();
        _shadowsSystem.Init();
        _reflectionSystem.ViewCamera = Stage.Rendering.Cameras[0];
        // Env picks the clip plane by this value, so with Water it uses WaterHeight.
        _reflectionSystem.EnvReflection = EnvReflection.Water;
        _reflectionSystem.Init();
        _lightSystem.QualityLevel = QualityType.High;
        // Has to be filled before the next call, which walks this list to turn the effects off.
        _weatherEffects = [.. _weatherEffectsRoot.Children];
        SwitchWeatherEffect(null);
        Env();
        _host = RuntimeCheatsHost.Create(Stage, [this, new ObjectsPanel(Stage)], open: null);
    }

    protected override void OnUpdate()
    {
        _deltaTime.Tick(Stage.Time.RealDelta);
        // The camera rests while the host is open, so that typing or clicking in a panel does not
        // fly it about. Without a host it is off too.
        _cameraController.Enabled = _host is { IsOpen: false };
    }

    protected override void OnDestroy()
    {
        // The host goes first, then the systems in the reverse order of their Init calls.
        _host?.Remove();
        _reflectionSystem.Dispose();
        _shadowsSystem.Dispose();
        _lightSystem.Dispose();
    }

    /// <summary>Has the systems follow what was switched.</summary>
    private void Env()
    {
        _shadowsSystem.SetShadowsEnabledFromLightSettings(_shadowsEnabled);
        // Other kinds of environment keep the offset they have. It is set before the update calls
        // below.
        _reflectionSystem.ClipPlaneOffset = _reflectionSystem.EnvReflection switch
        {
            EnvReflection.Terrain => 0.07f,
            EnvReflection.Water => WaterHeight,
            _ => _reflectionSystem.ClipPlaneOffset,
        };
        _reflectionSystem.UpdateEnvironmentOrQuality();
        _lightSystem.UpdateEnvironmentOrQuality();
    }

    /// <summary>The same, and the renderer follows as well.</summary>
    private void Quality()
    {
        Env();
        Stage.Rendering.SmoothEdges = _lightSystem.QualityLevel >= QualityType.High;
    }

    /// <summary>
    /// Shows one effect and hides the rest of the list; null hides them all.
    /// </summary>
    private void SwitchWeatherEffect(SceneObject? shown)
    {
        _weather = shown;
        foreach (var effect in _weatherEffects)
            effect.SetActive(effect == shown);
    }

    /// <summary>Its weather and its water take the place of those before.</summary>
    private IEnumerator LoadScene()
    {
        // Additive loading leaves the present scene in place. The routine resumes when loading is
        // done, and changes nothing if no scene or no root came of it.
        var loading = Stage.Scenes.Load(_scene, SceneMode.Additive);
        yield return loading;
        if (loading.Scene?.Roots.FirstOrDefault() is not { } root)
            yield break;

        LoadWeatherEffects(root);
        LoadWaterPlane(root);
    }

    private void LoadWeatherEffects(SceneObject root)
    {
        if (root.Find("__weatherEffects") is not { } effects)
        {
            Stage.Log.Warning("no __weatherEffects");
            return;
        }

        // Must come before the list is replaced, since it reaches only effects in the current
        // list; the old ones would otherwise stay lit beside the new.
        SwitchWeatherEffect(null);
        effects.SetParent(_weatherEffectsRoot, keepWorld: false);
        effects.Transform.LocalPosition = Vector3.Zero;
        _weatherEffects = [.. effects.Children];
        // The same for the new list, so the loaded effects start switched off and wait for their
        // buttons.
        SwitchWeatherEffect(null);
    }

    private void LoadWaterPlane(SceneObject root)
    {
        // When new water is found, the old plane is hidden before the field moves on, because the
        // toggle in Draw reaches only the plane in the field.
        var water = root.Find("__waterPlane");
        if (water is null)
            Stage.Log.Warning("no __waterPlane");
        else
            _waterPlane?.SetActive(false);
        _waterPlane = water;
    }
}
