namespace Murvel.Platform.Ui;

/// <summary>
/// A line of a text in canvas units. The baseline counts from the upper edge of the text, so it is negative; the descender is
/// negative as well.
/// </summary>
public readonly record struct TextLine(float Baseline, float Ascender, float Descender, float Width)
{
    internal int First { get; init; }

    /// <summary>One past its last letter.</summary>
    internal int End { get; init; }
}
