/*
 * Evaluates the operators, index lookups and built-in functions of formulas on untyped tree
 * values. Apply, Index and Call each choose an arm by matching the name or the operands' runtime
 * types, so the order of arms matters. Arithmetic goes through ToNumber into double and comes back
 * through FromNumber, which refuses infinities, rounds, and picks int, long or double. Operands
 * that don't fit end in a FormatException that describes what was found. Nothing is stored between
 * calls.
 */
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Authoring;

/// <summary>What formulas can do with the values of a tree. A mistake is a <see cref="FormatException"/>.</summary>
internal static class FormulaValues
{
    /// <summary>
    /// Inclusive: a range of exactly 10,000 elements still passes.
    /// </summary>
    private const int LongestRange = 10_000;

    /// <summary>Decimals that a result keeps: 0.1 + 0.2 is 0.3.</summary>
    private const int Decimals = 9;

    /// <summary>
    /// The pattern 0 matches an int alone, which suffices for calculated zeros because FromNumber
    /// turns 0.0 into one. Empty lists and objects count as true.
    /// </summary>
    public static bool IsTrue(object? value) => value is not (null or false or 0 or "");

    /// <summary>
    /// Null, objects and lists are refused rather than written out, so "a" + null is a mistake and
    /// not "a".
    /// </summary>
    public static string ToText(object? value) => value switch
    {
        null or RawNode or RawList => throw Mismatch("a text", value),
        bool flag => flag ? "true" : "false",
        _ => RawValue.ToText(value),
    };

    /// <summary>A whole number becomes an integer, as if it had been written as one.</summary>
    public static object FromNumber(double number)
    {
        // Division by zero ends here, since double arithmetic yields infinity or NaN instead of
        // throwing.
        if (!double.IsFinite(number))
            throw new FormatException("the result is no finite number");
        // Has to come before the test for whole numbers: 2.9999999999999996 becomes 3 and then an
        // int.
        number = Math.Round(number, Decimals);
        // As a double, long.MaxValue is 2^63, which no longer fits a long, so numbers from there
        // on stay doubles.
        if (!double.IsInteger(number) || Math.Abs(number) >= long.MaxValue)
            return number;
        // Without the cast to object both branches would widen to long, and patterns such as "int
        // at" in Index would no longer match a calculated number.
        return Math.Abs(number) <= int.MaxValue ? (int)number : (object)(long)number;
    }

    /// <summary>
    /// Equality comes first because it accepts operands of any type. One text is enough to make "+"
    /// join, so 1 + "a" is "1a", while a text and a list fail in ToText.
    /// </summary>
    public static object Apply(string sign, object? left, object? right) => (sign, left, right) switch
    {
        ("==", _, _) => AreEqual(left, right),
        ("!=", _, _) => !AreEqual(left, right),
        ("+", RawList first, RawList second) => new RawList(first.Concat(second)),
        ("+", string, _) or ("+", _, string) => ToText(left) + ToText(right),
        _ => Calculate(sign, ToNumber(left), ToNumber(right)),
    };

    /// <summary>A field that an object lacks, and any field of null, is null.</summary>
    public static object? Index(object? owner, object? index) => (owner, index) switch
    {
        (null, _) => null,
        (RawNode node, _) => node.GetValueOrDefault(ToText(index)),
        (RawList list, int at) => list.IsInRange(at) ? list[at] : throw new FormatException($"no element {at} in a list of {list.Count}"),
        (RawList, _) => throw Mismatch("an index", index),
        _ => throw Mismatch("an object or a list", owner),
    };

    /// <summary>
    /// Name, argument count and types must all fit, or the last arm reports the call as unknown,
    /// even for a known name such as "len" with a text. With a step, round(7, 5) rounds 1.4 to 1
    /// and gives 5.
    /// </summary>
    public static object? Call(string function, object?[] arguments) => (function, arguments) switch
    {
        ("round", [var x]) => FromNumber(Round(ToNumber(x))),
        ("round", [var x, var step]) => FromNumber(Round(ToNumber(x) / ToNumber(step)) * ToNumber(step)),
        ("floor", [var x]) => FromNumber(Math.Floor(ToNumber(x))),
        ("ceil", [var x]) => FromNumber(Math.Ceiling(ToNumber(x))),
        ("abs", [var x]) => FromNumber(Math.Abs(ToNumber(x))),
        ("sin", [var degrees]) => FromNumber(Math.Sin(double.DegreesToRadians(ToNumber(degrees)))),
        ("cos", [var degrees]) => FromNumber(Math.Cos(double.DegreesToRadians(ToNumber(degrees)))),
        ("min", [_, ..]) => FromNumber(arguments.Min(ToNumber)),
        ("max", [_, ..]) => FromNumber(arguments.Max(ToNumber)),
        ("len", [RawList list]) => list.Count,
        ("len", [RawNode node]) => node.Count,
        ("keys", [RawNode node]) => new RawList(node.Keys),
        ("values", [RawNode node]) => new RawList(node.Values),
        ("has", [RawList list, var element]) => list.Exists(other => AreEqual(other, element)),
        ("text", [var value]) => ToText(value),
        ("pad", [var value, int width]) => ToText(value).PadLeft(width, '0'),
        ("lower", [string text]) => text.ToLowerInvariant(),
        ("roman", [int number]) => number.ToRomanNumber(),
        _ => throw new FormatException($"no function {function}({string.Join(", ", arguments.Select(Describe))})"),
    };

    /// <summary>
    /// Only builds the exception; the caller has to throw it.
    /// </summary>
    public static FormatException Mismatch(string expected, object? found) => new($"expected {expected}, found {Describe(found)}");

    /// <summary>
    /// Any sign not listed falls through to the power. Range bounds lose their fraction in the
    /// cast, and "%" keeps the sign of the left side: -7 % 3 is -1.
    /// </summary>
    private static object Calculate(string sign, double left, double right) => sign switch
    {
        "<" => left < right,
        "<=" => left <= right,
        ">" => left > right,
        ">=" => left >= right,
        ".." => Range((int)left, (int)right),
        "+" => FromNumber(left + right),
        "-" => FromNumber(left - right),
        "*" => FromNumber(left * right),
        "/" => FromNumber(left / right),
        "%" => FromNumber(left % right),
        _ => FromNumber(Math.Pow(left, right)),
    };

    /// <summary>Empty if it ends right before its start, as "1..0". One that goes further down is a mistake.</summary>
    private static RawList Range(int first, int last) => ((long)last - first + 1) switch
    {
        > LongestRange => throw new FormatException($"the range {first}..{last} is too long"),
        < 0 => throw new FormatException($"the range {first}..{last} goes down"),
        var length => new RawList(Enumerable.Range(first, (int)length).Cast<object?>()),
    };

    /// <summary>
    /// Halves go away from zero, 2.5 to 3 and -2.5 to -3; the default of Math.Round would give 2
    /// and -2.
    /// </summary>
    private static double Round(double number) => Math.Round(number, MidpointRounding.AwayFromZero);

    /// <summary>
    /// Numbers are compared as doubles because Equals on a boxed int 1 and a boxed double 1.0 is
    /// false. A number never equals a text.
    /// </summary>
    private static bool AreEqual(object? left, object? right) =>
        IsNumber(left) && IsNumber(right) ? ToNumber(left) == ToNumber(right) : Equals(left, right);

    private static bool IsNumber(object? value) => value is int or long or double;

    /// <summary>
    /// Texts aren't parsed and bools don't count as numbers: "5" * 2 and true + 1 are both
    /// mistakes.
    /// </summary>
    private static double ToNumber(object? value) => IsNumber(value) ? RawValue.ToDouble(value) : throw Mismatch("a number", value);

    private static string Describe(object? value) => RawNodeExtension.Describe(value);
}
