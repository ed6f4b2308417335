/*
 * Builds a button on its object: the base components first, then the Button, then an icon if there
 * is one, and last the label.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Ui;

/// <summary>A button. With a text or an icon it makes both itself; otherwise its children say what it shows.</summary>
public sealed class ButtonElement : LabelledElement
{
    public ButtonElement() => Align = Alignment.MiddleCenter;

    public Sprite? Icon { get; set; }

    protected override void AddComponents(SceneObject target)
    {
        // Set before the base call, so that the components added there find a colour; one that was
        // given is kept.
        Color ??= Rendering.Color.White;
        base.AddComponents(target);
        target.Add<Button>();
        if (Icon is not null)
            AddIcon(target);
        AddLabel(target, bold: true);
    }

    private void AddIcon(SceneObject target)
    {
        var part = AddPart(target, "icon").Owner;
        // The icon is a little larger than the text: 26 units square for a text size of 20.
        var size = new LayoutSize(TextSize * 1.3f, TextSize * 1.3f, 0);
        part.Add<LayoutElement>(element => (element.Width, element.Height) = (size, size));
        part.Add<Image>(image => (image.Sprite, image.Color, image.PreserveAspect, image.RaycastTarget) = (Icon, TextColor, true, false));
    }
}
