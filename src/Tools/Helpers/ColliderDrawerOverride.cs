namespace Murvel.Tools.Helpers;

/// <summary>Changes the wall that begins at a point of a <see cref="ColliderDrawer"/>.</summary>
public sealed class ColliderDrawerOverride : SceneHelper
{
    /// <summary>There is no wall.</summary>
    public bool Skip { get; set; }

    /// <summary>Its depth in metres; below 0 that of the others.</summary>
    public float D { get; set; }
}
