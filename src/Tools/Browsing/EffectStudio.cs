/*
 * Loads one scene with a figure and plays on it, one after another, the entries of two content
 * tables. Each is advanced frame by frame without a display up to a chosen moment, and the window
 * then draws the frame that becomes the picture. Stage, figure and effects manager are shared by
 * all pictures, so each method clears away its effect before the next begins. TakeAll works only
 * while its result is enumerated, so the studio must not be disposed before that ends.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Authoring;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Browsing;

/// <summary>Plays effects on a figure, seen as the game sees it, and takes a picture of each at its height.</summary>
internal sealed class EffectStudio : IDisposable
{
    private const int FrameRate = 30;

    private readonly Stage _stage = new(GameContent.Open());
    private readonly GameWindow _window;
    private readonly SceneObject _set;
    private readonly FxManager _effects;

    public EffectStudio()
    {
        _window =
            new GameWindow(_stage, new WindowOptions { Width = 400, Height = 400, SmoothEdges = false, FixedFrame = 1.0 / FrameRate });
        _stage.Time.TargetRate = 0;
        _set = _stage.Assets.Load<SceneObject>("showcase/EffectStudio")!.Copy();
        _effects = _set.Get<FxManager>()!;
        _effects.Init(null);
    }

    public IEnumerable<Texture> TakeAll(string filter)
    {
        var tables = new AuthoredContent(_stage.Assets.Content.Folder!).ReadTables();
        foreach (var (table, play) in new (string, Func<string, Texture>)[] { ("fx_views", TakeEffect), ("material_views", TakeMaterial) })
        {
            var views = tables.GetNode(table);
            foreach (var id in views.Keys.Where(id => id.Contains(filter)))
            {
                _set.Down<Text>()[0].Value = id;
                yield return play(views.GetNode(id).GetString("prefab"));
            }
        }
    }

    public void Dispose() => _window.Dispose();

    private Texture TakeEffect(string address)
    {
        // These start above the ground and beside the figure's middle, the others at its feet. The
        // match is by parts of the address, so a new name may fall under it by chance.
        var isAloft = ((string[])["hit", "bolt(", "shot", "beam(", "boulder"]).Any(address.Contains);
        var fx = _effects.Spawn(new FxSpawnArgs
        {
            PrefabPath = address,
            Position = isAloft ? new Vector3(-0.3f, 1.2f, -0.7f) : Vector3.Zero,
            MoveToPosition = new Vector3(2, 1, 0),
            MoveTime = 0.5f,
            LifeCycleDuration = 5,
        });
        // A quarter of the lifetime, but half a second at most: 1.2 seconds give 0.3, and 4 give
        // 0.5. Without a positive lifetime the address decides.
        var picture =
            Take(fx is { LifeTime: > 0 } ? Math.Min(fx.LifeTime / 4, 0.5f) : address.Contains("wisp") || address == "fx/beam" ? 0.3f : 1);
        // Ends what still plays, so that it doesn't show in the next picture; Init makes the
        // manager ready again.
        _effects.Dispose();
        _effects.Init(null);
        return picture;
    }

    private Texture TakeMaterial(string address)
    {
        var figure = _set.Find("figure")!;
        var renderers = figure.Down<Renderer>();
        var manager = new MaterialEffectsManager(new AssetManager(_stage), () => _stage.Time.Now);
        var materials = new CharacterMaterialController(manager, renderers[0], renderers, figure.Transform);
        materials.Effects.Play(this, address, duration: 5);
        // The controller is made here, so its Update has to be called here, too, after each frame.
        // It is disposed only after the picture, which needs the effect on the figure.
        var picture = Take(1, materials.Update);
        materials.Dispose();
        return picture;
    }

    /// <summary>
    /// The last frame is left to the window: one second means 29 frames in the loop and the 30th in
    /// its Step, during which the callback must deliver the picture.
    /// </summary>
    private Texture Take(float seconds, Action? eachFrame = null)
    {
        _stage.Display = null;
        for (var frame = 1; frame < seconds * FrameRate; frame++)
        {
            _stage.Frame(1.0 / FrameRate);
            _stage.Physics.Step();
            eachFrame?.Invoke();
        }
        _stage.Display = _window;
        Texture? picture = null;
        _window.TakeScreenshot(taken => picture = taken);
        _window.Step();
        return picture!;
    }
}
