namespace Murvel.Model.Characters;

/// <summary>Tells of a change in a character's queue of actions.</summary>
public delegate void CharacterActionsHandler(CharacterActions actions, CharacterAction action);

/// <summary>What a character does and will do next. Only the front action runs; a default action stands in while there is none.</summary>
public sealed class CharacterActions
{
    private readonly Queue<CharacterAction> _actions = new();
    private readonly Action<CharacterAction> _onActionCompleted;

    public CharacterActions(CharacterAction defaultAction)
    {
        DefaultAction = defaultAction;
        _onActionCompleted = OnActionCompleted;
    }

    /// <summary>Raised with the new front action.</summary>
    public event CharacterActionsHandler? Changed;

    /// <summary>Raised only for an action that starts at once.</summary>
    public event CharacterActionsHandler? Added;

    public event CharacterActionsHandler? Removed;

    public CharacterAction DefaultAction { get; }
    public IReadOnlyCollection<CharacterAction> Actions => _actions;
    public bool IsEmpty => _actions.Count == 0;

    public CharacterAction Peek() => _actions.TryPeek(out var front) ? front : DefaultAction;

    public void Add(CharacterAction action)
    {
        _actions.Enqueue(action);
        if (_actions.Count > 1)
            return;

        action.Completed += _onActionCompleted;
        Changed?.Invoke(this, action);
        Added?.Invoke(this, action);
    }

    public void Pop()
    {
        if (!_actions.TryDequeue(out var removed))
            return;

        removed.Completed -= _onActionCompleted;
        if (_actions.TryPeek(out var next))
            next.Completed += _onActionCompleted;
        removed.Pop();
        Changed?.Invoke(this, Peek());
        Removed?.Invoke(this, removed);
    }

    public void Clear()
    {
        Peek().Completed -= _onActionCompleted;

        // A copy: clearing an action can hit somebody, and that can come back to this queue.
        foreach (var action in _actions.ToArray())
            action.Clear();
        _actions.Clear();
        Changed?.Invoke(this, DefaultAction);
    }

    private void OnActionCompleted(CharacterAction action)
    {
        // An earlier listener may have replaced the queue's content already.
        if (action == Peek())
            Pop();
    }
}
