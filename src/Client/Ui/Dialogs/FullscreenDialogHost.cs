/*
 * Hosts one fullscreen window at a time. Show gets the window from the DialogsManager, hides the
 * current one as a swap, stores the context and hands the window its dependencies before it
 * appears; Hide undoes this and clears Current. The ContextManager is reset when a first window
 * opens and when the last one closes, but not on a swap. Init must run before Show.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Ui.Dialogs;

/// <summary>
/// Where fullscreen windows open: one at a time, over a shared background. Opening another swaps them, without sounds and
/// without forgetting where the player was.
/// </summary>
public sealed class FullscreenDialogHost : ControllerBase
{
    [Authored] private CanvasGroup _canvasGroup;
    [Authored] private SceneObject _fullscreenRoot;
    [Authored] private SceneObject _panelsRoot;
    [Authored] private DialogBackgroundController _background;

    private GameManager? _manager;
    private SceneObject? _lastSelection;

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
        _background.Init();
    }

    public void Dispose() => _manager = null;

    public void Show(DialogContext context)
    {
        // Comes before any hiding, so an id that yields no fullscreen window leaves the current
        // one open.
        if (_manager!.DialogsManager.GetById(context.DialogId, _fullscreenRoot, _panelsRoot) is not DialogPanelController next)
            return;
        var wasOpen = Current is not null;
        if (wasOpen)
            Hide(isSwappingFullscreenDialog: true);
        else
            ContextManager.Reset();
        Current = next;
        ContextManager.Set(context);
        // Keeps SetInteractible from bringing back a selection that belonged to the previous
        // window.
        _lastSelection = null;
        _background.Show();
        next.SetHostDependencies(context, _background);
        next.OnClose += OnCloseClick;
        next.Show();
        if (context.PlayOpenSound && !wasOpen)
            next.PlayOnShowSound();
        next.SetLeftPanelOffset(false);
        _manager.DialogsManager.OnDialogShown(next);
    }

    public void Hide() => Hide(isSwappingFullscreenDialog: false);

    public void Hide(bool isSwappingFullscreenDialog)
    {
        if (Current is not { } closing)
            return;
        if (!isSwappingFullscreenDialog)
        {
            // Raised before the reset and while Current is still set, so that listeners get the
            // context of the closing window.
            OnBeforeHideLastFullscreenDialog?.Invoke(ContextManager.Current);
            ContextManager.Reset();
        }
        _background.Hide();
        // Pairs with the subscription in Show; without it a window that is shown again would call
        // OnCloseClick twice.
        closing.OnClose -= OnCloseClick;
        closing.Hide();
        if (!isSwappingFullscreenDialog)
            closing.PlayOnHideSound();
        Current = null;
        _manager!.DialogsManager.OnDialogHidden(null);
    }

    public void NativeReturn() => Current?.NativeReturn();

    /// <summary>Called by the <see cref="DialogsManager"/>: it can be used while no pop-up is open.</summary>
    public void SetInteractible(bool interactible)
    {
        // A repeated call has to stop here: a second false would overwrite the remembered
        // selection with what is selected by then, such as a button of the pop-up.
        if (_canvasGroup.Interactable == interactible)
            return;
        _canvasGroup.Interactable = interactible;
        if (!interactible)
            _lastSelection = Stage.Ui.Selected;
        else
        {
            // The remembered object may have been destroyed in the meantime, and is then not
            // selected.
            if (_lastSelection.Alive())
                Stage.Ui.Select(_lastSelection);
            Stage.Ui.NavigationRoot = Owner;
        }
        Current?.SetInteractible(interactible);
    }

    private void OnCloseClick() => Hide();
}
