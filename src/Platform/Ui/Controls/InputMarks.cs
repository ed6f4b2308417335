/*
 * Draws the caret and the selection as plain quads over the label of an InputField. The field
 * hands over its label and editor, sets IsShown and calls Restart after a change, and calls Blink
 * in its updates while it is focused. Build then takes the places from the label and the editor.
 */
using System.Numerics;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Ui;

/// <summary>The caret and the selection of an input field.</summary>
internal sealed class InputMarks : Graphic
{
    private const double BlinkTime = 0.5;
    private const float CaretWidth = 2;

    private bool _isShown;
    private bool _caretIsOn = true;
    private double _since;

    [NotAuthored]
    public Text Label { get; set; } = null!;

    [NotAuthored]
    public TextEditor Editor { get; set; } = null!;

    [NotAuthored]
    public bool IsShown
    {
        get => _isShown;
        set => Change(ref _isShown, value);
    }

    /// <summary>Shows the caret at its new place at once.</summary>
    public void Restart(double now)
    {
        (_since, _caretIsOn) = (now, true);
        // Needed even if the caret was already on, because the caret or the selection may have
        // moved.
        MarkMesh();
    }

    /// <summary>
    /// Counts half seconds since Restart, and even ones show the caret: 0.3 s gives 0, on; 0.7 s
    /// gives 1, off.
    /// </summary>
    public void Blink(double now) => Change(ref _caretIsOn, (int)((now - _since) / BlinkTime) % 2 == 0);

    protected override void Build(UiMesh mesh)
    {
        if (!_isShown)
            return;
        var plain = Stage.Ui.Glyphs.PlainUv;
        var height = Label.Size * 1.25f;
        var selected = Label.Color.WithAlpha(0.25f).Packed;
        for (var i = Editor.SelectionStart; i < Editor.SelectionEnd; i++)
        {
            var (from, to) = (Label.PositionOf(i), Label.PositionOf(i + 1));
            // A character that ends on another line gets no quad, which would otherwise span both
            // lines.
            if (to.Y == from.Y)
                mesh.AddQuad(Lower(from, height), Lower(to, height) + new Vector2(0, height), plain, plain, selected);
        }
        if (!_caretIsOn)
            return;
        var at = Lower(Label.PositionOf(Editor.Caret), height);
        mesh.AddQuad(at, at + new Vector2(CaretWidth, height), plain, plain, Label.Color.Packed);
    }

    /// <summary>From a point on the baseline to the lower end of a caret there.</summary>
    private Vector2 Lower(Vector2 baseline, float height) => Label.Corner + baseline - new Vector2(0, height * 0.22f);
}
