/*
 * Copies a toggle's value into a boolean parameter of an animator, at each change while the
 * component is enabled.
 */
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Tells an animator whether a toggle is on.</summary>
public sealed class AnimatedToggle : Component
{
    [Authored] private Animator _animator;
    [Authored] private Toggle _toggle;

    /// <summary>The name of its parameter.</summary>
    [Authored] private string _animatorState = "state";

    protected override void OnEnable()
    {
        _toggle.Changed += Show;
        // Changes made while this was disabled raised no call here, so the present value is shown
        // at once.
        Show(_toggle.IsOn);
    }

    protected override void OnDisable() => _toggle.Changed -= Show;

    private void Show(bool isOn) => _animator.SetBool(_animatorState, isOn);
}
