using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;

namespace Murvel.Tools.Drawing;

/// <summary>Draws lines for developers over what the cameras on the screen see. It goes with its scene.</summary>
public sealed class DebugDrawerGlRenderer : Component
{
    private readonly List<DebugDrawerGl> _drawers = [];
    private readonly Dictionary<DebugDrawerGl, Action<DebugDrawerGl>> _updaters = [];

    /// <summary>The stage's own, which is made when it is first asked for.</summary>
    public static DebugDrawerGlRenderer Of(Stage stage) =>
        stage.Scenes.Active.Roots.Select(static root => root.Get<DebugDrawerGlRenderer>()).FirstOrDefault(static found => found is not null)
        ?? new SceneObject(stage, nameof(DebugDrawerGlRenderer)).Add<DebugDrawerGlRenderer>();

    /// <summary>The one whose picture the lines were last drawn into.</summary>
    public Camera? Camera => (Get<DebugDrawerGlCameraTracker>() ?? Owner.Add<DebugDrawerGlCameraTracker>()).Camera;

    /// <param name="immediateRender">Says anew in each frame what there is to draw.</param>
    public DebugDrawerGl AddDrawer(Action<DebugDrawerGl>? immediateRender = null) => AddDrawer(new DebugDrawerGl(), immediateRender);

    /// <inheritdoc cref="AddDrawer(Action{DebugDrawerGl}?)"/>
    public DebugDrawerGl AddDrawer(DebugDrawerGl drawer, Action<DebugDrawerGl>? immediateRender = null)
    {
        _drawers.Add(drawer);
        if (immediateRender is not null)
            _updaters.Add(drawer, immediateRender);
        return drawer;
    }

    public void RemoveDrawer(DebugDrawerGl drawer)
    {
        _drawers.Remove(drawer);
        _updaters.Remove(drawer);
    }

    protected override void OnEnable() => Stage.Rendering.CameraFills += Fill;

    protected override void OnDisable() => Stage.Rendering.CameraFills -= Fill;

    /// <summary>The last one comes first. One whose callback fails keeps what it has drawn last.</summary>
    protected override void OnLateUpdate()
    {
        for (var i = _drawers.Count - 1; i >= 0; i--)
        {
            var drawer = _drawers[i];
            if (!_updaters.TryGetValue(drawer, out var update))
                continue;

            drawer.Clear();
            try
            {
                update(drawer);
            }
            catch (Exception error)
            {
                Stage.Log.Exception(error, this);
                _updaters.Remove(drawer);
            }
        }
    }

    private void Fill(Camera camera, RenderQueue queue)
    {
        if (camera.Target is not null || queue.IsForShadows)
            return;
        for (var i = _drawers.Count - 1; i >= 0; i--)
            _drawers[i].RenderToGlContext(queue);
    }
}
