namespace Murvel.Client.Characters.Animators;

/// <summary>On a prop that has actions of its own.</summary>
public sealed class AnimatedObjectContainer : ControllerBase
{
    [Authored] private Animator? _animator;

    public void Animate(int actionIndex)
    {
        _animator?.SetInt("AnimEventIndex", actionIndex);
        _animator?.SetTrigger("AnimEventAction");
    }
}
