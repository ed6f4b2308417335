using System.Text.RegularExpressions;
using Murvel.Client.Core;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>Texts that players write, and times in words.</summary>
public static class TextHelper
{
    private const char Refused = '\0';

    // A text of any length comes from the player: without backtracking the matching never takes long.
    private static readonly Regex MailVerification = new(
        @"^\w+([-+.']\w+)*@\w+([-.]\w+)*\.\w+([-.]\w+)*$", RegexOptions.NonBacktracking);

    /// <summary>The longest time that is shown, in seconds: 365 days.</summary>
    internal const double MaxTimeSpan = 31_536_000;

    // A name or message is one line, and can't end the part in which tags are shown as they are.
    private static readonly string[] Unwanted = ["\\n", "\n", "\\r", "\r", "\\t", "\t", "</noparse"];

    /// <summary>The character, or the one with code 0 when the font and its own fallbacks lack it.</summary>
    public static char CorrectChar(Font font, char addedChar) => font.CanShow(addedChar) ? addedChar : Refused;

    /// <summary>Makes a text that was written elsewhere fit for one line. What the font lacks becomes the character with code 0.</summary>
    public static string CorrectString(Font font, string? baseString)
    {
        if (string.IsNullOrEmpty(baseString))
            return "";
        var text = string.Create(baseString.Length, (font, baseString), static (letters, from) =>
        {
            // Breaks and tabs have no picture; they are taken out below.
            for (var i = 0; i < letters.Length; i++)
                letters[i] = from.baseString[i] is '\n' or '\r' or '\t' ? from.baseString[i] : CorrectChar(from.font, from.baseString[i]);
        });
        foreach (var unwanted in Unwanted)
            text = StringReplace(text, unwanted);
        return text.Trim();
    }

    /// <summary>Shows the tags in a player's text as they are.</summary>
    public static string NoParse(string text) => $"<noparse>{StringReplace(text, "</noparse")}</noparse>";

    /// <summary>A time in words, such as "2 days 5 hours"; the short form has only the largest unit.</summary>
    public static string ParsTime(double seconds, bool isShort)
    {
        var span = ToSpan(Math.Clamp(seconds, -MaxTimeSpan, MaxTimeSpan));
        return Fill(GetTimeFormat(span, isShort), span);
    }

    /// <summary>Two pairs of digits: minutes and seconds, or above an hour hours and minutes, or above a day days and hours.</summary>
    public static string ParsTimeDigits(double seconds)
    {
        var span = ToSpan(seconds);
        var (left, right) = span switch
        {
            { Days: >= 1 } => (span.Days, span.Hours),
            { Hours: >= 1 } => (span.Hours, span.Minutes),
            _ => (span.Minutes, span.Seconds),
        };
        return $"{TwoDigits(left)}:{TwoDigits(right)}";
    }

    /// <summary>Turns a shown right-to-left text around for other programs. Several lines all end with a line feed.</summary>
    public static void FixRTLIfNeeded(ref string text)
    {
        if (text.Length > 0 && Translator.IsRight2Left)
            text = RightToLeftText.Reverse(text) + (text.Contains('\n') ? "\n" : "");
    }

    public static bool IsValidEmail(string email) => MailVerification.IsMatch(email);

    private static string StringReplace(string text, string unwanted)
    {
        while (text.Contains(unwanted, StringComparison.Ordinal))
            text = text.Replace(unwanted, "", StringComparison.Ordinal);
        return text;
    }

    private static string GetTimeFormat(TimeSpan span, bool isShort)
    {
        var (unit, next, hasNext) = span switch
        {
            { Days: >= 1 } => ("time_days", "time_hours", span.Hours >= 1),
            { Hours: >= 1 } => ("time_hours", "time_minutes", span.Minutes >= 1),
            { Minutes: >= 1 } => ("time_minutes", "time_seconds", span.Seconds >= 1),
            _ => ("time_seconds", "", false),
        };
        if (isShort || !hasNext)
            return unit.ToLocalized();
        // What is read first stands last where letters run from the right.
        return Translator.IsRight2Left
            ? $"{next.ToLocalized()} {unit.ToLocalized()}"
            : $"{unit.ToLocalized()} {next.ToLocalized()}";
    }

    private static string Fill(string format, TimeSpan span) => format.SafeFormat(span.Days, span.Hours, span.Minutes, span.Seconds);

    private static TimeSpan ToSpan(double seconds) =>
        TimeSpan.FromMilliseconds(Math.Round(seconds * 1000, MidpointRounding.AwayFromZero));

    private static string TwoDigits(int number) => number < 10 ? $"0{number}" : number.ToStringLookup();
}
