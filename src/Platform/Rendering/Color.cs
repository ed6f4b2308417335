using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;

namespace Murvel.Platform.Rendering;

/// <summary>A colour as the screen shows it (sRGB), each part from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);

    public static Color Black => new(0, 0, 0);

    public static Color Clear => new(0, 0, 0, 0);

    /// <summary>Four bytes, red in the lowest, as vertices and pixels hold them.</summary>
    public uint Packed => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color FromPacked(uint rgba) =>
        new((rgba & 255) / 255f, (rgba >> 8 & 255) / 255f, (rgba >> 16 & 255) / 255f, (rgba >> 24) / 255f);

    public static Color Lerp(Color from, Color to, float t)
    {
        var mixed = Vector4.Lerp(from.ToVector(), to.ToVector(), Math.Clamp(t, 0, 1));
        return new Color(mixed.X, mixed.Y, mixed.Z, mixed.W);
    }

    /// <summary>Reads #rgb, #rrggbb and #rrggbbaa.</summary>
    public static bool TryParse([NotNullWhen(true)] string? text, out Color color)
    {
        color = default;
        if (text is not ['#', .. var digits] || digits.Length is not (3 or 6 or 8))
            return false;
        if (digits.Length == 3)
            digits = string.Concat(digits.Select(digit => new string(digit, 2)));
        if (!uint.TryParse(digits.PadRight(8, 'f'), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var rgba))
            return false;
        color = FromPacked(System.Buffers.Binary.BinaryPrimitives.ReverseEndianness(rgba));
        return true;
    }

    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is not a colour like #rrggbb");

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Towards white for positive amounts, towards black for negative ones, up to 1.</summary>
    public Color Shade(float amount) => Lerp(this, (amount < 0 ? Black : White) with { A = A }, MathF.Abs(amount));

    /// <summary>Turns the colour about the axis of the greys, as the shaders' "_HueShift" does: 120 degrees make red green.</summary>
    public Color ShiftHue(float degrees)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(Vector3.One), float.DegreesToRadians(degrees));
        var turned = Vector3.Clamp(Vector3.Transform(new Vector3(R, G, B), turn), Vector3.Zero, Vector3.One);
        return new Color(turned.X, turned.Y, turned.Z, A);
    }

    public Vector4 ToVector() => new(R, G, B, A);

    public override string ToString() => $"#{System.Buffers.Binary.BinaryPrimitives.ReverseEndianness(Packed):x8}";

    private static uint Byte(float part) => (uint)MathF.Round(Math.Clamp(part, 0, 1) * 255);
}
