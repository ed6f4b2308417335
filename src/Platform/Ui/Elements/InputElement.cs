/*
 * Builds a text field on a box: a padded, masked "window" part holds two overlapping texts, the
 * hint and the typed text. The InputField is added last, as its setup hands it both texts as
 * Placeholder and Label.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Ui;

/// <summary>A field to write in; its other attributes are those of <see cref="InputField"/>.</summary>
public sealed class InputElement : BoxElement
{
    public string Hint { get; set; } = "";

    /// <summary>Of a translated hint.</summary>
    public string? HintTerm { get; set; }

    public float TextSize { get; set; } = 24;

    public Color TextColor { get; set; } = Rendering.Color.White;

    public Color HintColor { get; set; } = new(1, 1, 1, 0.5f);

    public Edges Padding { get; set; } = new(16, 8);

    public bool MultiLine { get; set; }

    protected override void AddComponents(SceneObject target)
    {
        // Only an unset colour turns white, and does so before the base class builds; one given by
        // the template stays.
        Color ??= Rendering.Color.White;
        base.AddComponents(target);
        var window = AddPart(target, "window");
        window.Stretch(Padding.Left, Padding.Lower, Padding.Right, Padding.Upper);
        window.Owner.Add<Mask>();
        var hint = TextElement.Add(AddPart(window.Owner, "hint").Owner, Hint, HintTerm, TextSize, bold: false);
        var label = TextElement.Add(AddPart(window.Owner, "text").Owner, "", null, TextSize, bold: false);
        (hint.Color, label.Color, hint.Wrap) = (HintColor, TextColor, MultiLine);
        // Both texts share one alignment, so typing starts where the hint stood.
        hint.Align = label.Align = MultiLine ? Alignment.UpperLeft : Alignment.MiddleLeft;
        target.Add<InputField>(field => (field.Label, field.Placeholder, field.MultiLine) = (label, hint, MultiLine));
    }
}
