namespace Murvel.Model.Core;

/// <summary>The lock of something that must be unlocked before it is used.</summary>
public sealed class UnlockModel(UnlockDescription description, bool unlocked, bool isSealed, World world)
{
    /// <summary>Gives <see cref="State"/>, changed or not.</summary>
    public event Action<bool>? OnChanged;

    public UnlockDescription Description { get; } = description;

    /// <summary>True when unlocked.</summary>
    public bool State { get; private set; } = unlocked;

    /// <summary>It can't be unlocked at all.</summary>
    public bool Sealed { get; private set; } = isSealed;

    public bool CanBeUnlocked(IEntity locationEntity) => !Sealed && (Description.UnlockRequirement?.Check(locationEntity, world) ?? true);

    public void Unlock(IEntity locationEntity)
    {
        if (!CanBeUnlocked(locationEntity))
            return;

        State = true;
        CallChanged();
    }

    public void Lock()
    {
        State = false;
        CallChanged();
    }

    public void CallChanged() => OnChanged?.Invoke(State);

    public void SetSealed(bool enabled) => Sealed = enabled;
}
