using Murvel.Platform.Animation;
using Murvel.Platform.Assets;
using Murvel.Platform.Audio;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Pools;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Scenes;
using Murvel.Platform.Storage;
using Murvel.Platform.Ui;

namespace Murvel.Platform.Stages;

/// <summary>
/// A running world of objects with all that serves them. The game has one; a test makes its own, without a window, and sets
/// the time. Its frame is in <c>Stage.Frame.cs</c>.
/// </summary>
public sealed partial class Stage
{
    private readonly Lazy<PhysicsWorld> _physics;
    private Preferences? _preferences;

    /// <summary>Without content it still has the platform's recipes, and without folders it leaves no trace.</summary>
    public Stage(Content? content = null, Folders? folders = null)
    {
        Folders = folders ?? Folders.Temporary();
        Log = new Log();
        Time = new Clock();
        Screen = new ScreenArea(Log);
        Objects = new ObjectRegistry(Log);
        Scenes = new SceneList(this);
        Pools = new ObjectPools(this);
        Routines = new RoutineRunner(Time);
        Assets = new AssetStore(this, content ?? new Content());
        Input = new InputState();
        Animators = new AnimatorSystem();
        _physics = new Lazy<PhysicsWorld>(() => new PhysicsWorld(this));
        Navigation = new NavigationWorld(this);
        Ui = new UiSystem(this);
        Audio = new AudioMixer(this);
        Rendering = new RenderWorld(this);
    }

    public Log Log { get; }

    public Clock Time { get; }

    /// <summary>For whatever needn't come out the same again; a test replaces it by one with a seed.</summary>
    public UniformRandom Random { get; set; } = new();

    public Folders Folders { get; }

    public Preferences Preferences => _preferences ??= new Preferences(Path.Combine(Folders.Persistent, "preferences.json"), Log);

    public ObjectRegistry Objects { get; }

    public SceneList Scenes { get; }

    public ObjectPools Pools { get; }

    public RoutineRunner Routines { get; }

    public AssetStore Assets { get; }

    public InputState Input { get; }

    public AnimatorSystem Animators { get; }

    /// <summary>Its solver reserves megabytes, which a stage for templates alone doesn't need. Any thread may be the first to ask for it.</summary>
    public PhysicsWorld Physics => _physics.Value;

    public NavigationWorld Navigation { get; }

    public UiSystem Ui { get; }

    public AudioMixer Audio { get; }

    /// <summary>Set by tools that want to know what behaviour trees cost.</summary>
    public BehaviorWatch? BehaviorWatch { get; set; }

    /// <summary>All that can be seen: renderers, cameras, lights.</summary>
    public RenderWorld Rendering { get; }

    public ScreenArea Screen { get; }

    /// <summary>Shows the frame; none in a headless run.</summary>
    public IDisplay? Display { get; set; }
}
