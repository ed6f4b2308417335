using System.Runtime.InteropServices;

namespace Murvel.Platform.Meshes;

/// <summary>The one or two bones that a vertex follows; the weights add up to 255.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct SkinWeights(byte Bone0, byte Bone1, byte Weight0, byte Weight1)
{
    public static SkinWeights Rigid(int bone) => new((byte)bone, 0, 255, 0);

    /// <summary>Between two bones; <paramref name="share"/> is the second one's, 0 to 1.</summary>
    public static SkinWeights Between(int first, int second, float share)
    {
        var weight = (byte)MathF.Round(Math.Clamp(share, 0, 1) * 255);
        return new SkinWeights((byte)first, (byte)second, (byte)(255 - weight), weight);
    }
}
