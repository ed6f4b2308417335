/*
 * Keeps the graphics level and frame rate in force, applies them to rendering and physics, and
 * stores them in the preferences. Init comes first: it takes the device's settings, drops saved
 * choices when the settings' hash has changed, and then runs Setup and SetupTargetFps. Later
 * changes go through the same two methods, so state, listeners and preferences move together.
 * Shortage of memory isn't pushed from here; it is noticed when somebody reads LowMemoryDetected.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Stages;
using Murvel.Platform.Storage;

namespace Murvel.Client.Interface;

/// <summary>The level of the graphics and the frame rate: what the player chose, else what suits the device.</summary>
public sealed class QualityManager(Stage stage)
{
    public const int MaxBendingTargetCount = 8;
    public const string QualityLevelPrefs = "quality";

    /// <summary>1 if the game begins on the whole screen.</summary>
    public const string FullscreenPrefs = "fullscreen";

    private const string PrevDeviceSettingsHashPrefs = "pre_device_settings";
    private const string TargetFpsPrefs = "target_fps";
    private const int LowMemoryMegabytes = 2500;

    /// <summary>
    /// Filled by Init from the current profile. Without a profile it stays null, and Init itself
    /// throws at its first use of Device.
    /// </summary>
    private DeviceSettings? _device;
    private bool _watchesMemory;

    public event Action? OnQualityChanged;

    /// <summary>The first time that memory is short.</summary>
    public event Action? OnLowMemory;

    /// <summary>The scene's light sets the clock's rate on this.</summary>
    public event Action? TargetFpsChanged;

    /// <summary>Null before <see cref="Init"/>.</summary>
    public QualitySettingsDescription? Description { get; private set; }

    public QualityType CurrentQualityType { get; private set; }

    public int TargetFps { get; private set; } = 30;

    /// <summary>How many characters push the grass aside.</summary>
    public int BendingTargetCount => CurrentQualityType switch
    {
        QualityType.Medium => 2,
        QualityType.High => 4,
        QualityType.Ultra => MaxBendingTargetCount,
        _ => 1,
    };

    public bool LowMemoryDevice { get; private set; }

    /// <summary>The system has been short of memory. A desktop sends no warning, so each reader looks.</summary>
    public bool LowMemoryDetected
    {
        get
        {
            // Once true, the answer stays true. Before Init and after Dispose the system isn't
            // asked.
            if (field || !_watchesMemory || !ThisDevice.IsShortOfMemory())
                return field;
            // Set before the event, so a handler that reads the property gets true and doesn't
            // raise the event again.
            field = true;
            OnLowMemory?.Invoke();
            return true;
        }
    }

    private Preferences Preferences => stage.Preferences;

    private DeviceSettings Device => _device ?? throw new InvalidOperationException("No device profile has been chosen.");

    public void Init(References references, DeviceProfilesManager deviceProfilesManager, bool isBenchmarkMode = false)
    {
        Description = references.QualitySettings;
        _device = deviceProfilesManager.CurrentDeviceProfile?.Settings;
        // A benchmark run skips this check, so saved choices and the old hash survive it.
        if (!isBenchmarkMode && Preferences.GetInt(PrevDeviceSettingsHashPrefs) != Device.GetSettingsHash())
        {
            stage.Log.Info(
                "Device settings hash doesn't match (device profiles had been changed?). User prefs (quality settings) will reset");
            Preferences.Set(PrevDeviceSettingsHashPrefs, Device.GetSettingsHash());
            Preferences.Delete(QualityLevelPrefs);
            Preferences.Delete(TargetFpsPrefs);
        }
        _watchesMemory = true;
        LowMemoryDevice = deviceProfilesManager.DeviceInfo.SystemMemorySize <= LowMemoryMegabytes;
        // A saved 3 on a device whose maximum is 1 becomes 1. Setup stores the result, so even a
        // recommended level counts as saved from then on.
        Setup(Math.Clamp(Preferences.GetInt(QualityLevelPrefs, (int)Device.RecommendedQualityLevel), 0, (int)Device.MaxQualityLevel));
        SetupTargetFps(Preferences.GetInt(TargetFpsPrefs, Device.RecommendedFps));
    }

    /// <summary>
    /// Takes the level as it is; the device's maximum is applied in Init, not here.
    /// </summary>
    public void Setup(int qualityType)
    {
        var level = CurrentQualityType = (QualityType)qualityType;
        stage.Rendering.SmoothEdges = level >= QualityType.High;
        stage.Rendering.SetKeyword(ShaderProperties.BRK_USE_ENGINE_SHADOW_KEY, level is >= QualityType.Medium and <= QualityType.Ultra);
        // Low takes 30 physics steps a second, the other levels 50.
        stage.Physics.StepSeconds = level == QualityType.Low ? 1f / 30 : 0.02f;
        stage.Log.Info($"QualityLevel changed: {level}");
        // Handlers already see the new level, but the preferences still hold the old one until
        // Store runs.
        OnQualityChanged?.Invoke();
        Store(QualityLevelPrefs, qualityType);
    }

    public void SetupTargetFps(int targetFps)
    {
        // A wish for 240 becomes 120, and 120 is also what gets stored.
        TargetFps = Math.Clamp(targetFps, 10, 120);
        stage.Log.Info($"TargetFps changed: {TargetFps}");
        TargetFpsChanged?.Invoke();
        Store(TargetFpsPrefs, TargetFps);
    }

    /// <summary>Also for the next start.</summary>
    public void SetFullscreen(bool isFullscreen)
    {
        stage.Display?.IsFullscreen = isFullscreen;
        Store(FullscreenPrefs, isFullscreen ? 1 : 0);
    }

    public void SetRecommendedQualitySettings()
    {
        Setup((int)Device.RecommendedQualityLevel);
        SetupTargetFps(Device.RecommendedFps);
    }

    /// <summary>Before <see cref="Init"/> it only says what to start with.</summary>
    public void SetupFromBenchmark(int qualityType)
    {
        // Init reads the stored level later and limits it to what the device allows.
        if (Description is null)
            Preferences.Set(QualityLevelPrefs, qualityType);
        else
            Setup(qualityType);
    }

    public void Dispose() => _watchesMemory = false;

    private void Store(string key, int value)
    {
        Preferences.Set(key, value);
        Preferences.Save();
    }
}
