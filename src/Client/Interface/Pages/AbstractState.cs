/*
 * Gives the pages of a window a common life cycle, with hooks that each page fills in. `Init`
 * comes first, as it sets the manager and the controller before `OnInit` may use them; `Show` and
 * `Hide` then alternate until `Dispose`.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>One of the pages of a window that a <see cref="UiFsm{TState}"/> switches between.</summary>
public abstract class AbstractState<TState> : ControllerBase where TState : struct, Enum
{
    public abstract TState StateType { get; }

    public SceneObject Root => Owner;

    /// <summary>
    /// False before `Init` too, when there is no controller to ask.
    /// </summary>
    public bool IsStateActive => StateController?.IsStateActive(StateType) ?? false;

    protected GameManager Manager { get; private set; } = null!;

    protected IStateController<TState>? StateController { get; private set; }

    public void Init(GameManager manager, IStateController<TState> controller)
    {
        (Manager, StateController) = (manager, controller);
        OnInit();
    }

    public void Show()
    {
        Root.SetActive(true);
        OnShow();
    }

    public void Hide()
    {
        // The hook runs while the page's object is still active, mirroring `Show`, which activates
        // it before `OnShow`.
        OnHide();
        Root.SetActive(false);
    }

    public void Dispose()
    {
        OnDispose();
        EndListening();
    }

    protected virtual void OnInit()
    {
    }

    protected abstract void OnShow();

    protected abstract void OnHide();

    protected virtual void OnDispose()
    {
    }
}
