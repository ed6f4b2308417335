namespace Murvel.Platform.Mathematics;

/// <summary>What a curve does before its first and after its last key.</summary>
public enum CurveWrap
{
    /// <summary>Stays at the last value.</summary>
    Clamp,

    /// <summary>Begins again.</summary>
    Loop,

    /// <summary>Runs back and forth.</summary>
    PingPong,
}
