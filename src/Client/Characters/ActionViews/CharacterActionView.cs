using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Base of the views of actions. One view serves all of a character's actions of its type, one after the other.</summary>
public abstract class CharacterActionView<T>(GameCharacterController character) : IActionView where T : CharacterAction
{
    private readonly Subscriptions _subscriptions = new();

    public bool IsCompleted { get; protected set; }

    public bool IsPlaying { get; private set; }

    public virtual bool IsUnbreakable => false;

    protected GameCharacterController Character => character;

    protected CharacterModel Model => Action.Character;

    protected GameManager Manager { get; } = character.GameManager;

    protected BattleController Battle { get; } = character.BattleController;

    protected CharacterAnimatorController Animation => character.Animation;

    /// <summary>The one that it was bound to last.</summary>
    protected T Action { get; private set; } = null!;

    public void Init(CharacterAction action)
    {
        (Action, IsCompleted) = ((T)action, false);
        Listen(action, nameof(action.Completed), ActionOnCompleted);
        OnInit();
    }

    public void Start()
    {
        IsPlaying = true;
        OnStart();
    }

    public virtual void Update()
    {
    }

    public void Dispose()
    {
        _subscriptions.End();
        OnDispose();
        IsPlaying = false;
    }

    /// <summary>Listens until the view is disposed.</summary>
    protected void Listen(object? source, string eventName, Delegate listener) => _subscriptions.Add(source, eventName, listener);

    protected virtual void OnInit()
    {
    }

    protected virtual void OnStart()
    {
    }

    /// <summary>The queue hears of a completion first, so the view has usually been disposed by now.</summary>
    protected virtual void OnComplete()
    {
    }

    protected virtual void OnDispose()
    {
    }

    private void ActionOnCompleted(CharacterAction action)
    {
        // By now it may show the next action of the same type.
        if (action != Action)
            return;
        OnComplete();
        IsCompleted = true;
    }
}
