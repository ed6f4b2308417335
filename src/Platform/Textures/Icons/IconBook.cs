/*
 * Turns lines of icon text into coloured outlines and finds which line a free name means. The
 * lines come from the embedded resources under icons/, each written as keywords, a colon and
 * drawing parts split by semicolons. They are read once, when first needed, and shared by later
 * calls. A caller gets a keyword from FindKeyword and hands it to ShapesOf, which walks the parts
 * in order, follows references to other icons and has Outlines build each shape.
 */
using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Text.RegularExpressions;
using Murvel.Platform.Rendering;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Textures;

/// <summary>The icons of the files in <c>content/icons</c> by keyword.</summary>
internal static partial class IconBook
{
    /// <summary>
    /// Ends icons that use each other in a circle. The icon asked for has depth 0, so a chain of
    /// five can be read and a sixth throws.
    /// </summary>
    private const int DeepestUse = 4;

    private static readonly Dictionary<string, Color> Colors = new()
    {
        ["iron"] = Color.Parse("#a7b4bf"), ["wood"] = Color.Parse("#b57c48"), ["leather"] = Color.Parse("#8b5a3c"), ["gold"] = Color.Parse("#f1b737"),
        ["stone"] = Color.Parse("#9c9a97"), ["coal"] = Color.Parse("#3c3a42"), ["ember"] = Color.Parse("#ee7f35"), ["red"] = Color.Parse("#cf4a3e"),
        ["pink"] = Color.Parse("#e8718c"), ["violet"] = Color.Parse("#9a6ad0"), ["blue"] = Color.Parse("#4f8fc4"), ["cyan"] = Color.Parse("#5cc3d6"),
        ["leaf"] = Color.Parse("#79a844"), ["straw"] = Color.Parse("#e4b850"), ["bread"] = Color.Parse("#d79a56"), ["meat"] = Color.Parse("#c7594a"),
        ["rope"] = Color.Parse("#cfab78"), ["paper"] = Color.Parse("#efdcb4"), ["skin"] = Color.Parse("#e8b48c"), ["white"] = Color.Parse("#f5ecdc"),
    };

    /// <summary>
    /// Problems found by this reading are dropped with their list; Check reads the files again to
    /// report them.
    /// </summary>
    private static readonly Lazy<Dictionary<string, string>> Lines = new(() => Read(new ProblemList()));

    public static IReadOnlyCollection<string> Keywords => Lines.Value.Keys;

    public static void Check(ProblemList problems) => Read(problems);

    /// <summary>
    /// The keyword that a name means: the name itself; else the last of its words that is one, for an iron axe is an axe; else the last that it contains.
    /// Null if there is none.
    /// </summary>
    public static string? FindKeyword(string name)
    {
        if (Lines.Value.ContainsKey(name))
            return name;

        // Lower case, because the lookup of words is case-sensitive: "items/IronAxe" gives
        // "items", "iron" and "axe", tried from the back.
        var words = Word().Matches(name).Select(static match => match.Value.ToLowerInvariant()).ToArray();
        for (var i = words.Length - 1; i >= 0; i--)
        {
            if (FindWord(words[i]) is { } keyword)
                return keyword;
        }
        // Compares where matches end: the latest end wins, and at the same end the longer keyword.
        // With "hammer" and "warhammer" as keywords, both end at 12 in "bigwarhammer", so
        // "warhammer" is taken.
        var (best, end) = ((string?)null, 0);
        foreach (var keyword in Lines.Value.Keys)
        {
            // Keywords of up to three letters turn up by chance inside other words, so they count
            // only as whole words.
            var at = keyword.Length > 3 ? name.LastIndexOf(keyword, StringComparison.OrdinalIgnoreCase) : -1;
            if (at >= 0 && (at + keyword.Length > end || at + keyword.Length == end && keyword.Length > best!.Length))
                (best, end) = (keyword, at + keyword.Length);
        }
        return best;
    }

    /// <summary>
    /// Tries the word as it stands before its singular forms, so that a keyword ending in s is
    /// still found: "berries", then "berrie", then "berry".
    /// </summary>
    private static string? FindWord(string word) => ((string[])[word, word.TrimEnd('s'), word.EndsWith("ies") ? word[..^3] + "y" : word])
        .FirstOrDefault(Lines.Value.ContainsKey);

    /// <summary>In the order of drawing; a <see cref="FormatException"/> says which one can't be read.</summary>
    public static List<IconShape> ShapesOf(string keyword)
    {
        var shapes = new List<IconShape>();
        AddShapes(keyword, shapes, Matrix3x2.Identity, depth: 0);
        return shapes;
    }

    private static void AddShapes(string keyword, List<IconShape> shapes, Matrix3x2 place, int depth)
    {
        if (depth > DeepestUse || !Lines.Value.TryGetValue(keyword, out var line))
            throw new FormatException($"there is no icon '{keyword}' to use, or it uses itself");

        // Each turn starts from place again, so turns replace one another instead of adding up,
        // and "turn 0" sets the icon upright. Being local, a turn in a used icon ends with that
        // icon.
        var turn = place;
        foreach (var part in line.Split(';', StringSplitOptions.TrimEntries))
        {
            var words = part.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words[0] == "turn")
            {
                // Negative because y points up: positive degrees turn clockwise, around the middle
                // of the picture.
                turn = Matrix3x2.CreateRotation(-Number(words[1]) * MathF.PI / 180, new Vector2(50)) * place;
                continue;
            }

            if (words[0] is "use" or "inset" or "badge")
            {
                // An inset shrinks to 20 to 80 on both axes; a badge shrinks around (76, 24), the
                // lower right. A plain use keeps its size and place.
                var (scale, center) = words[0] switch { "inset" => (0.6f, 50), "badge" => (0.42f, 76), _ => (1, 50) };
                var at = new Vector2(center, 100 - center);
                var within = Matrix3x2.CreateTranslation(new Vector2(-50)) * Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(at);
                // Goes first to lie beneath the badge, and with turn alone, so its line is written
                // in the coordinates of the full picture.
                if (words[0] == "badge")
                    AddShapes("badge_ground", shapes, turn, depth + 1);
                AddShapes(words[1], shapes, within * turn, depth + 1);
                continue;
            }
            var outlines = Outlines.Make(words[1], Array.ConvertAll(words[2..], Number)) ?? throw new FormatException($"icon '{keyword}': '{part}'");
            foreach (var outline in outlines)
            {
                // Make builds new arrays on each call, so the points can be moved in place.
                for (var i = 0; i < outline.Length; i++)
                    outline[i] = Vector2.Transform(outline[i], turn);
            }
            shapes.Add(new IconShape(ColorOf(words[0]), outlines));
        }

        static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
    }

    private static Color? ColorOf(string name)
    {
        if (name == "cut")
            return null;
        // Each sign adds a step, and the last character decides the direction: "iron--" is shaded
        // by -0.4, "iron+" by 0.28.
        var plain = name.TrimEnd('+', '-');
        var steps = name.Length - plain.Length;
        return Colors[plain].Shade(name.EndsWith('-') ? -0.2f * steps : 0.28f * steps);
    }

    private static Dictionary<string, string> Read(ProblemList problems)
    {
        var lines = new Dictionary<string, string>();
        var assembly = Assembly.GetExecutingAssembly();
        // The fixed order decides which icon keeps a keyword that occurs twice: the first one read
        // stays, and the later one is only reported.
        foreach (var file in assembly.GetManifestResourceNames().Where(static name => name.StartsWith("icons/")).Order(StringComparer.Ordinal))
        {
            using var reader = new StreamReader(assembly.GetManifestResourceStream(file)!);
            for (var number = 1; reader.ReadLine() is { } line; number++)
            {
                if (line.StartsWith('#') || line.IndexOf(':') is not (> 0 and var colon))
                    continue;
                foreach (var keyword in line[..colon].Split(' ').Where(keyword => !lines.TryAdd(keyword, line[(colon + 1)..].Trim())))
                    problems.Add(new Place($"content/{file}", number, 1), $"another icon has the keyword '{keyword}'");
            }
        }
        return lines;
    }

    [GeneratedRegex("[A-Z]?[a-z]+|[A-Z]+")]
    private static partial Regex Word();
}
