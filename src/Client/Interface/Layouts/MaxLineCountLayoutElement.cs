using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Gives a text room for a few lines at most; what is beyond them isn't shown.</summary>
public sealed class MaxLineCountLayoutElement : LayoutElementMaxSize
{
    [Authored] private Text _text;
    [Authored] private int _maxLines = 1;

    protected override float HeightCap => GetMaxLinesHeight(_text, _maxLines);

    public static float GetMaxLinesHeight(Text text, int maxLines)
    {
        var first = (text.Font.Ascender - text.Font.Descender) * text.Size;
        var step = (text.Font.LineHeight + text.LineSpacing / 100) * text.Size;
        return MathF.Ceiling(first + step * Math.Max(0, maxLines - 1));
    }

    protected override void OnCreate() => _text.Page = 1;
}
