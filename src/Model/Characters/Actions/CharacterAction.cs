using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>
/// Something that a character does over time. Whoever makes one calls <see cref="Init"/> and then adds it to the character's queue,
/// so it is initialised even while it waits behind others.
/// </summary>
public abstract class CharacterAction(string type, CharacterModel character, World world)
{
    /// <summary>Raised when the action has finished or was cancelled.</summary>
    public event Action<CharacterAction>? Completed;

    /// <summary>Raised when the whole queue is dropped.</summary>
    public event Action<CharacterAction>? Cleared;

    /// <summary>Raised when the queue moves on to the next action.</summary>
    public event Action<CharacterAction>? Poped;

    public event Action<CharacterAction>? OnCanceled;

    /// <summary>The key by which the scene finds the action's view.</summary>
    public string Type { get; } = type;

    public CharacterModel Character { get; } = character;

    /// <summary>The player's input must not interrupt it.</summary>
    public bool Unbroken { get; set; }

    /// <summary>The HUD's buttons do nothing while it runs.</summary>
    public bool BlockUi { get; set; }

    /// <summary>It has no view.</summary>
    public bool ModelAction { get; set; }

    public virtual bool ResetsWeaponCombo => true;

    protected World World { get; } = world;

    public void Init()
    {
        if (ResetsWeaponCombo)
            Character.Weapon.Combo.Reset();
        OnInit();
    }

    /// <param name="dt">Seconds.</param>
    public void Update(double dt) => OnUpdate(dt);

    /// <summary>A cancelled action is also completed, so the queue removes it like any other.</summary>
    public void Cancel()
    {
        OnCancel();
        CallCanceled();
        CallCompleted();
    }

    /// <summary>Ends the action without completing it.</summary>
    public void Clear()
    {
        OnClear();
        Completed = null;
        CallCleared();
    }

    public void Pop() => CallPoped();

    public virtual void CallCompleted() => Completed?.Invoke(this);
    public void CallCanceled() => OnCanceled?.Invoke(this);
    public void CallCleared() => Cleared?.Invoke(this);
    public void CallPoped() => Poped?.Invoke(this);

    protected virtual void OnInit()
    {
    }

    protected virtual void OnUpdate(double dt)
    {
    }

    protected virtual void OnClear()
    {
    }

    protected virtual void OnCancel()
    {
    }
}
