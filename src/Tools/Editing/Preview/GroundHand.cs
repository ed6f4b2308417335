/*
 * Turns the state of the mouse and keys into changes of the selected node. OnUpdate first finds
 * what is under the pointer, then lets Grasp choose a node and remember the grip, moves that node
 * while the grip lasts, and on release reports the move through EditorWindow.Try. Turns by key are
 * reported the same way, at once. FindAt and Covers decide what a point of the ground hits, for
 * hovering and for clicks alike.
 */
using System.Numerics;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;

namespace Murvel.Tools.Editing;

/// <summary>Takes hold of what lies on the ground: a click chooses it, a drag moves it, and Q and E turn it.</summary>
public sealed class GroundHand : Component
{
    private const float TurnStep = 15;

    /// <summary>Metres to which positions are rounded.</summary>
    private const float Grain = 0.1f;

    /// <summary>
    /// Where the ground was pressed; null while nothing is dragged. _from is the node's position at
    /// that moment.
    /// </summary>
    private Vector3? _grip;
    private Vector3 _from;

    private SceneViewCamera Eye => Stage.Rendering.Cameras[0].Get<SceneViewCamera>()!;

    /// <summary>What a click would choose.</summary>
    public SceneObject? Hovered { get; private set; }

    /// <summary>Width, height and depth.</summary>
    public static Vector3 FootprintOf(SceneObject node) =>
        node.Get<BaseGenNodeDescrView>()?.Footprint ?? (node.Get<Zone>() is null ? Vector3.One : node.Transform.LocalScale);

    public static Vector3 Rounded(Vector3 point) => new(Rounded(point.X), Rounded(point.Y), Rounded(point.Z));

    protected override void OnUpdate()
    {
        if (EditorWindow.Of(Stage) is not { Editor: var editor } window)
            return;

        var input = Stage.Input;
        // Found anew when the mouse moves, so in between it can hold a node that has been
        // destroyed; GizmosView asks whether it is alive.
        if (input.MouseDelta != Vector2.Zero)
            Hovered = DebugDrawerGlEditorViewRay.TryGetCurrentSceneViewRay(Stage, out var over) && over.AtHeight(0) is { } under ? FindAt(editor, under) : null;
        if (DebugDrawerGlEditorViewRay.TryAcquireCurrentSceneViewClickRay(Stage, out var ray, out var button)
            && button == MouseButton.Left && ray.AtHeight(0) is { } pressed)
            Grasp(editor, pressed);
        // A pointer still within Grain of the grip moves nothing, so a plain click doesn't shift
        // the node. The whole way from the grip is added to _from, so rounding doesn't add up over
        // the frames.
        if (_grip is { } grip && Eye.Pointed is { } point && (point - grip).Length() > Grain)
            editor.Selected.Transform.Position = Rounded(_from + point - grip);
        if (input.Released(MouseButton.Left) && _grip is not null)
        {
            _grip = null;
            // A click that moved nothing is not reported as a change.
            if (editor.Selected.Transform.Position != _from)
                window.Try();
        }

        if (!Stage.Ui.IsTyping && !input.Held(Key.LeftControl) && editor.Selected != editor.Root.Owner)
            Turn(window, (input.Pressed(Key.E) ? TurnStep : 0) - (input.Pressed(Key.Q) ? TurnStep : 0));
    }

    /// <summary>
    /// Divides by 10 instead of multiplying by 0.1f, which has no exact float: 1.23 becomes 12,
    /// then 12 / 10 = 1.2.
    /// </summary>
    private static float Rounded(float length) => MathF.Round(length / Grain) / MathF.Round(1 / Grain);

    private static void Turn(EditorWindow window, float degrees)
    {
        if (degrees == 0)
            return;

        var transform = window.Editor.Selected.Transform;
        transform.LocalEuler = new Vector3(0, MathF.Round(transform.LocalEuler.Y + degrees), 0);
        window.Try();
    }

    private void Grasp(NodeEditor editor, Vector3 point)
    {
        if (FindAt(editor, point) is not { } found)
            return;

        editor.Selected = found;
        (_grip, _from) = (point, found.Transform.Position);
    }

    /// <summary>
    /// Of several the smallest. What was chosen before stays so while it is under the pointer. Points and zones can be taken while their
    /// layer is shown.
    /// </summary>
    private static SceneObject? FindAt(NodeEditor editor, Vector3 point)
    {
        var found = editor.Root.Owner.Down<PlaceGenLayerChildDescrView>().Select(static part => part.Owner)
            .Concat(editor.Root.Owner.Down<Primitive>().Select(static part => part.Owner).Where(part => part.Parent == editor.Selected || part.Parent == editor.Selected.Parent))
            .Where(node => Covers(node, point)).ToList();
        // With nothing under the point MinBy gives null, and Grasp then leaves the selection as it
        // was.
        return found.Contains(editor.Selected) ? editor.Selected : found.MinBy(static node => FootprintOf(node).Length());
    }

    private static bool Covers(SceneObject node, Vector3 point)
    {
        var (size, away) = (FootprintOf(node), Vector3.Transform(point - node.Transform.Position, Quaternion.Inverse(node.Transform.Rotation)));
        // The offset is in the node's own axes here, and height doesn't count. A node 1 wide is
        // hit up to 0.7 from its middle instead of 0.5, so that small ones can be grasped.
        return MathF.Abs(away.X) <= Math.Max(size.X / 2, 0.7f) && MathF.Abs(away.Z) <= Math.Max(size.Z / 2, 0.7f);
    }
}
