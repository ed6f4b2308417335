namespace Murvel.Client.Core;

/// <summary>A reason for which the HUD is hidden. Only the object that locked unlocks; the id is for logs.</summary>
public sealed class UiLock(string id)
{
    public override string ToString() => id;
}
