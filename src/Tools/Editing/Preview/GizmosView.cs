using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;
using Murvel.Tools.Drawing;
using Murvel.Tools.Helpers;

namespace Murvel.Tools.Editing;

/// <summary>Draws what the views of the nodes draw over the scene, and writes their labels.</summary>
public sealed class GizmosView : Component
{
    private static readonly Color Chosen = Color.Parse("#ffb030");

    private readonly Gizmos _gizmos = new();
    private readonly List<Text> _labels = [];

    protected override void OnEnable() => Stage.Rendering.CameraFills += Fill;

    protected override void OnDisable() => Stage.Rendering.CameraFills -= Fill;

    protected override void OnLateUpdate()
    {
        _gizmos.Clear();
        if (EditorWindow.Of(Stage) is not { } window)
            return;

        var settings = EditorServices.Of(Stage).GizmosSettings;
        if (EditorServices.Of(Stage).Owner.Down<LayoutPreview>()[0].Layout is { } layout)
            LayoutGizmos.Draw(_gizmos, settings, layout, window.Editor.Home);
        foreach (var view in window.Editor.Root.Owner.Down<DescrView>())
        {
            view.DrawGizmos(_gizmos);
            if (settings.DrawNames && view is BaseGenNodeDescrView && view.Get<PlaceGenLayerChildDescrView>() is not null && view.Owner.Children.Count == 0)
                _gizmos.Label(view.Transform.Position + settings.NameOffset * Vector3.UnitY, view.Owner.Name, Color.White);
        }

        DrawSelected(window.Editor.Selected);
        if (Get<GroundHand>()?.Hovered is { } hovered && hovered.Alive())
            _gizmos.Label(hovered.Transform.Position, hovered.Name, Chosen);
        Write(window);
    }

    private void DrawSelected(SceneObject selected)
    {
        foreach (var component in selected.Components)
        {
            (component as DescrView)?.DrawSelectedSelf(_gizmos);
            (component as Primitive)?.DrawSelectedSelf(_gizmos);
            (component as SceneHelper)?.DrawGizmos(_gizmos.Lines);
        }

        var (at, footprint) = (selected.Transform.Position, GroundHand.FootprintOf(selected));
        if (selected.Get<Zone>() is not null)
        {
            _gizmos.WireBox(at, Quaternion.Identity, footprint with { Y = 0 }, Chosen);
            return;
        }

        _gizmos.Circle(at, Math.Max(footprint.X, footprint.Z) / 2 + 0.6f, Chosen);
        _gizmos.Line(at, at + selected.Transform.Forward * (footprint.Z / 2 + 2), Chosen);
    }

    private void Write(EditorWindow window)
    {
        var camera = Stage.Rendering.Cameras[0];
        for (var i = 0; i < Math.Max(_labels.Count, _gizmos.Labels.Count); i++)
        {
            if (i == _labels.Count)
                _labels.Add(window.AddLabel());
            _labels[i].Owner.SetActive(i < _gizmos.Labels.Count);
            if (i >= _gizmos.Labels.Count)
                continue;

            var (at, text, color) = _gizmos.Labels[i];
            var pixel = camera.WorldToScreen(at);
            (_labels[i].Value, _labels[i].Color) = (pixel.Z > 0 ? text : "", color);
            _labels[i].Transform.Position = pixel with { Z = 0 };
        }
    }

    private void Fill(Camera camera, RenderQueue queue)
    {
        if (camera.Target is null && !queue.IsForShadows)
            _gizmos.Render(queue);
    }
}
