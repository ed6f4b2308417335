namespace Murvel.Model.Characters;

/// <summary>An on/off condition of a character, such as being stunned.</summary>
public class State
{
    public event Action<State>? Changed;

    public bool Activated { get; private set; }

    public void Activate() => Set(true);
    public void Deactivate() => Set(false);

    public void Set(bool enabled)
    {
        if (Activated == enabled || !Check())
            return;

        if (enabled)
            OnActivate();
        else
            OnDeactivate();
        Activated = enabled;
        Changed?.Invoke(this);
    }

    protected virtual void OnActivate()
    {
    }

    protected virtual void OnDeactivate()
    {
    }

    /// <summary>Whether the state may switch now, in either direction.</summary>
    protected virtual bool Check() => true;
}
