using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Somebody who does one thing for as long as one looks.</summary>
public sealed class Resting : Component
{
    [Authored] private Animator _animator;
    [Authored] private string _action = "";

    protected override void OnStart() => _animator.SetTrigger(_action);
}
