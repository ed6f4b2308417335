/*
 * Turns attribute texts into colours, distances and edges, with names looked up in the theme of
 * the given assets. Text that can't be read ends in a FormatException.
 */
using System.Globalization;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Ui;

/// <summary>Reads attributes that may name something of the theme.</summary>
internal static class ThemeValues
{
    private static readonly char[] Separators = [' ', ','];

    /// <summary>#rrggbb, a colour's name, or that with an alpha in hundredths: <c>ink/50</c>.</summary>
    [ValueParser]
    public static Color ReadColor(string text, AssetStore assets)
    {
        // Literal colours come first, so a theme name that can itself be read as a colour is not
        // looked up.
        if (Color.TryParse(text, out var color))
            return color;
        var theme = Theme.Of(assets);
        var parts = text.Split('/');
        if (theme.TryGetColor(parts[0], out color))
        {
            if (parts.Length == 1)
                return color;
            // The share multiplies the colour's own alpha: "ink/50" with an alpha of 0.8 gives
            // 0.4.
            if (parts.Length == 2 && float.TryParse(parts[1], CultureInfo.InvariantCulture, out var alpha))
                return color.WithAlpha(color.A * alpha / 100);
        }
        // Reached by an unknown name, an unreadable alpha or more than one slash; only the part
        // before the slash is used for the suggestion.
        throw new FormatException($"'{text}' is no colour{Spelling.Suggest(parts[0], theme.ColorNames)}");
    }

    [ValueParser]
    public static Space ReadSpace(string text, AssetStore assets) => Theme.Of(assets).ReadSpace(text);

    /// <summary>One distance for all sides, horizontal and vertical, or left, right, upper, lower.</summary>
    [ValueParser]
    public static Edges ReadEdges(string text, AssetStore assets)
    {
        var theme = Theme.Of(assets);
        // Empty pieces are removed, so "4, 8" counts as two distances although a comma and a space
        // separate them. Three distances are refused.
        return text.Split(Separators, StringSplitOptions.RemoveEmptyEntries) switch
        {
            [var all] => new Edges(theme.ReadSpace(all)),
            [var x, var y] => new Edges(theme.ReadSpace(x), theme.ReadSpace(y)),
            [var left, var right, var upper, var lower] =>
                new Edges(theme.ReadSpace(left), theme.ReadSpace(right), theme.ReadSpace(upper), theme.ReadSpace(lower)),
            _ => throw new FormatException($"'{text}' is not one, two or four distances"),
        };
    }
}
