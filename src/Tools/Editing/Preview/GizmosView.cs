/*
 * Rebuilds one list of gizmos late in the frame and gives it to the renderer when a camera's queue
 * is filled. OnLateUpdate empties Drawn, then the layout, the views of the nodes, the selection
 * and the hovered node add to it in turn. Labels take another way than lines: Write, which has to
 * come last, turns them into images and texts of the window, while Fill renders Drawn for as long
 * as the component is enabled.
 */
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
    private static readonly Color Shade = new(0, 0, 0, 0.6f);

    private readonly List<Image> _labels = [];

    /// <summary>In the last frame.</summary>
    public Gizmos Drawn { get; } = new();

    protected override void OnEnable() => Stage.Rendering.CameraFills += Fill;

    protected override void OnDisable() => Stage.Rendering.CameraFills -= Fill;

    protected override void OnLateUpdate()
    {
        // Comes before the window is looked for, so that without one Fill doesn't draw the gizmos
        // of an earlier frame again.
        Drawn.Clear();
        if (EditorWindow.Of(Stage) is not { } window)
            return;

        var settings = EditorServices.Of(Stage).GizmosSettings;
        if (EditorServices.Of(Stage).Owner.Down<LayoutPreview>()[0].Layout is { } layout)
            LayoutGizmos.Draw(Drawn, settings, layout, window.Editor.Home);
        foreach (var view in window.Editor.Root.Owner.Down<DescrView>())
        {
            view.DrawGizmos(Drawn);
            if (settings.DrawNames && view is BaseGenNodeDescrView && view.Get<PlaceGenLayerChildDescrView>() is not null && view.Owner.Children.Count == 0)
                Drawn.Label(view.Transform.Position + settings.NameOffset * Vector3.UnitY, view.Owner.Name, Color.White);
        }

        DrawSelected(window.Editor.Selected);
        if (Get<GroundHand>()?.Hovered is { } hovered && hovered.Alive())
            Drawn.Label(hovered.Transform.Position, hovered.Name, Chosen);
        Write(window);
    }

    private void DrawSelected(SceneObject selected)
    {
        foreach (var component in selected.Components)
        {
            (component as DescrView)?.DrawRedirected(Drawn);
            (component as Primitive)?.DrawSelectedSelf(Drawn);
            (component as SceneHelper)?.DrawGizmos(Drawn.Lines);
        }

        var (at, footprint) = (selected.Transform.Position, GroundHand.FootprintOf(selected));
        if (selected.Get<Zone>() is not null)
        {
            Drawn.WireBox(at, Quaternion.Identity, footprint with { Y = 0 }, Chosen);
            return;
        }

        // A footprint 4 wide and 2 deep gets a radius of 4 / 2 + 0.6 = 2.6, and a line that ends 2
        // / 2 + 2 = 3 ahead of the middle.
        Drawn.Circle(at, Math.Max(footprint.X, footprint.Z) / 2 + 0.6f, Chosen);
        Drawn.Line(at, at + selected.Transform.Forward * (footprint.Z / 2 + 2), Chosen);
    }

    private void Write(EditorWindow window)
    {
        var camera = Stage.Rendering.Cameras[0];
        // Labels are kept from frame to frame. With 3 of them and 5 wanted, two are added on the
        // way; with 5 and 2 wanted, the last three are switched off.
        for (var i = 0; i < Math.Max(_labels.Count, Drawn.Labels.Count); i++)
        {
            if (i == _labels.Count)
                _labels.Add(window.AddLabel());
            _labels[i].Owner.SetActive(i < Drawn.Labels.Count);
            if (i >= Drawn.Labels.Count)
                continue;

            var (at, words, color, background) = Drawn.Labels[i];
            var (pixel, text) = (camera.WorldToScreen(at), _labels[i].Owner.Down<Text>().Single());
            (text.Value, text.Color) = (pixel.Z > 0 ? words : "", color);
            (_labels[i].Sprite, _labels[i].Color) = (background, GizmosSettings.IsBright(color) ? Shade : Color.White);
            // At or behind the camera pixel.Z isn't positive and the words were emptied above, so
            // the background has to go with them.
            _labels[i].Enabled = background is not null && text.Value.Length > 0;
            _labels[i].Transform.Position = pixel with { Z = 0 };
        }
    }

    private void Fill(Camera camera, RenderQueue queue)
    {
        if (camera.Target is null && !queue.IsForShadows)
            Drawn.Render(queue);
    }
}
