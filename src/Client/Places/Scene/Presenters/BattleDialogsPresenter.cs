using Murvel.Client.Core;

namespace Murvel.Client.Places;

/// <summary>
/// Shows what wants the player's attention one at a time, each when no window is open, and what can wait only while the player is at
/// leisure.
/// </summary>
public sealed class BattleDialogsPresenter : IBattlePart
{
    private readonly List<IDialogPresenter> _presenters = new(10);
    private readonly Queue<Action> _completeActions = new();
    private GameManager? _manager;
    private BattleController? _battleController;
    private IDialogPresenter? _current;

    public void Init(BattleController battleController) => (_manager, _battleController) = (battleController.Manager, battleController);

    public void Dispose()
    {
        (_manager, _battleController, _current) = (null, null, null);
        _presenters.Clear();
        _completeActions.Clear();
    }

    public void Add(IDialogPresenter presenter) => _presenters.Add(presenter);

    /// <summary>It runs once no presenter is left but those that wait for leisure.</summary>
    public void AddCompleteAction(Action action) => _completeActions.Enqueue(action);

    public bool ContainsPresenter<T>() => _current is T || _presenters.Any(static presenter => presenter is T);

    public void Tick()
    {
        if (_manager is null || _battleController is null || _manager.GameSceneManager.IsLoading)
            return;

        if (_current is not null && _current.CheckActive())
        {
            (_current as ITickableDialogPresenter)?.Tick();
            return;
        }

        _current = null;
        while (FindNext() is { } next)
        {
            if (_battleController.HasDialogs())
                return;

            _presenters.Remove(next);
            if (!next.CanShow())
                continue;

            next.Show();
            _current = next;
            return;
        }

        if (_completeActions.TryDequeue(out var action))
            action();
    }

    private IDialogPresenter? FindNext()
    {
        var isAtLeisure = _battleController?.Leisure is { IsAtLeisure: true };
        foreach (var presenter in _presenters)
        {
            if (isAtLeisure || !presenter.WaitsForLeisure)
                return presenter;
        }

        return null;
    }
}
