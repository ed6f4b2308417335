namespace Murvel.Client.Interface;

/// <summary>
/// Remembers with what the open fullscreen windows were opened, so that the buttons beside them lead back to where the player
/// was. It forgets when the last window closes.
/// </summary>
public sealed class DialogContextManager
{
    private readonly List<DialogContext> _permanentContexts = [];

    /// <summary>Of the window on the screen.</summary>
    public DialogContext? Current { get; private set; }

    /// <summary>The last one that isn't permanent.</summary>
    public DialogContext? TemporaryContext { get; private set; }

    public void Reset()
    {
        (Current, TemporaryContext) = (null, null);
        _permanentContexts.Clear();
        _permanentContexts.AddRange(
        [
            new StatsDialogContext("stats"),
            new CraftDialogContext(),
            new ShopV2DialogContext(null, "button_click", "right_panel", preload: false),
            new BattlepassDialogContext(),
            new WorkbenchesDialogContext(isFields: false),
            new ClanDialogContext(),
        ]);
    }

    public void Set(DialogContext context)
    {
        Current = context;
        if (!context.IsPermanent)
        {
            TemporaryContext = context;
            return;
        }
        _permanentContexts.RemoveAll(known => known.GetType() == context.GetType());
        _permanentContexts.Add(context);
    }

    public T? GetPermanentContext<T>() where T : DialogContext => _permanentContexts.OfType<T>().FirstOrDefault();
}
