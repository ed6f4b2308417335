namespace Murvel.Client.Interface;

/// <summary>
/// What a fullscreen window is opened with. Each family of windows adds its arguments in a class of its own.
/// </summary>
public class DialogContext(string dialogId)
{
    /// <summary>Off for windows that open without a sound.</summary>
    public bool PlayOpenSound { get; set; } = true;

    /// <summary>The window to show. Choosing a tab changes it, so a context remembers where the player was.</summary>
    public string DialogId { get; set; } = dialogId;

    /// <summary>The windows that can be reached as tabs.</summary>
    public HashSet<string> AllowedDialogIds { get; private set; } = [dialogId];

    /// <summary>Where the back button leads; set by whoever opens a window from inside another.</summary>
    public DialogContext? ParentContext { get; set; }

    /// <summary>Its family reopens as it was left, for as long as windows stay open.</summary>
    public virtual bool IsPermanent => false;

    /// <summary>A copy with a set of tabs of its own; all else that it refers to is shared.</summary>
    public DialogContext Clone()
    {
        var clone = (DialogContext)MemberwiseClone();
        clone.AllowedDialogIds = [.. AllowedDialogIds];
        return clone;
    }
}
