using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui.Controls;
using Murvel.Platform.Ui.Graphics;
using Murvel.Platform.Ui.Layout;

namespace Murvel.Platform.Ui.Elements;

/// <summary>A button. With a text or an icon it makes both itself; otherwise its children say what it shows.</summary>
public sealed class ButtonElement : RowElement
{
    public ButtonElement() => Align = Alignment.MiddleCenter;

    public string? Text { get; set; }

    /// <summary>Of a translated text.</summary>
    public string? Term { get; set; }

    public float TextSize { get; set; } = 24;

    public Color TextColor { get; set; } = Rendering.Color.White;

    public Sprite? Icon { get; set; }

    protected override void AddComponents(SceneObject target)
    {
        Color ??= Rendering.Color.White;
        base.AddComponents(target);
        target.Add<Button>();
        if (Icon is not null)
            AddIcon(target);
        if (Text is not null || Term is not null)
            TextElement.Add(AddPart(target, "text").Owner, Text ?? "", Term, TextSize, bold: true).Color = TextColor;
    }

    private void AddIcon(SceneObject target)
    {
        var part = AddPart(target, "icon").Owner;
        var size = new LayoutSize(TextSize * 1.3f, TextSize * 1.3f, 0);
        part.Add<LayoutElement>(element => (element.Width, element.Height) = (size, size));
        part.Add<Image>(image => (image.Sprite, image.Color, image.PreserveAspect, image.RaycastTarget) = (Icon, TextColor, true, false));
    }
}
