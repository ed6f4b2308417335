namespace Murvel.Platform.Rendering;

public enum ShadowMode
{
    Off,
    On,

    /// <summary>Casts a shadow but isn't seen itself.</summary>
    Only,
}
