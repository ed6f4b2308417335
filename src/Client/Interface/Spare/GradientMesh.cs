using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Turns a plain image into a strip of colours from left to right, centred on the control's origin in height.</summary>
public sealed class GradientMesh : Component, IMeshEffect
{
    private readonly List<UiVertex> _newVertices = [];

    /// <summary>In the order of their times.</summary>
    public List<GradientKey> Gradient { get; set; } = [];

    /// <param name="val01">0 is the left end.</param>
    public Color PickUpColor(float val01)
    {
        var next = Gradient.FindIndex(key => key.Time > val01);
        if (next <= 0)
            return Gradient.Count == 0 ? Color.White : Gradient[next == 0 ? 0 : ^1].Color;
        var (from, to) = (Gradient[next - 1], Gradient[next]);
        return Color.Lerp(from.Color, to.Color, (val01 - from.Time) / (to.Time - from.Time));
    }

    /// <summary>As six hexadecimal digits.</summary>
    public string PickUpHtmlColor(float val01)
    {
        var packed = PickUpColor(val01).Packed;
        return $"{packed & 0xff:X2}{packed >> 8 & 0xff:X2}{packed >> 16 & 0xff:X2}";
    }

    public void Modify(UiMesh mesh)
    {
        if (mesh.Count != 6)
            return;
        var (min, max, uv) = (mesh.Vertices[0].Position, mesh.Vertices[2].Position, mesh.Vertices[0].Uv);
        var top = Math.Abs(max.Y - min.Y) / 2;
        _newVertices.Clear();
        for (var i = 1; i < Gradient.Count; i++)
        {
            var (from, to) = (Gradient[i - 1], Gradient[i]);
            _newVertices.AddRange([At(from, -top), At(from, top), At(to, top), At(to, top), At(to, -top), At(from, -top)]);
        }

        mesh.Replace([.. _newVertices]);

        UiVertex At(GradientKey key, float y) => new(new Vector2(float.Lerp(min.X, max.X, key.Time), y), uv, key.Color.Packed);
    }
}

/// <summary>A colour at a place of a strip, 0 to 1.</summary>
[Authored]
public sealed class GradientKey
{
    public float Time { get; set; }

    public Color Color { get; set; }
}
