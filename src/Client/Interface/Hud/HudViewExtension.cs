using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Small things that many of the HUD's views do.</summary>
public static class HudViewExtension
{
    /// <summary>Writes a number without making a string.</summary>
    public static void ShowNumber(this Text text, int number, string prefix = "")
    {
        Span<char> letters = stackalloc char[prefix.Length + 11];
        prefix.CopyTo(letters);
        number.TryFormat(letters[prefix.Length..], out var length);
        text.SetText(letters[..(prefix.Length + length)]);
    }

    /// <summary>Writes "3/10" without making a string.</summary>
    public static void ShowFraction(this Text text, int amount, int total)
    {
        Span<char> letters = stackalloc char[24];
        amount.TryFormat(letters, out var length);
        letters[length++] = '/';
        total.TryFormat(letters[length..], out var rest);
        text.SetText(letters[..(length + rest)]);
    }

    /// <summary>The colour at a place, 0 to 1, of a gradient whose stops are evenly spread.</summary>
    public static Color At(this Color[] stops, float place)
    {
        var scaled = Math.Clamp(place, 0, 1) * (stops.Length - 1);
        var below = (int)scaled;
        return Color.Lerp(stops[below], stops[Math.Min(below + 1, stops.Length - 1)], scaled - below);
    }
}
