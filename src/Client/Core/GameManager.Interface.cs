using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Core;

/// <content>What the player sees over the world.</content>
public sealed partial class GameManager
{
    private AsianFontsFallbackPrioritizationController _fontFallbacks = null!;

    public DialogsManager DialogsManager { get; private set; } = null!;

    public GamepadManager GamepadManager { get; private set; } = null!;

    public UiManager UiManager { get; private set; } = null!;

    public SoundManager SoundManager { get; private set; } = null!;

    public VibrationManager VibrationManager => field ??= VibrationManager.Create(this);

    /// <summary>Loads by the paths of design data.</summary>
    public AssetManager AssetManager { get; private set; } = null!;

    /// <summary>Lends effects, markers and other short-lived things.</summary>
    public ObjectsCacheManager CacheManager { get; private set; } = null!;

    /// <summary>Up from the first frame until the first location is ready.</summary>
    public LoadingScreenController InitialLoadingScreen { get; private set; } = null!;

    /// <summary>Up while the player travels to another location.</summary>
    public LocationScreenController LocationScreen { get; private set; } = null!;

    /// <summary>None until the start has read it.</summary>
    public SystemLoadingInfo? SystemLoadingInfo { get; private set; }

    /// <summary>None between two games.</summary>
    public NewsManager? NewsManager => Parts.Find<NewsManager>();

    public Censor Censor => field ??= Censor.Load(Resources);

    /// <summary>What another player has written, fit to be shown: starred where it is foul, and with its tags as plain text.</summary>
    public string ShowWritten(string text) => TextHelper.NoParse(Censor.CensorText(text));

    public IngameMaintenance IngameMaintenance { get; } = new();

    public LicenseDialog LicenseDialog { get; } = new();

    public SystemRequirementHelper SystemRequirementHelper { get; set; } = SystemRequirementHelper.OfThisDevice();

    /// <summary>Puts the loading screen and the place for all windows onto the screen.</summary>
    private void CreateInterface()
    {
        AssetManager = new AssetManager(Stage);
        GamepadManager = Owner.Add<GamepadManager>();
        var root = Stage.Assets.Load<SceneObject>("GameInterface")!.Copy();
        Stage.Scenes.Keep(root);
        DialogsManager = root.Down<DialogsManager>(inactive: true)[0];
        root.Get<GamepadInputModule>()!.Init(this);
        _fontFallbacks = root.Get<AsianFontsFallbackPrioritizationController>()!;
        UiManager = root.Down<UiManager>(inactive: true)[0];
        SoundManager = new SceneObject(Stage, "Sound", Owner).Add<SoundManager>();
        DialogsManager.SoundWanted += id => SoundManager.PlaySound(id);
        CacheManager = root.Get<ObjectsCacheManager>()!;
        LocationScreen = root.Down<LocationScreenController>(inactive: true)[0];
        InitialLoadingScreen = root.Down<LoadingScreenController>(inactive: true)[0];
    }
}
