namespace Murvel.Platform.Animation;

/// <summary>Advances all animators of a stage.</summary>
public sealed class AnimatorSystem
{
    internal void Advance(float delta)
    {
    }
}
