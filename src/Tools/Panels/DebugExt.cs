/*
 * Wraps a text in a colour tag, taking red from the lowest byte of the packed value: 0x4AB0F5
 * gives #F5B04A.
 */
using Murvel.Platform.Rendering;

namespace Murvel.Tools.Panels;

/// <summary>Colours within a text.</summary>
public static class DebugExt
{
    public static string Colorize(string message, Color color) => $"<color=#{color.Packed & 0xff:X2}{color.Packed >> 8 & 0xff:X2}{color.Packed >> 16 & 0xff:X2}>{message}</color>";
}
