using Murvel.Client.Core;
using Murvel.Platform.Animation;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>Lets the tutorial point at a control by its id: the control glows, and can tell when the player has used it.</summary>
public sealed class TutorialUiHighlight : ControllerBase
{
    private static readonly int EnabledParameter = Animator.Hash("TutorialHighlightEnabled");

    /// <summary>What glows. Without it and without an animator the common glow is put around the control.</summary>
    [Authored] private Rect? _root;

    [Authored] private Animator? _animator;

    /// <summary>Where a tap counts; by default the control.</summary>
    [Authored] private Rect? _tapZone;

    private SceneObject? _glow;
    private TutorialUiText? _text;
    private bool _listensToTouches;
    private bool _isPressed;

    /// <summary>Empty for one that only its owner switches.</summary>
    public string TutorialUiId { get; set; } = "";

    /// <summary>What a bubble points at.</summary>
    public Rect Root => _root ?? (Rect)Transform;

    [NotAuthored]
    public bool IsHighlighted { get; private set; }

    public bool IsActiveInScene => IsRunning;

    /// <summary>The player has used the control since <see cref="ListenTouches"/>.</summary>
    [NotAuthored]
    public bool WasTouch { get; private set; }

    private Rect TapZone => _tapZone ?? (Rect)Transform;

    private static TutorialUiController? Overlay => GameManager.Instance?.SceneController?.UiController.TutorialUiController;

    /// <summary>For rows of lists, which learn their id when they are filled.</summary>
    public void Register(ISceneController? sceneController, string uiId)
    {
        TutorialUiId = uiId;
        sceneController?.UiController.TutorialUiController.RegisterUiHighlight(this);
    }

    public void SetEnabled(bool enable)
    {
        if (enable == IsHighlighted)
            return;
        IsHighlighted = enable;
        (_listensToTouches, WasTouch, _isPressed) = (false, false, false);
        if (_animator is not null)
            _animator.SetBool(EnabledParameter, enable);
        else
            (_glow ??= _root?.Owner ?? CreateGlow())?.SetActive(enable);
    }

    public void SetEnabledWithText(
        bool enable, string? localizationId, TextPosition textPosition = TextPosition.Top,
        bool forceTop = false, string? speakerIcon = null)
    {
        SetEnabled(enable);
        if (enable && _text is null && GameManager.Instance is { } game)
            _text = TutorialUiText.Create(game);
        _text?.Show(enable, textPosition, Root, localizationId, forcedTop: forceTop, speakerIcon: speakerIcon);
    }

    public void ListenTouches(bool listen)
    {
        _listensToTouches = listen;
        EndListeningWhileShown();
        if (IsRunning)
            OnEnable();
    }

    protected override void OnCreate() => Overlay?.RegisterUiHighlight(this);

    protected override void OnEnable()
    {
        if (_listensToTouches)
            ListenWhileShown(Stage.Ui, nameof(Stage.Ui.Submitted), OnSubmitted);
    }

    // A click that hides its own control has been made all the same.
    protected override void OnDisable() => (WasTouch, _isPressed) = (WasTouch || _isPressed, false);

    protected override void OnUpdate()
    {
        if (!_listensToTouches || WasTouch)
            return;
        var touches = Stage.Input.Touches;
        if (touches.Count == 0)
            (WasTouch, _isPressed) = (_isPressed, false);
        else if (touches[0].Phase == TouchPhase.Began)
            _isPressed = TapZone.Contains(touches[0].Position);
    }

    protected override void OnDestroy() => _text?.Owner.Destroy();

    /// <summary>It lies beneath the control's key and caption.</summary>
    private SceneObject? CreateGlow()
    {
        var glow = Stage.Assets.Load<SceneObject>("tutorial/Glow")?.Copy(Owner);
        glow?.Index = 0;
        return glow;
    }

    private void OnSubmitted(SceneObject control) =>
        WasTouch |= _listensToTouches && (control.IsWithin(TapZone.Owner) || TapZone.Owner.IsWithin(control));
}
