using System.Globalization;
using System.Numerics;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Meshes;

/// <summary>One line of a figure's file, as it reads for one stage and one copy of its row.</summary>
internal sealed record FigureLine(Place Place, int FirstStage, int LastStage, string Solid, IReadOnlyDictionary<string, string> Options)
{
    private static readonly string[] Flags = ["pair", "out", "flat", "sharp", "twin"];
    private static readonly string[] Keys = ["on", "at", "size", "turn", "spin", "row", "as", "bone", "path", "sides", "under", "over", .. Flags];

    public int Stage { get; init; } = 1;

    /// <summary>From 0 for the first copy of a row to 1 for the last.</summary>
    public float Along { get; init; }

    /// <summary>The option's value for the stage; the last one that is written holds for all later stages.</summary>
    public string? this[string key] =>
        Options.GetValueOrDefault(key)?.Split('/') is { } values ? values[Math.Min(Stage, values.Length) - 1] : null;

    public static FigureLine Parse(string[] words, Place place)
    {
        var (first, last) = (1, int.MaxValue);
        if (char.IsAsciiDigit(words[0][0]) && words.Length > 1)
        {
            first = words[0][0] - '0';
            last = words[0][^1] == '+' ? last : words[0][^1] - '0';
            words = words[1..];
        }
        var options = new Dictionary<string, string>();
        foreach (var word in words[1..])
        {
            var (key, value) = word.Split('=', 2) is [var name, var text] ? (name, text)
                : Flags.Contains(word) ? (word, "") : ("colors", word);
            if (key != "colors" && !Keys.Contains(key))
                throw new FormatException($"there is no option '{key}'{Spelling.Suggest(key, Keys)}");
            if (!options.TryAdd(key, value))
                throw new FormatException($"'{word}': the line has its {key} already");
        }
        return new FigureLine(place, first, last, words[0], options);
    }

    public bool Has(string key) => Options.ContainsKey(key);

    /// <summary>The copies that a stage shows: none, one, or a row.</summary>
    public IEnumerable<FigureLine> CopiesFor(int stage)
    {
        var line = this with { Stage = stage };
        var count = stage < FirstStage || stage > LastStage ? 0 : (int)line.Number(line["row"] ?? "1");
        return Enumerable.Range(0, count).Select(i => line with { Along = i / Math.Max(count - 1f, 1) });
    }

    /// <summary>One number stands for all three.</summary>
    public Vector3 Vector(string key, float otherwise = 0) => this[key] is not { } text ? new Vector3(otherwise) : Numbers(text) switch
    {
        [var all] => new Vector3(all),
        [var x, var y, var z] => new Vector3(x, y, z),
        _ => throw new FormatException($"{key} is one number or three"),
    };

    public float[] Numbers(string text) => Array.ConvertAll(text.Split(','), Number);

    /// <summary>"1..3..2" runs from 1 over 3 to 2 along a row; "4|6" is 4 in the first stage and 6 from the second on.</summary>
    public float Number(string text)
    {
        var byStage = text.Split('|');
        var stops = byStage[Math.Min(Stage, byStage.Length) - 1].Split("..");
        var at = Along * (stops.Length - 1);
        return float.Lerp(Read(stops[(int)at]), Read(stops[Math.Min((int)at + 1, stops.Length - 1)]), at - (int)at);

        static float Read(string number) =>
            float.TryParse(number, CultureInfo.InvariantCulture, out var value)
                ? value
                : throw new FormatException($"'{number}' is not a number");
    }
}
