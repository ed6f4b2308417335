using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>A text; its other attributes are those of <see cref="Texts.Text"/>. It lets pointers through.</summary>
public sealed class TextElement : UiElement
{
    public string Text { get; set; } = "";

    /// <summary>Of a translated text.</summary>
    public string? Term { get; set; }

    /// <summary>Height of the letters, not of the element.</summary>
    public new float Size { get; set; } = 24;

    public bool Bold { get; set; }

    /// <summary>As if written with a pen.</summary>
    public bool Hand { get; set; }

    protected override void AddComponents(SceneObject target)
    {
        var text = Add(target, Text, Term, Size, Bold);
        if (Hand)
            text.Font = target.Stage.Ui.Fonts.Hand;
    }

    internal static Text Add(SceneObject target, string value, string? term, float size, bool bold)
    {
        var text = target.Add<Text>();
        if (term is null)
            text.Value = value;
        else
            text.Term = term;
        text.Size = size;
        if (bold)
            text.Font = target.Stage.Ui.Fonts.Bold;
        text.RaycastTarget = false;
        return text;
    }
}
