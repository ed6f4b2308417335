using Murvel.Client.Core;
using Murvel.Platform.Animation;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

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
