namespace Murvel.Model.Characters;

/// <summary>Whether a character is drunk, and whether it has lost its bearings.</summary>
public sealed class DrunkModel
{
    public event Action? Changed;

    public bool IsActive { get; private set; }
    public bool IsDisoriented { get; private set; }

    public void Activate() => Set(true);
    public void Deactivate() => Set(false);

    public void Set(bool enabled)
    {
        if (IsActive == enabled)
            return;

        IsActive = enabled;
        Changed?.Invoke();
    }

    public void SetDisoriented(bool value)
    {
        if (IsDisoriented == value)
            return;

        IsDisoriented = value;
        Changed?.Invoke();
    }

    public void SetDefaultState()
    {
        Deactivate();
        SetDisoriented(false);
    }
}
