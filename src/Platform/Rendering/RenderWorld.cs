using Murvel.Platform.Mathematics;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Rendering;

/// <summary>
/// All that can be seen on a stage, and from where. It works without a window as well: what is in view is known, and what is
/// drawn into textures stays black.
/// </summary>
public sealed class RenderWorld
{
    private static readonly PropertyId FogColorId = "_FogColor";
    private static readonly PropertyId FogParamId = "_FogParam";

    private readonly Stage _stage;
    private readonly List<Camera> _cameras = [];
    private readonly List<Renderer> _renderers = [];
    private Fog _fog;
    private int _seeds;

    /// <summary>Empty tables that renderers have given back.</summary>
    internal Stack<PropertyTable> SpareOverrides { get; } = [];

    internal RenderWorld(Stage stage)
    {
        _stage = stage;
        Fog = new Fog(Color.Parse("#cfe0dd"), 35, 190);
    }

    /// <summary>Values that every shader sees unless a material has its own.</summary>
    public PropertyTable Globals { get; } = new();

    public IReadOnlyList<Camera> Cameras => _cameras;

    public IReadOnlyList<Renderer> Renderers => _renderers;

    /// <summary>The light from above, and the light that the ground throws back.</summary>
    public (Color Sky, Color Ground) Ambient { get; set; } = (Color.Parse("#9cb4cc"), Color.Parse("#80705c"));

    public Fog Fog
    {
        get => _fog;
        set
        {
            _fog = value;
            var length = Math.Max(value.To - value.From, 0.01f);
            Globals.Set(FogColorId, value.Color);
            Globals.Set(FogParamId, new System.Numerics.Vector4(-1 / length, value.To / length, 0, 0));
        }
    }

    /// <summary>Smooths the edges in the pictures of the cameras that draw on the screen, by a last pass over them.</summary>
    public bool SmoothEdges { get; set; }

    /// <summary>Calls to the graphics card that the cameras made for meshes and loose triangles, since the start.</summary>
    public long DrawCalls { get; internal set; }

    /// <summary>Corners of the triangles that they drew.</summary>
    public long Vertices { get; internal set; }

    /// <summary>None without a window.</summary>
    public GraphicsCard? Card => _stage.Display?.Card;

    public SunLight? Sun => Suns.Count > 0 ? Suns[^1] : null;

    internal List<SunLight> Suns { get; } = [];

    internal List<PointLight> PointLights { get; } = [];

    /// <summary>A camera is about to draw.</summary>
    public event Action<Camera>? CameraBegins;

    /// <summary>A camera has put what it sees into the queue; more can be added.</summary>
    public event Action<Camera, RenderQueue>? CameraFills;

    public event Action<Camera>? CameraEnded;

    /// <summary>Compiles a shader now, so that the frame in which it is first used doesn't stall.</summary>
    public void WarmUp(ShaderVariant variant) => _stage.Display?.WarmUp(variant);

    /// <summary>The same for the variant that draws a material with the present global keywords.</summary>
    public void WarmUp(Material material, VertexKind vertices)
    {
        var features = FeatureChoice.Of(material, Globals) | (FeatureChoice.UsesShadows(Globals) ? ShaderFeatures.Shadows : 0);
        if (FeatureChoice.CanBePlain(material, null, features, Globals))
            features |= ShaderFeatures.Plain;
        WarmUp(new ShaderVariant { Shader = material.Shader, Vertices = vertices, Features = features });
    }

    /// <summary>Draws a full-screen material into a texture at once: all of it, or only within these pixels.</summary>
    public void Draw(Material material, RenderTexture target, Area? within = null) =>
        _stage.Display?.Draw(_stage, material, target, within);

    /// <summary>Draws once, at once, what the camera sees, even if it is switched off.</summary>
    public void Draw(Camera camera) => _stage.Display?.Draw(_stage, camera);

    /// <summary>
    /// Draws only what is put into the queue, as the camera sees it, into a texture: masks, maps, single things. Pixels outside the area
    /// stay as they were.
    /// </summary>
    public void Draw(Camera camera, RenderTexture target, Color clear, Action<RenderQueue> fill, Area? within = null) =>
        _stage.Display?.Draw(_stage, camera, target, within, clear, fill);

    /// <summary>The pixels that were drawn into a texture; black ones without a window.</summary>
    public Texture Read(RenderTexture source) => _stage.Display?.Read(source) ?? new Texture(source.Width, source.Height);

    /// <summary>Another one for each emitter, and the same ones in each run.</summary>
    internal int NextSeed() => unchecked(++_seeds * 506952113);

    internal void Add(Camera camera)
    {
        _cameras.Add(camera);
        SortCameras();
    }

    internal void Remove(Camera camera) => _cameras.Remove(camera);

    /// <summary>Those that draw into textures come first, so that others can show these.</summary>
    internal void SortCameras() => _cameras.Sort(static (a, b) =>
        a.Target is null != b.Target is null ? (a.Target is null ? 1 : -1) : a.Order.CompareTo(b.Order));

    internal void Add(Renderer renderer)
    {
        renderer.Slot = _renderers.Count;
        _renderers.Add(renderer);
    }

    internal void Remove(Renderer renderer)
    {
        var last = _renderers[^1];
        _renderers[renderer.Slot] = last;
        last.Slot = renderer.Slot;
        _renderers.RemoveAt(_renderers.Count - 1);
    }

    /// <summary>Finds out what each camera has in view, and tells those that came into view or left it.</summary>
    internal void FindVisible()
    {
        foreach (var renderer in _renderers)
            renderer.WasSeen = false;
        for (var i = 0; i < _cameras.Count; i++)
        {
            FindVisible(_cameras[i]);
            foreach (var renderer in _cameras[i].InView)
                renderer.WasSeen = true;
        }
        for (var i = _renderers.Count - 1; i >= 0; i--)
        {
            // A listener may remove others.
            if (i >= _renderers.Count)
                continue;
            var renderer = _renderers[i];
            try
            {
                renderer.See();
            }
            catch (Exception error)
            {
                _stage.Log.Exception(error, renderer);
            }
        }
    }

    internal void FindVisible(Camera camera)
    {
        camera.InView.Clear();
        var frustum = camera.Frustum;
        foreach (var renderer in _renderers)
        {
            if ((1 << renderer.Owner.Layer & camera.Mask) != 0 && frustum.Touches(renderer.Bounds))
                camera.InView.Add(renderer);
        }
    }

    internal void Begin(Camera camera) => Tell(CameraBegins, camera);

    internal void End(Camera camera) => Tell(CameraEnded, camera);

    /// <summary>Puts a renderer into the queue; one that fails is logged and the picture goes on without it.</summary>
    internal void Fill(RenderQueue queue, Renderer renderer)
    {
        try
        {
            queue.Add(renderer);
        }
        catch (Exception error)
        {
            _stage.Log.Exception(error, renderer);
        }
    }

    /// <summary>Lets the listeners add to what a camera draws.</summary>
    internal void Fill(RenderQueue queue, Camera camera)
    {
        try
        {
            CameraFills?.Invoke(camera, queue);
        }
        catch (Exception error)
        {
            _stage.Log.Exception(error, camera);
        }
    }

    private void Tell(Action<Camera>? listeners, Camera camera)
    {
        try
        {
            listeners?.Invoke(camera);
        }
        catch (Exception error)
        {
            _stage.Log.Exception(error, camera);
        }
    }
}
