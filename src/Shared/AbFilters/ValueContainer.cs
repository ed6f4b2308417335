/*
 * Pairs a filter value with its kind: Parse turns one word into a typed object, while Parser
 * builds the arrays and ranges itself.
 */
using System.Globalization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Shared.AbFilters;

public sealed record ValueContainer(object Value, LexemType Type) : INodeValue
{
    /// <summary>Reads a single value; null when the word is none.</summary>
    public static ValueContainer? Parse(Lexem lexem)
    {
        var text = lexem.Value!;
        // Each kind keeps its own boxed type, on which StructComparator's type test relies: 5 is
        // an int and 5.0 a double, in any culture.
        object? value = lexem.Type switch
        {
            LexemType.IntNumber => int.Parse(text, CultureInfo.InvariantCulture),
            LexemType.DoubleNumber => double.Parse(text, CultureInfo.InvariantCulture),
            LexemType.String => text.Replace("'", ""),
            LexemType.Date => ParseDate(text),
            LexemType.Version => new Version(text),
            _ => null,
        };
        return value == null ? null : new ValueContainer(value, lexem.Type);
    }

    private static DateTime ParseDate(string text)
    {
        var parts = Array.ConvertAll(text.Split('-'), part => int.Parse(part, CultureInfo.InvariantCulture));
        // The text puts the day first: 31-12-2024 gives the parts 31, 12 and 2024 and becomes
        // midnight UTC of 31 December 2024.
        return new DateTime(parts[2], parts[1], parts[0], 0, 0, 0, DateTimeKind.Utc);
    }
}
