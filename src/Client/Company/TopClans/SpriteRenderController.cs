/*
 * Requests wait in a queue and each update takes at most one: it finds the look's texture or draws
 * it, puts it on the renderer's material and records which look that renderer shows. One map leads
 * from look to texture, the other from renderer to look; when a renderer changes its look, the
 * texture it leaves is released if no other is recorded with it. Drawing needs a posed object and
 * a camera, both made at first need and kept. Init must come before the first drawing, as nothing
 * can be instantiated without the manager.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>
/// Turns the flags of clans into textures for things in the world. It draws one picture a frame; renderers that show the same picture
/// share its texture, which goes with the last of them.
/// </summary>
public sealed class SpriteRenderController : ControllerBase
{
    /// <summary>Metres; far below everything else, so that no other camera sees it.</summary>
    private static readonly Vector3 Studio = new(0, -2000, 0);
    private const float CameraDistance = 20;

    private readonly Dictionary<ClanLook, RenderTexture> _textures = [];
    private readonly Dictionary<Renderer, ClanLook> _usedRenderers = [];
    private readonly Queue<ClanEmblemArgs> _requests = [];
    private GameManager? _manager;
    private RenderObjectClanEmblem? _renderObject;
    private Camera? _camera;

    public int TextureCount => _textures.Count;

    public void Init(GameManager manager) => _manager = manager;

    public void RenderObject(ClanEmblemArgs args) => _requests.Enqueue(args);

    protected override void OnUpdate()
    {
        // A request whose renderer has died is already out of the queue here, so it uses up this
        // update's turn.
        if (!_requests.TryDequeue(out var request) || !request.Renderer.Alive())
            return;

        // Draw runs only when the look has no texture yet. If it gives null, the request is
        // dropped and neither map changes.
        if (!_textures.TryGetValue(request.Look, out var texture) && (texture = Draw(request)) is null)
            return;

        _textures[request.Look] = texture;
        request.Renderer.OwnMaterial().Map = texture;
        _usedRenderers.TryGetValue(request.Renderer, out var before);
        // Recording comes before the release: while the map still held the old look for this
        // renderer, ReleaseUnused would count it as in use and keep the texture.
        _usedRenderers[request.Renderer] = request.Look;
        if (before is not null)
            ReleaseUnused(before);
    }

    protected override void OnDestroy()
    {
        foreach (var texture in _textures.Values)
            texture.Release();
    }

    private RenderTexture? Draw(ClanEmblemArgs request)
    {
        _renderObject ??= _manager?.AssetManager.Instantiate<RenderObjectClanEmblem>(request.Settings.Path, Owner);
        if (_renderObject is null)
            return null;

        _camera ??= CreateRenderCamera();
        _renderObject.Transform.SetWorld(Studio, Quaternion.Identity, Vector3.One);
        _renderObject.SetupObject(request.Look);
        _renderObject.Owner.SetActive(true);
        // The size is half the height of the view, so a frame 4 high gives 2 and fills the picture
        // from bottom to top.
        _camera.OrthographicSize = _renderObject.RenderBounds.Size.Y / 2;
        _camera.Target = new RenderTexture(request.Settings.Resolution, request.Settings.Resolution);
        _camera.Render();
        _renderObject.Owner.SetActive(false);
        return _camera.Target;
    }

    private void ReleaseUnused(ClanLook look)
    {
        if (!_usedRenderers.ContainsValue(look) && _textures.Remove(look, out var texture))
            texture.Release();
    }

    private Camera CreateRenderCamera()
    {
        var camera = new SceneObject(Stage, "render_objects_camera", Owner).Add<Camera>(static made =>
        {
            (made.Enabled, made.SeesFog, made.SeesShadows) = (false, false, false);
            made.Mask = Layers.Mask("RenderObjects");
            (made.Clear, made.Background) = (CameraClear.Color, Color.White);
        });
        camera.Transform.Position = Studio - Vector3.UnitZ * CameraDistance;
        return camera;
    }
}
