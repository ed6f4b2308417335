using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>
/// Draws the minimap as plain interface triangles: a disc of the location's baked picture, the icons in sight, then the pins. It has
/// no camera and no render target, and does no work in a frame in which it isn't drawn.
/// </summary>
public sealed class MiniMapRenderer : Graphic, IValidatedAsset
{
    private const int DiscSegments = 40;

    [Authored] private MiniMapBakeConfig? _bakeConfig;

    private BattleController? _battle;
    private MinimapControllers? _icons;
    private Texture? _background;

    /// <summary>The location from above, baked when it is first asked for. Null outside a location.</summary>
    public Texture? Background => _battle is { LocationController: var location }
        ? _background ??= LoadBackground(location.Description.MinimapIconPath) ?? MinimapBackground.Bake(location, _bakeConfig)
        : null;

    /// <summary>Metres along x and z that the background covers, around the origin.</summary>
    [NotAuthored] public Vector2 BackgroundSize { get; private set; }

    /// <summary>What it shows in its middle in place of the player.</summary>
    [NotAuthored] public Vector3? FollowPosition { get; set; }

    public void Init(BattleController battle)
    {
        (_battle, _icons) = (battle, MinimapControllers.Instance);
        var location = battle.LocationController;
        BackgroundSize = location.Description.MinimapIconPath.Length > 0
            ? location.LocationTerrain.Grid.PlayableSize
            : MinimapBackground.SizeOf(location);

        // Now the loading screen hides the time that it takes.
        if (Stage.Display is not null)
            _background = Background;
    }

    public void ValidateAsset(AssetValidationContext context) => _bakeConfig?.CheckRefs(context);

    public void Dispose()
    {
        _background?.Release();
        (_battle, _icons, _background) = (null, null, null);
        MarkMesh();
    }

    protected override void OnLateUpdate() => MarkMesh();

    protected override void Build(UiMesh mesh)
    {
        if (_battle is not { PlayerCharacter: var player } || _icons is null)
            return;

        var center = FollowPosition ?? player.Transform.Position;
        var view = new MinimapView(center.xz(), _battle.Location.Description.MiniMapRadius, Rect.Size.X / 2);
        DrawBackground(mesh, view);
        foreach (var layer in _icons.Layers[..(int)MinimapLayer.Characters])
            DrawIcons(mesh, view, layer);
        DrawPins(mesh, view, _icons.Pins);
        foreach (var layer in _icons.Layers[(int)MinimapLayer.Characters..])
            DrawIcons(mesh, view, layer);
    }

    private static void DrawIcons(UiMesh mesh, in MinimapView view, List<MinimapControllerBase> icons)
    {
        foreach (var icon in icons)
            icon.Draw(mesh, view);
    }

    private static void DrawPins(UiMesh mesh, in MinimapView view, List<MinimapSpriteRendererController> pins)
    {
        foreach (var pin in pins)
        {
            var place = pin.Transform.Position.xz();
            if (pin.HasPin && pin.GetPinAlpha(Vector2.Distance(place, view.Center)) is > 0 and var alpha)
                pin.DrawAt(mesh, view.Clamp(view.ToMap(place), pin.Size / 2), alpha, atEdge: view.ToMap(place).Length() > view.Edge);
        }
    }

    private Texture? LoadBackground(string address) => address.Length > 0 ? Stage.Assets.Load<Sprite>(address)?.Texture : null;

    private void DrawBackground(UiMesh mesh, in MinimapView view)
    {
        // The first frames of a location don't wait for it.
        if (Background is { IsBeingPainted: true })
            return;
        mesh.Use(Background);
        for (var i = 0; i < DiscSegments; i++)
        {
            foreach (var point in (ReadOnlySpan<Vector2>)[default, OnEdge(view, i), OnEdge(view, i + 1)])
                mesh.Add(point, view.ToGround(point) / BackgroundSize + new Vector2(0.5f), Color.Packed);
        }

        static Vector2 OnEdge(in MinimapView view, int segment) => new Vector2(view.Edge, 0).Rotate(segment * 360f / DiscSegments);
    }
}
