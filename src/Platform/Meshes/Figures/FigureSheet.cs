using System.Globalization;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Meshes;

/// <summary>A file of <c>content/figures</c>: colours, parts, and the lines that put a figure together.</summary>
public sealed class FigureSheet
{
    /// <summary>By name, then by stage; the last one holds for all later stages.</summary>
    internal Dictionary<string, Color[]> Colors { get; } = [];

    internal Dictionary<string, List<FigureLine>> Parts { get; } = [];

    internal List<FigureLine> Lines { get; } = [];

    /// <summary>Degrees by which the hues of the figure's rare variant differ.</summary>
    public float ShinyHue { get; private set; } = 150;

    /// <summary>The gap between the figure and the ground, in heights.</summary>
    public float Hover { get; private set; }

    /// <summary>The highest stage that any of its lines tells from the one before.</summary>
    public int Stages =>
        Lines.Max(static line => line.Options.Values.Select(static value => value.Count('/') + 1).Append(line.FirstStage).Max());

    [AssetFile("figures", ".txt")]
    internal static FigureSheet Read(ContentFile file)
    {
        var sheet = new FigureSheet();
        var part = sheet.Lines;
        foreach (var (index, text) in File.ReadLines(file.Path).Index())
        {
            var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith('#'))
                continue;
            var place = new Place(file.Name, index + 1, 1);
            try
            {
                if (text[0] == ' ')
                    part.Add(FigureLine.Parse(words, place));
                else if (words is ["part", var name])
                    sheet.Parts[name] = part = [];
                else
                    sheet.ReadLine(words, place, file.Assets);
            }
            catch (FormatException error)
            {
                file.Problems.Add(place, error.Message);
            }
        }
        return sheet;
    }

    private void ReadLine(string[] words, Place place, AssetStore assets)
    {
        switch (words)
        {
            case ["use", .. var addresses]:
                foreach (var address in addresses)
                    TakeOver((FigureSheet)assets.Require(typeof(FigureSheet), address));
                break;
            case ["colors", .. var colors]:
                foreach (var pair in colors.Select(static color => color.Split('=')))
                    Colors[pair[0]] = Array.ConvertAll(pair[^1].Split('/'), static text => Color.Parse(text));
                break;
            case ["shiny", var degrees]:
                ShinyHue = float.Parse(degrees, CultureInfo.InvariantCulture);
                break;
            case ["hover", var gap]:
                Hover = float.Parse(gap, CultureInfo.InvariantCulture);
                break;
            default:
                Lines.Add(FigureLine.Parse(words, place));
                break;
        }
    }

    private void TakeOver(FigureSheet other)
    {
        foreach (var (name, color) in other.Colors)
            Colors[name] = color;
        foreach (var (name, part) in other.Parts)
            Parts[name] = part;
        Lines.AddRange(other.Lines);
    }
}
