namespace Murvel.Platform.Rendering;

/// <summary>How the square of a particle is turned.</summary>
public enum ParticleFacing
{
    Camera,

    /// <summary>To the camera, with its upper side where it flies: sparks, rain.</summary>
    Motion,

    /// <summary>Flat, as on the ground: rings, footprints.</summary>
    Ground,
}
