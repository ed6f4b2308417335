using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The use button. It shows what a press will do and tells the use behaviours each frame whether it is held.</summary>
public sealed class UseController : BattleHudPart, IPointerDownHandler, IPointerUpHandler
{
    [Authored] private UseContainer _useContainer;
    [Authored] private Text _caption;

    private bool _pressed;
    private bool _lastPressed;
    private bool _isActive;

    public UseContainer UseContainer => _useContainer;

    /// <summary>The player holds it.</summary>
    public bool IsPressed => _pressed;

    private PlayerUseBehaviors UseBehaviors => Battle.PlayerController.UseBehaviors;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!IsInited)
            return;
        if (_pressed != _lastPressed)
            Manager.SoundManager.PlayClickSound();
        SetPressed(_isActive);
    }

    public void OnPointerUp(PointerEvent pointer) => SetDefaultState();

    public void SetDefaultState() => SetPressed(false);

    /// <summary>Whether there is something to use.</summary>
    public void SetActive(bool active)
    {
        if (_isActive == active)
            return;
        _isActive = active;
        Animate();
    }

    public void CallUpdate()
    {
        if (!IsInited)
            return;
        UseBehaviors.Update(Targets.UseTarget, _pressed, out var singleTapProcessed);
        _pressed &= !singleTapProcessed;
    }

    protected override void OnInit()
    {
        Listen(UseBehaviors, nameof(PlayerUseBehaviors.OnIsLockedChanged), (bool locked) => _useContainer.LockedState.SetActive(locked));
        Listen(UseBehaviors, nameof(PlayerUseBehaviors.OnCurrentTargetChanged), SetupButton);
        // Whoever takes a box, or blows one up, has the same target as before, and another use for it.
        Listen(Battle.PlayerCharacter, nameof(GameCharacterController.OnHandleDragboxChange), () => SetupButton(UseBehaviors.CurrentTarget));
        Listen(Battle.BuilderController, nameof(BuilderController.OnBuildingChangeBrokenState), (BuildingModel _, bool _) =>
            SetupButton(UseBehaviors.CurrentTarget));
        SetupButton(null);
    }

    protected override void OnEnable()
    {
        SetDefaultState();
        Animate();
    }

    protected override void OnDisable() => SetDefaultState();

    private void SetPressed(bool pressed) => _pressed = _lastPressed = pressed;

    private void Animate()
    {
        // Both may be asked for in one frame, as after a talk: the last one counts.
        _useContainer.Animator.Stop();
        _useContainer.Animator.SetTrigger(_isActive ? "Show" : "Hide");
    }

    private void SetupButton(IUseTargetController? target)
    {
        SetActive(target is not null);
        var use = UseBehaviors.Find(target?.ControllerTag);
        _useContainer.IconSprite.Sprite =
            SpriteOf(use?.GetSprite(target!)) ?? _useContainer.GetSprite(use?.GetPicture(target!) ?? UseSprites.DefaultSprite);
        _caption.Term = use?.GetVerb(target!) ?? "ui_hud_use";
    }
}
