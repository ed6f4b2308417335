using Murvel.Client.Core;

namespace Murvel.Client.Places;

/// <summary>Shows what wants the player's attention one at a time, in the order in which it came, each when no window is open.</summary>
public sealed class BattleDialogsPresenter : IBattlePart
{
    private readonly Queue<IDialogPresenter> _presenters = new(10);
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

    public void Add(IDialogPresenter presenter) => _presenters.Enqueue(presenter);

    /// <summary>It runs once no presenter is left, one in each frame.</summary>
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
        if (_presenters.Count > 0)
        {
            if (!_battleController.HasDialogs() && _presenters.Dequeue() is var next && next.CanShow())
            {
                next.Show();
                _current = next;
            }
        }
        else if (_completeActions.TryDequeue(out var action))
        {
            action();
        }
    }
}
