/*
 * Switches auto mode on and off and drives AutoUseCalculator while it is on. The button,
 * CallUpdate and outside callers change the mode through SetButtonActive, which keeps _selected,
 * the hero's Auto state and the pictures in step. AutoUseContainer only shows the result. The
 * calculator exists from OnInit to OnDispose.
 */
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The look of the auto mode's switch.</summary>
public sealed class AutoUseContainer : Component
{
    [Authored] private Image _activeIcon;
    [Authored] private Image _inactiveIcon;
    [Authored] private RotateAnimation _rotateAnimation;

    [Authored] public SceneObject Root { get; private set; }

    [Authored] public Button Button { get; private set; }

    public void Show(bool isOn)
    {
        (_activeIcon.Enabled, _inactiveIcon.Enabled) = (isOn, !isOn);
        if (isOn)
            _rotateAnimation.Play();
        else
            _rotateAnimation.StopAndReset();
    }
}

/// <summary>Switches auto mode, in which the player's character gathers and defends itself on its own.</summary>
public sealed class AutoUseController : BattleHudPart
{
    [Authored] private AutoUseContainer _useContainer;

    private AutoUseCalculator? _calculator;
    private bool _selected;

    public void SetInteractable(bool interactable) => _useContainer.Button.Interactable = interactable;

    public void CallUpdate()
    {
        if (!_selected)
            return;
        var isStopped = Hero.States is { Cinematic.Activated: true } or { Knockdown.Activated: true } or { Stun.Activated: true }
            or { Dragbox.Activated: true };
        // A stopped hero or one steered by direction leaves auto mode for good. Death or a
        // conversation merely skips the update, and the mode stays on.
        if (isStopped || Hero.Movement.Direction is not null)
            SetButtonActive(false);
        else if (!Hero.IsDead && !BattleUi.Container.ConversationController.IsActive)
            _calculator?.CallUpdate();
    }

    public void SetButtonActive(bool isActive)
    {
        // Set before the early return, so the hero's state is brought in line even when _selected
        // already matches.
        Hero.States.Auto.Set(isActive);
        if (isActive == _selected)
            return;
        _selected = isActive;
        _calculator?.Clear();
        Hero.Actions.Clear();
        if (isActive)
        {
            Hero.States.Stealth.Deactivate();
        }
        else
        {
            // Ends the walk and the following that auto mode may have left under way.
            Hero.Movement.Reset();
            Battle.UseTargetController.StopFollow();
        }
        _useContainer.Show(isActive);
        Targets.SetActiveVisualForUseTargetDecalController(!isActive);
    }

    protected override void OnInit()
    {
        SetButtonActive(false);
        // Needed because SetButtonActive(false) returns before drawing when the mode is already
        // off.
        _useContainer.Show(false);
        _useContainer.Root.SetActive(!Battle.Location.Description.DisableAutoUse);
        _calculator = new AutoUseCalculator(World, Battle);
        // Switching off works at any time; while the hero is busy, a click can't switch it on.
        Listen(_useContainer.Button, nameof(Button.Clicked), () => SetButtonActive(!_selected && !IsHeroBusy));
    }

    protected override void OnDispose()
    {
        Hero.States.Auto.Deactivate();
        (_selected, _calculator) = (false, null);
    }
}
