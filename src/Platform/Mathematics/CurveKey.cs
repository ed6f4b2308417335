using Murvel.Platform.Templates;

namespace Murvel.Platform.Mathematics;

/// <summary>A point of a curve, with the slopes at which the curve comes in and goes on.</summary>
[Authored]
public struct CurveKey(float time, float value, float slopeIn = 0, float slopeOut = 0)
{
    public float Time = time;
    public float Value = value;
    public float SlopeIn = slopeIn;
    public float SlopeOut = slopeOut;
}
