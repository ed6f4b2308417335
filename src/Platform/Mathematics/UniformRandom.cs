using System.Numerics;

namespace Murvel.Platform.Mathematics;

/// <summary>Evenly spread random numbers for everything that needn't come out the same again.</summary>
public sealed class UniformRandom : Random
{
    public UniformRandom()
    {
    }

    /// <summary>A run with the same seed can be repeated.</summary>
    public UniformRandom(int seed)
        : base(seed)
    {
    }

    /// <summary>0 up to 1.</summary>
    public float Value => NextSingle();

    /// <summary>From the least number up to the greatest, which is left out.</summary>
    public int Range(int least, int end) => least >= end ? least : Next(least, end);

    public float Range(float least, float greatest) => least + ((greatest - least) * NextSingle());

    public Vector2 InCircle(float radius = 1)
    {
        var (sin, cos) = MathF.SinCos(NextSingle() * MathF.Tau);
        return new Vector2(cos, sin) * (MathF.Sqrt(NextSingle()) * radius);
    }

    public Vector3 OnSphere(float radius = 1)
    {
        var height = Range(-1f, 1f);
        var (sin, cos) = MathF.SinCos(NextSingle() * MathF.Tau);
        return new Vector3(cos, sin, 0) * (MathF.Sqrt(1 - (height * height)) * radius) + new Vector3(0, 0, height * radius);
    }

    public Vector3 InSphere(float radius = 1) => OnSphere(MathF.Cbrt(NextSingle()) * radius);
}
