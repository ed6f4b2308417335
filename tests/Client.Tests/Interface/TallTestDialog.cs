/*
 * Serves as a window whose reactions a test can steer through the context it hands over.
 */
using Murvel.Client.Interface;

namespace Murvel.Client.Tests.Interface;

/// <summary>A fullscreen window that refuses contexts of other windows. Its template is drafted from this class.</summary>
public sealed class TallTestDialog : DialogPanelController
{
    public override string DialogId => "tall_test";

    public DialogContext? Context { get; private set; }

    /// <summary>
    /// A refusal returns before Context is set, so the earlier context stays.
    /// </summary>
    protected override bool TrySetContext(DialogContext context)
    {
        if (context is CheatDialogContext or ShopV2DialogContext)
            return false;
        Context = context;
        return true;
    }

    protected override void OnInit()
    {
    }

    protected override void OnDispose()
    {
    }

    protected override void OnShow()
    {
    }

    /// <summary>
    /// Fails on an empty list of allowed dialogs; with no context or no list it hides quietly.
    /// </summary>
    protected override void OnHide()
    {
        if (Context is { AllowedDialogIds.Count: 0 })
            throw new InvalidOperationException("nothing allowed");
    }
}
