/*
 * Keeps a window's pages by their state and makes sure that the old one is hidden before the next
 * is shown. `Init` must precede `AddState`, which passes the manager on to each page, and a page
 * must be added before `ChangeState` can find it.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Shows one of a window's pages at a time.</summary>
public sealed class UiFsm<TState> : IStateController<TState> where TState : struct, Enum
{
    private readonly OrderedDictionary<TState, AbstractState<TState>> _views = [];
    private GameManager? _manager;

    public AbstractState<TState>? CurrentStateController { get; private set; }

    public void Init(GameManager manager) => _manager = manager;

    public void AddState(AbstractState<TState> state)
    {
        if (_manager is null)
            throw new InvalidOperationException("fsm not initialized!");
        if (!_views.TryAdd(state.StateType, state))
            throw new ArgumentException($"state {state.StateType} already registered");
        // The page is registered by now, so its `OnInit` can already switch to it.
        state.Init(_manager, this);
    }

    /// <summary>The page that is shown already is hidden and shown again.</summary>
    public void ChangeState(TState state)
    {
        // Checked before anything is hidden, so a failed call leaves the current page as it was.
        if (!_views.TryGetValue(state, out var next) || !next.Alive())
            throw new InvalidOperationException($"view with type:{state} not found in view dictionary");
        Hide();
        // Set before `Show`, so that `IsStateActive` is already true for the page in its `OnShow`.
        CurrentStateController = next;
        next.Show();
    }

    public bool IsStateActive(TState state) =>
        CurrentStateController is { } current && EqualityComparer<TState>.Default.Equals(current.StateType, state);

    public void Hide()
    {
        // A page that is no longer alive is only forgotten, not called.
        if (CurrentStateController.Alive())
            CurrentStateController.Hide();
        CurrentStateController = null;
    }

    public void Dispose()
    {
        Hide();
        foreach (var view in _views.Values)
            view.Dispose();
        _views.Clear();
    }
}
