using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Ui;

/// <summary>
/// A pop-up: its panel over a background that dims the rest and that can be clicked, all below the child "root". The view
/// receives <c>canvasGroup</c>, <c>backgroundButton</c> and <c>dialogAnimation</c> if it has such fields.
/// </summary>
public sealed class ModalElement : UiElement
{
    public Sprite? Panel { get; set; }

    public Color Color { get; set; } = Color.White;

    public Color Dim { get; set; } = new(0, 0, 0, 0.6f);

    /// <summary>Covers the game behind the panel, in the colour of <see cref="Dim"/>; white leaves it as it is.</summary>
    public Sprite? Picture { get; set; }

    public Sprite? Shadow { get; set; }

    public Edges Padding { get; set; }

    public Space Gap { get; set; }

    /// <summary>Off where a slip of the mouse would throw away what was typed.</summary>
    public bool ClickBesideCloses { get; set; } = true;

    /// <summary>Of the panel; without a height it takes what its content wants.</summary>
    public new Vector2 Size { get; set; } = new(720, 0);

    /// <summary>Where the panel stands: from 0 0, at the lower left, to 1 1.</summary>
    public Vector2 Anchor { get; set; } = new(0.5f);

    public override SceneObject ContentOf(SceneObject target) => target.Find("panel")!;

    public override void Finish(SceneObject target)
    {
        ViewParts.Offer(target, "canvasGroup", target.Get<CanvasGroup>()!);
        if (ClickBesideCloses)
            ViewParts.Offer(target, "backgroundButton", target.Find("background")!.Get<Button>()!);
        if (target.Get<UiAnimator>() is { } animator)
            ViewParts.Offer(target, "dialogAnimation", animator);
    }

    protected override void AddComponents(SceneObject target)
    {
        target.Add<CanvasGroup>();
        var root = AddPart(target, "root").Owner;
        var background = AddPart(root, "background").Owner;
        background.Add<Image>(image => (image.Sprite, image.Color) = (Picture, Dim));
        background.Add<Button>(button => (button.Navigation, button.ShowsTouch) = (NavigationMode.None, false));
        var panel = AddPart(root, "panel");
        panel.AnchorMin = panel.AnchorMax = panel.Pivot = Anchor;
        panel.SizeDelta = Size;
        panel.Owner.Add<Image>(image => (image.Sprite, image.Color, image.Shadow) = (Panel, Color, Shadow));
        panel.Owner.Add<ColumnLayout>(layout => (layout.Padding, layout.Spacing) = (Padding, Gap));
        if (Size.Y == 0)
            panel.Owner.Add<SizeFitter>(fitter => fitter.Height = true);
    }
}
