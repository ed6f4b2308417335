using System.Text;
using Murvel.Client.Core;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>Writes times into texts without making strings, for timers that run.</summary>
public static class TextTimerExtension
{
    /// <summary>The units' texts hold the place of a number, such as "{0}", at the side from which they are read.</summary>
    private const int PlaceLength = 3;

    // One for each thread, since several games may run side by side.
    [ThreadStatic] private static StringBuilder? _period;
    [ThreadStatic] private static StringBuilder? _format;

    private static StringBuilder Period => _period ??= new();

    private static StringBuilder Format => _format ??= new();

    /// <summary>Shows the largest unit of a time and, unless it is to be short, the next one.</summary>
    public static void SetTimePeriod(this Text text, double seconds, bool isShort = false)
    {
        Period.Clear().AppendTime(seconds, isShort);
        SetBuilderToText(text, Period);
    }

    /// <summary>The same within a translated text, in place of its "{0}".</summary>
    public static void SetTimePeriod(this Text text, double seconds, string formatLocalizationId, bool isShort = false)
    {
        Period.Clear().AppendTime(seconds, isShort);
        var format = formatLocalizationId.ToLocalized();
        Format.Clear();
        if (format.IsFormat())
            AppendFormatNoAlloc(Format, format, Period);
        else
            Format.Append(Period);
        SetBuilderToText(text, Format);
    }

    /// <summary>For texts that are made once.</summary>
    public static string FormatTimeAllocatesUseExtensionInstead(double seconds, bool isShort) =>
        Period.Clear().AppendTime(seconds, isShort).ToString();

    public static StringBuilder AppendTime(this StringBuilder builder, double seconds, bool isShort)
    {
        var span = TimeSpan.FromSeconds(Math.Clamp((long)seconds, -(long)TextHelper.MaxTimeSpan, (long)TextHelper.MaxTimeSpan));
        return span switch
        {
            { Days: >= 1 } => AppendPair(builder, span.Days, "time_days", span.Hours, "time_hours", isShort),
            { Hours: >= 1 } => AppendPair(builder, span.Hours, "time_hours", span.Minutes, "time_minutes", isShort),
            { Minutes: >= 1 } => AppendPair(builder, span.Minutes, "time_minutes", span.Seconds, "time_seconds", isShort),
            _ => AppendValue(builder, span.Seconds, "time_seconds"),
        };
    }

    private static StringBuilder AppendPair(StringBuilder builder, int value, string term, int next, string nextTerm, bool isShort)
    {
        if (isShort || next < 1)
            return AppendValue(builder, value, term);
        // What is read first stands last where letters run from the right.
        if (Translator.IsRight2Left)
            (value, term, next, nextTerm) = (next, nextTerm, value, term);
        AppendValue(builder, value, term).Append(' ');
        return AppendValue(builder, next, nextTerm);
    }

    private static StringBuilder AppendValue(StringBuilder builder, int value, string term) => Translator.IsRight2Left
        ? AppendLetter(builder, term).AppendLookup(value)
        : AppendLetter(builder.AppendLookup(value), term);

    /// <summary>The unit without the place of its number.</summary>
    private static StringBuilder AppendLetter(StringBuilder builder, string term)
    {
        var unit = term.ToLocalized();
        if (unit.Length < PlaceLength)
            return builder.Append(unit);
        return Translator.IsRight2Left
            ? builder.Append(unit, 0, unit.Length - PlaceLength)
            : builder.Append(unit, PlaceLength, unit.Length - PlaceLength);
    }

    private static void AppendFormatNoAlloc(StringBuilder builder, string format, StringBuilder value)
    {
        var (open, close) = (format.IndexOf('{'), format.IndexOf('}'));
        builder.Append(format, 0, open).Append(value).Append(format, close + 1, format.Length - close - 1);
    }

    private static void SetBuilderToText(Text text, StringBuilder builder)
    {
        if (Translator.IsRight2Left)
            Reverse(builder);
        text.RightToLeft = Translator.IsRight2Left;
        text.SetText(builder);
    }

    private static void Reverse(StringBuilder builder)
    {
        for (int i = 0, j = builder.Length - 1; i < j; i++, j--)
            (builder[i], builder[j]) = (builder[j], builder[i]);
    }
}
