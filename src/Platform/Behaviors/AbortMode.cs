namespace Murvel.Platform.Behaviors;

/// <summary>
/// Whether a composite's conditions are asked again at each tick after they were passed, and what is broken off when one of
/// them answers differently.
/// </summary>
[Flags]
public enum AbortMode
{
    None,

    /// <summary>The composite's own later children.</summary>
    Self,

    /// <summary>What runs beside the composite, further to the right.</summary>
    LowerPriority,
    Both,
}
