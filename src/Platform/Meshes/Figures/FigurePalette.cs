using Murvel.Platform.Rendering;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Meshes;

/// <summary>The colours that a line can name: the sheet's, and "a", "b" and "c", which a part is given by the line that uses it.</summary>
internal sealed class FigurePalette(FigureSheet sheet, int stage, Color[] given)
{
    private const float ShadeStep = 0.16f;

    private static readonly string[] Defaults = ["coat", "belly", "trim"];

    /// <summary>Each "+" behind the name lightens, each "-" darkens, and "!" makes it shine by itself.</summary>
    public Color Find(string text)
    {
        var name = text.TrimEnd('+', '-', '!');
        var color = name is [>= 'a' and <= 'c' and var letter] ? Given(letter - 'a') : Named(name);
        color = color.Shade(ShadeStep * (text.Count('+') * 1.5f - text.Count('-')));
        return text.Contains('!') ? color.WithAlpha(0) : color;
    }

    /// <summary>The colours that a line lists, none if it leaves them to its surroundings.</summary>
    public Color[] ListedBy(FigureLine line) => line["colors"] is { } names ? Array.ConvertAll(names.Split(','), Find) : [];

    /// <summary>For the lines of a part; colours that its user doesn't list are handed on.</summary>
    public FigurePalette Inside(FigureLine line)
    {
        var listed = ListedBy(line);
        return new FigurePalette(sheet, stage, [.. listed, .. given.Skip(listed.Length)]);
    }

    private Color Given(int index) => index < given.Length ? given[index] : Named(Defaults[index]);

    private Color Named(string name) => sheet.Colors.TryGetValue(name, out var byStage) ? byStage[Math.Min(stage, byStage.Length) - 1]
        : Color.TryParse(name, out var color) ? color
        : throw new FormatException($"there is no colour '{name}'{Spelling.Suggest(name, sheet.Colors.Keys)}");
}
