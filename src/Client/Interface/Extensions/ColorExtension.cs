/*
 * Multiplies colours part by part; a single number or a Vector3 is first widened to a Vector4, so
 * one product serves all overloads.
 */
using System.Numerics;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

public static class ColorExtension
{
    /// <summary>Multiplies all four parts.</summary>
    public static Color Scale(this Color color, float factor) => color.Scale(new Vector4(factor));

    public static Color Scale(this Color color, Vector4 factors) => color * new Color(factors.X, factors.Y, factors.Z, factors.W);

    /// <summary>Keeps the alpha.</summary>
    public static Color Scale(this Color color, Vector3 factors) => color.Scale(new Vector4(factors, 1));
}
