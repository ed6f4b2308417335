/*
 * Holds the shared palette that Headgear and Outfits paint with, so changing a tone here recolours
 * hats and clothes together. The fields are filled once, when the class is first needed; if
 * Color.Parse throws on one string, every tone becomes unusable, not just that one.
 */
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>The colours of what people wear, hold and build machines from.</summary>
internal static class Tones
{
    public static readonly Color Ink = Color.Parse("#2f2428");
    public static readonly Color Linen = Color.Parse("#f3e7cb");
    public static readonly Color Snow = Color.Parse("#f4f7fa");
    public static readonly Color Canvas = Color.Parse("#d3b983");
    public static readonly Color Oilskin = Color.Parse("#f5c132");
    public static readonly Color Signal = Color.Parse("#ee7a2b");
    public static readonly Color Red = Color.Parse("#cc4a3c");
    public static readonly Color Rust = Color.Parse("#b2562f");
    public static readonly Color Plum = Color.Parse("#7d4a78");
    public static readonly Color Navy = Color.Parse("#3d5478");
    public static readonly Color Blue = Color.Parse("#4b8fd0");
    public static readonly Color Teal = Color.Parse("#3b9c98");
    public static readonly Color Green = Color.Parse("#4f8a4c");
    public static readonly Color Olive = Color.Parse("#7c7c48");
    public static readonly Color Umber = Color.Parse("#594033");
    public static readonly Color Slate = Color.Parse("#454c5a");
    public static readonly Color Brass = Color.Parse("#d9a441");
    public static readonly Color Copper = Color.Parse("#cb7745");
    public static readonly Color Chrome = Color.Parse("#dbe5ee");
    public static readonly Color Ice = Color.Parse("#a9e2f5");

    // These shine by themselves.
    public static readonly Color FrostLight = Color.Parse("#63cde600");
    /// <summary>
    /// The light colours carry two more digits than the others, 00 at the end. Keep them when
    /// changing a shade: they are what sets a glowing colour apart from a plain one with the same
    /// red, green and blue.
    /// </summary>
    public static readonly Color WarmLight = Color.Parse("#ffc44d00");
    public static readonly Color AlarmLight = Color.Parse("#ff4a3300");
    public static readonly Color AuroraLight = Color.Parse("#5fe39a00");
}
