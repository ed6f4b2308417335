using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Ui;

/// <summary>A control that can make a text of its own.</summary>
public abstract class LabelledElement : RowElement
{
    public string? Text { get; set; }

    /// <summary>Of a translated text.</summary>
    public string? Term { get; set; }

    public float TextSize { get; set; } = 24;

    public Color TextColor { get; set; } = Rendering.Color.White;

    /// <summary>Null when there is nothing to say.</summary>
    protected Text? AddLabel(SceneObject target, bool bold)
    {
        if (Text is null && Term is null)
            return null;
        var label = TextElement.Add(AddPart(target, "text").Owner, Text ?? "", Term, TextSize, bold);
        label.Color = TextColor;
        return label;
    }
}
