using System.Globalization;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>The cells of a tile pattern as people write them: "w !onF" for a wall that is no floor.</summary>
internal static class TileTexts
{
    /// <summary>Each code with what it stands for. The place in the list is its bit.</summary>
    public static readonly IReadOnlyList<(string Code, string Meaning)> CurrentTileLayerNames =
    [
        ("w", "wall (wall or hole(water) or black space)"), ("onF", "on floor"), ("c", "ceiling (ex. high items)"),
        ("onW", "on wall (ex. torch)"), ("b", "location's border (exit zone)"), ("r", "rails"), ("ww", "wall (subtype of 'w')"),
        ("wh", "hole(water) (subtype of 'w')"), ("d", "decal"), ("ce", "cell edge"), ("whc", "cliff on wh (wall-hole or hole(water))"),
    ];

    /// <summary>The bits that a text names, and of these the ones that are to be set. A bit without a code goes by its number.</summary>
    /// <exception cref="FormatException">It names something else.</exception>
    public static (int Mask, int Value) ParseTileStr(string text, string nodeName)
    {
        var (mask, value) = (0, 0);
        foreach (var piece in text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            var isNegated = piece[0] == '!';
            var code = isNegated ? piece[1..] : piece;
            var index = CurrentTileLayerNames.ToList().FindIndex(known => known.Code == code);
            if (index < 0 && !(int.TryParse(code, NumberStyles.None, CultureInfo.InvariantCulture, out index) && index < 32))
                throw new FormatException($"bad tiles chars! (nodeName:`{nodeName}`) '{piece}' in '{text}'");

            mask |= 1 << index;
            if (!isNegated)
                value |= 1 << index;
        }

        return (mask, value);
    }

    /// <summary>The texts of a pattern, from which the numbers are made anew when it is saved. A cell without one is described by its numbers.</summary>
    public static List<string> Load(RawNode node, string textKey, string valueKey, string maskKey)
    {
        var (texts, values, masks) = (node.GetStringList(textKey), node.GetIntList(valueKey), node.GetIntList(maskKey));
        if (values.Count != masks.Count)
            throw new DescrException(node, $"'{valueKey}' has {values.Count} cells, but '{maskKey}' {masks.Count}");

        for (var index = texts.Count; index < values.Count; index++)
        {
            if ((values[index] & ~masks[index]) != 0)
                throw new DescrException(node, $"'{valueKey}' sets bits in its cell {index} that '{maskKey}' leaves out");
            texts.Add(Describe(values[index], masks[index]));
        }

        return texts;
    }

    public static void Save(RawNode node, List<string> texts, string textKey, string valueKey, string maskKey)
    {
        var cells = texts.ConvertAll(text => ParseTileStr(text, node.GetString("name")));
        node[textKey] = new RawList(texts);
        node[valueKey] = new RawList(cells.Select(static cell => (object)cell.Value));
        node[maskKey] = new RawList(cells.Select(static cell => (object)cell.Mask));
    }

    private static string Describe(int value, int mask) => string.Join(' ', Enumerable.Range(0, 32)
        .Where(bit => (mask >> bit & 1) != 0)
        .Select(bit => ((value >> bit & 1) != 0 ? "" : "!")
            + (bit < CurrentTileLayerNames.Count ? CurrentTileLayerNames[bit].Code : bit.ToString(CultureInfo.InvariantCulture))));
}
