/*
 * Turns values into the text that an editing field shows, and that text back into values. Write
 * picks the form by the value's type, and Read goes the other way: types that IsRecord accepts
 * pass through JSON, the others through the component field's own reader. HasText tells callers
 * which types may make that round trip, so ask it before offering a field. Text that cannot be
 * read ends in a FormatException.
 */
using System.Globalization;
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Templates;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>Values as the window's fields show them: as templates write them, and the generator's records as JSON.</summary>
internal static class FieldTexts
{
    public static string Write(object? value) => value switch
    {
        null => "",
        Vector2 vector => Join(vector.X, vector.Y),
        Vector3 vector => Join(vector.X, vector.Y, vector.Z),
        _ when IsRecord(value.GetType()) => JSONUtil.ToJsonText(DescrValues.Write(value), minify: true),
        _ => Convert.ToString(value, CultureInfo.InvariantCulture)!,
    };

    /// <exception cref="FormatException">It is no such value.</exception>
    public static object? Read(ComponentField field, Type type, string text)
    {
        if (!IsRecord(type))
            return field.Read(type, text);
        // An emptied record becomes null here, before the JSON reader would have to make sense of
        // no text.
        if (text.Length == 0)
            return null;

        var problems = new List<ContentProblem>();
        // No node means that reading failed, and the first problem collected becomes the message.
        return SourceReader.Read(new SourceFile(field.Name, text), new Origins(), problems) is { } node
            ? DescrValues.ReadRecord(type, node)
            : throw new FormatException(problems[0].ToString());
    }

    public static Vector3 ReadVector(string text)
    {
        var numbers = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        // Spaces and commas both separate, so "1, 2 3" gives three numbers; testing them first
        // lets the message quote the whole text.
        if (numbers.Length != 3 || !numbers.All(static number => float.TryParse(number, CultureInfo.InvariantCulture, out _)))
            throw new FormatException($"'{text}' is not 3 numbers");
        return new Vector3(Array.ConvertAll(numbers, static number => float.Parse(number, CultureInfo.InvariantCulture)));
    }

    /// <summary>Whether such a value can be shown as a text and be read again.</summary>
    public static bool HasText(Type type) => type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(Vector2)
        || type == typeof(Vector3) || type == typeof(Platform.Rendering.Color) || type == typeof(Curve) || IsRecord(type);

    /// <summary>What a new entry of a list begins as.</summary>
    public static object Empty(Type type) =>
        type == typeof(string) ? "" : IsRecord(type) ? DescrValues.ReadRecord(type, []) : Activator.CreateInstance(type)!;

    private static bool IsRecord(Type type) => type.Assembly == typeof(Model.Places.GenNode).Assembly && !type.IsEnum;

    private static string Join(params ReadOnlySpan<float> numbers)
    {
        var texts = new string[numbers.Length];
        // 0.12345 is written as 0.123, so reading a text back can lose digits.
        for (var i = 0; i < texts.Length; i++)
            texts[i] = MathF.Round(numbers[i], 3).ToString(CultureInfo.InvariantCulture);
        return string.Join(' ', texts);
    }
}
