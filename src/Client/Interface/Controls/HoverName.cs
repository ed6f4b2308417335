using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// Tells the name of a control that shows only an icon, or what one with a name is for, while the mouse lies on it and no tooltip
/// says more.
/// </summary>
public sealed class HoverName : ControllerBase, IPointerHoverHandler
{
    /// <summary>Seconds. The mouse may rest there for long while the keys play on.</summary>
    private const float Stay = 4;

    /// <summary>Pixels that stay free at the edges of the screen.</summary>
    private const float Edge = 6;

    /// <summary>The address of the plate that tells it.</summary>
    [Authored] private string _look = "hud/parts/HoverName";

    private SceneObject? _plate;
    private Routine? _farewell;

    public string Term { get; set; } = "";

    private static TooltipsController? Tooltips => GameManager.Instance?.UiManager.TooltipsController;

    private bool HasTooltip => Owner.Up<TooltipTarget>()?.GetModel() is { } model && Tooltips?.SuitsRestingMouse(model) == true;

    public void OnPointerEnter(PointerEvent pointer)
    {
        // What appears below a mouse that rests, as the HUD does after the builder, wasn't asked about.
        if (_plate is not null || pointer.Delta == Vector2.Zero || Term.Length == 0 || HasTooltip || Owner.Up<Canvas>() is not { } canvas)
            return;
        _plate = Stage.Assets.Load<SceneObject>(_look)?.Copy(Owner);
        if (_plate is null)
            return;
        var text = _plate.Down<Text>(inactive: true)[0];
        text.Term = Term;
        _plate.SetActive(true);

        // Over the controls around it.
        Stage.Ui.RebuildAll();
        _plate.SetParent(canvas.Owner);
        _plate.Transform.Position += new Vector3(WayOntoScreen((Rect)text.Owner.Parent!.Transform), 0);
        _farewell = Run(LeaveAfterAWhile());
    }

    public void OnPointerExit(PointerEvent pointer) => TakeAway();

    protected override void OnDisable() => TakeAway();

    private Vector2 WayOntoScreen(Rect words)
    {
        var (area, edge) = (words.ScreenArea(), new Vector2(Edge));
        return Vector2.Max(edge - area.Min, Vector2.Zero) + Vector2.Min(Stage.Screen.Size - edge - area.Max, Vector2.Zero);
    }

    /// <summary>At once, if a click opens a tooltip that tells more.</summary>
    private IEnumerator LeaveAfterAWhile()
    {
        var (end, tooltip) = (Stage.Time.Now + Stay, Tooltips?.Shown);
        while (Stage.Time.Now < end && (Tooltips?.Shown is not { } shown || shown == tooltip))
            yield return null;
        TakeAway();
    }

    private void TakeAway()
    {
        _farewell?.Stop();
        _farewell = null;
        _plate?.Destroy();
        _plate = null;
    }
}
