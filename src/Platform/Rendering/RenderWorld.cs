using Murvel.Platform.Stages;

namespace Murvel.Platform.Rendering;

/// <summary>All that can be seen on a stage, and from where. It works without a window as well.</summary>
public sealed class RenderWorld
{
    private readonly Stage _stage;
    private readonly List<Camera> _cameras = [];
    private readonly List<Renderer> _renderers = [];
    private readonly HashSet<Camera> _once = [];

    internal RenderWorld(Stage stage) => _stage = stage;

    /// <summary>Values that every shader sees unless a material has its own.</summary>
    public PropertyTable Globals { get; } = new();

    public IReadOnlyList<Camera> Cameras => _cameras;

    public IReadOnlyList<Renderer> Renderers => _renderers;

    /// <summary>The light from above, and the light that the ground throws back.</summary>
    public (Color Sky, Color Ground) Ambient { get; set; } = (Color.Parse("#8fa9c4"), Color.Parse("#6b5a48"));

    public Fog Fog { get; set; } = new(Color.Parse("#b9d3dd"), 45, 160);

    public SunLight? Sun => Suns.Count > 0 ? Suns[^1] : null;

    internal List<SunLight> Suns { get; } = [];

    internal List<PointLight> PointLights { get; } = [];

    /// <summary>A camera is about to draw.</summary>
    public event Action<Camera>? CameraBegins;

    public event Action<Camera>? CameraEnded;

    internal void Add(Camera camera) => _cameras.Add(camera);

    internal void Remove(Camera camera) => _cameras.Remove(camera);

    internal void Add(Renderer renderer) => _renderers.Add(renderer);

    internal void Remove(Renderer renderer) => _renderers.Remove(renderer);

    internal void RequestOnce(Camera camera) => _once.Add(camera);

    internal void Begin(Camera camera) => CameraBegins?.Invoke(camera);

    internal void End(Camera camera) => CameraEnded?.Invoke(camera);
}
