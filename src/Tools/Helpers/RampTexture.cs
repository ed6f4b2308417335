/*
 * Samples either evenly spaced colours or four channel curves once per pixel, from 0 at the left
 * edge to 1 at the right. The two editor commands differ only in the flag they pass on: both bake,
 * save a PNG, log its path and put the result on the object's renderer if it has one. Bake by
 * itself touches neither the file nor the object.
 */
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;
using Murvel.Tools.Browsing;
using Murvel.Tools.Editing;

namespace Murvel.Tools.Helpers;

/// <summary>
/// Bakes colours, or a curve for each channel, into a texture of one row. It becomes a file of the content, and its object shows it at once.
/// </summary>
public sealed class RampTexture : SceneHelper
{
    /// <summary>At equal distances from the left to the right.</summary>
    public List<Color> Gradient { get; set; } = [Color.Black, Color.White];

    public Curve RCurve { get; set; } = Curve.Line(0, 0, 1, 1);

    public Curve GCurve { get; set; } = Curve.Line(0, 0, 1, 1);

    public Curve BCurve { get; set; } = Curve.Line(0, 0, 1, 1);

    public Curve ACurve { get; set; } = Curve.Line(0, 1, 1, 1);

    public int TextureWidth { get; set; } = 64;

    /// <summary>Its address in templates.</summary>
    public string Texture { get; set; } = "ramp";

    [EditorCommand]
    public void GradientToTexture() => CreateOrUpdateTexture(useGradient: true);

    [EditorCommand]
    public void CurvesToTexture() => CreateOrUpdateTexture(useGradient: false);

    public Texture Bake(bool useGradient)
    {
        if (TextureWidth is < 2 or > 4096)
            throw new FormatException("a ramp is 2 to 4096 pixels wide");

        var ramp = new Texture(TextureWidth, 1);
        for (var i = 0; i < TextureWidth; i++)
        {
            // Dividing by the width less one lets the last pixel reach 1: of 64 pixels, i = 63
            // gives 63 / 63.
            var t = i / (TextureWidth - 1f);
            ramp[i, 0] = useGradient ? ColorAt(t) : new Color(RCurve.At(t), GCurve.At(t), BCurve.At(t), ACurve.At(t));
        }

        return ramp;
    }

    private void CreateOrUpdateTexture(bool useGradient)
    {
        if (Texture.Length == 0 || Texture.IndexOfAny(Path.GetInvalidFileNameChars()) >= 0)
            throw new FormatException($"'{Texture}' can't be the name of a file");

        // Baking comes first, so a refused width or an empty gradient throws before the file is
        // written.
        var (ramp, path) = (Bake(useGradient), LocalPath.RelativeToAssetsPath($"textures/{Texture}.png"));
        Png.Save(ramp, path);
        Stage.Log.Info(path);
        if (Get<Renderer>() is { } renderer)
            renderer.OwnMaterial().Map = ramp;
    }

    private Color ColorAt(float t)
    {
        if (Gradient.Count == 0)
            throw new FormatException("a ramp needs colours");
        // With three colours, t = 0.75 gives place 1.5, halfway between the second and the third.
        // At t = 1 left is the last index already, and Math.Min keeps its neighbour in range.
        var place = t * (Gradient.Count - 1);
        var left = (int)place;
        return Color.Lerp(Gradient[left], Gradient[Math.Min(left + 1, Gradient.Count - 1)], place - left);
    }
}
