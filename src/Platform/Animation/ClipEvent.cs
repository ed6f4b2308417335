namespace Murvel.Platform.Animation;

/// <summary>A moment of a clip that calls a method, by name, on the components next to the animator.</summary>
/// <param name="At">Seconds from the beginning.</param>
/// <param name="Method">It takes nothing, a string, an int, a bool, which the number gives, a float or the whole event.</param>
public sealed record ClipEvent(float At, string Method, string Text = "", int Number = 0, float Value = 0);
