using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// Where fullscreen windows open: one at a time, over a shared background and between the panels of buttons that lead to others.
/// Opening another swaps them, without sounds and without forgetting where the player was.
/// </summary>
public sealed partial class FullscreenDialogHost : ControllerBase
{
    /// <summary>Seconds after a close in which a click in the same corner counts as a slip.</summary>
    private const double DoubleTapTime = 1;

    [Authored] private CanvasGroup _canvasGroup;
    [Authored] private SceneObject _fullscreenRoot;
    [Authored] private SceneObject _panelsRoot;
    [Authored] private DialogBackgroundController _background;
    [Authored] private RightPanelController _rightPanel;
    [Authored] private RightPanelController _leftPanel;
    [Authored] private SceneObject _gapWithoutTabs;
    [Authored] private GoToParentDialogButtonController _backButton;
    [Authored] private HostHealthView _playerHealth;

    private readonly UiLock _uiLock = new("dialog_host");
    private GameManager _manager = null!;
    private SceneObject? _lastSelection;
    private double _lastFullscreenDialogCloseTime = double.NegativeInfinity;

    /// <summary>The last window is about to close, not to be swapped.</summary>
    public event Action<DialogContext?>? OnBeforeHideLastFullscreenDialog;

    public DialogContextManager ContextManager { get; } = new();

    [NotAuthored]
    public DialogPanelController? Current { get; private set; }

    public void Init(GameManager manager)
    {
        if (_manager is not null)
            return;
        _manager = manager;
        _canvasGroup.Interactable = false;
        InitSidePanels();
        _rightPanel.Init(manager, ContextManager, manager.References?.RightPanelButtons.Values.AsEnumerable() ?? []);
        _leftPanel.Init(manager, ContextManager, manager.References?.LeftPanelButtons.Values.AsEnumerable() ?? []);
        Listen(_rightPanel, nameof(_rightPanel.OnClose), OnCloseClick);
        Listen(_rightPanel, nameof(_rightPanel.OnBack), OnBackClicked);
        _background.Init();
        _backButton.Init(manager);
    }

    public void Dispose()
    {
        DisposeSidePanels();
        _rightPanel.Dispose();
        _leftPanel.Dispose();
        _backButton.Dispose();
        _playerHealth.Show(null);
        EndListening();
    }

    public void Show(DialogContext context)
    {
        if (_manager.DialogsManager.GetById(context.DialogId, _fullscreenRoot, _panelsRoot) is not DialogPanelController next)
            return;
        var wasOpen = Current is not null;
        if (wasOpen)
            Hide(isSwappingFullscreenDialog: true);
        else
            CoverScene(true);

        Current = next;
        ContextManager.Set(context);
        _lastSelection = null;
        ShowSidePanels(next);
        _background.Show();
        next.SetHostDependencies(context, _backpackPanel, _petVaultPanel, _pocketPetPanel, _background);
        next.OnClose += OnCloseClick;
        next.Show();

        // A window may close itself, or open another, while it opens.
        if (Current != next)
            return;
        if (context.PlayOpenSound && !wasOpen)
            next.PlayOnShowSound();
        _rightPanel.Show(next.ShowRightPanel);
        _rightPanel.UseBackButton(false);
        _leftPanel.Show(next.ShowLeftPanel);
        _backButton.Show();
        _playerHealth.Show(next.ShowRightPanel ? _manager.Player?.Character : null);
        next.SetLeftPanelOffset(_leftPanel.IsVisible);
        _gapWithoutTabs.SetActive(next.RequireBackpack && !_leftPanel.IsVisible);
        _manager.DialogsManager.OnDialogShown(next);
    }

    public void Hide() => Hide(isSwappingFullscreenDialog: false);

    public void Hide(bool isSwappingFullscreenDialog)
    {
        if (Current is not { } closing)
            return;
        CloseDependentDialogs();
        if (!isSwappingFullscreenDialog)
        {
            OnBeforeHideLastFullscreenDialog?.Invoke(ContextManager.Current);
            CoverScene(false);
        }

        _backButton.Hide();
        _playerHealth.Show(null);
        _background.Hide();
        _rightPanel.Hide();
        _leftPanel.Hide();
        HideSidePanels(closing);
        closing.OnClose -= OnCloseClick;
        closing.Hide();
        if (!isSwappingFullscreenDialog)
            closing.PlayOnHideSound();
        Current = null;
        _lastFullscreenDialogCloseTime = Stage.Time.RealNow;
        _manager.DialogsManager.OnDialogHidden(null);
    }

    /// <summary>A question that the window has asked means nothing without it.</summary>
    public void CloseDependentDialogs() => _manager.DialogsManager.Find<ShowMessageNotifyDialog>()?.Hide();

    public void NativeReturn() => Current?.NativeReturn();

    /// <summary>Called by the <see cref="DialogsManager"/>: it can be used while no pop-up is open.</summary>
    public void SetInteractible(bool interactible)
    {
        if (_canvasGroup.Interactable == interactible)
            return;
        _canvasGroup.Interactable = interactible;
        if (!interactible)
            _lastSelection = Stage.Ui.Selected;
        else
        {
            if (_lastSelection.Alive())
                Stage.Ui.Select(_lastSelection);
            _manager.GamepadManager.GamepadNavigation.SetContext(Owner);
        }

        Current?.SetInteractible(interactible);
    }

    /// <summary>Points at the tab that leads to a window; none points at nothing.</summary>
    public void SetLeftPanelHighlight(string? buttonId, string? localizationId = null, string? speakerIcon = null) =>
        _leftPanel.SetHighlight(buttonId, localizationId, speakerIcon);

    public void SetRightPanelBlink(string buttonId) => _rightPanel.SetBlink(buttonId);

    public void UseBackButton(bool value) => _rightPanel.UseBackButton(value);

    /// <summary>For a button of the HUD that lies where the close button was a moment ago.</summary>
    public bool LooksLikeDoubleTappedCloseButtonInCornerOfScreenByMistake() =>
        Stage.Time.RealNow < _lastFullscreenDialogCloseTime + DoubleTapTime;

    /// <summary>The first window opens, or the last one closes.</summary>
    private void CoverScene(bool isCovered)
    {
        ContextManager.Reset();
        if (_manager.SceneController is not { } scene)
            return;
        scene.Enable3dRender(!isCovered);
        if (isCovered)
            scene.UiController.LockUi(_uiLock);
        else
            scene.UiController.UnlockUi(_uiLock);
    }

    private void OnCloseClick() => Hide();

    private void OnBackClicked() => Current?.Back();
}
