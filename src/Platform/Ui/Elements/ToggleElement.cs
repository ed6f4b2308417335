using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Ui;

/// <summary>A switch whose whole area changes its look while it is on: a tab, or one of several choices.</summary>
public sealed class ToggleElement : LabelledElement
{
    public ToggleElement() => Align = Alignment.MiddleCenter;

    /// <summary>Lies over the background while it is on.</summary>
    public Sprite? Mark { get; set; }

    public Color MarkColor { get; set; } = Rendering.Color.White;

    /// <summary>Of the text while it is on.</summary>
    public Color? MarkTextColor { get; set; }

    /// <summary>It belongs to the nearest group above, unless the template names another.</summary>
    public override void Finish(SceneObject target)
    {
        var toggle = target.Get<Toggle>()!;
        toggle.Group ??= target.Up<ToggleGroup>();
    }

    protected override void AddComponents(SceneObject target)
    {
        Color ??= Rendering.Color.White;
        base.AddComponents(target);
        var mark = AddPart(target, "mark").Owner;
        mark.Add<LayoutElement>(element => element.Ignored = true);
        mark.Add<Image>(image => (image.Sprite, image.Color, image.RaycastTarget) = (Mark ?? Panel, MarkColor, false));
        mark.SetActive(false);
        var label = AddLabel(target, bold: true);
        target.Add<Toggle>(toggle =>
            (toggle.Mark, toggle.Label, toggle.LabelOff, toggle.LabelOn) = (mark, label, TextColor, MarkTextColor ?? TextColor));
    }
}
