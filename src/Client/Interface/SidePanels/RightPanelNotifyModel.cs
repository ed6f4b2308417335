/*
 * Holds what a button's badge shows, and tells its listeners only when a value really differs.
 */
namespace Murvel.Client.Interface;

/// <summary>The badge of a panel's button.</summary>
public sealed class RightPanelNotifyModel
{
    public event Action? OnChange;

    public int Count { get; private set; }

    public bool IsActive { get; private set; }

    /// <summary>Red instead of green.</summary>
    public bool IsBad { get; private set; }

    /// <summary>
    /// Active follows from the count, so 3 lights the badge and 0 turns it off.
    /// </summary>
    public void Set(int count, bool isBad = false) => Set(count > 0, count, isBad);

    public void Set(bool isActive, int count = 0, bool isBad = false)
    {
        if ((isActive, count, isBad) == (IsActive, Count, IsBad))
            return;
        (IsActive, Count, IsBad) = (isActive, count, isBad);
        OnChange?.Invoke();
    }
}
