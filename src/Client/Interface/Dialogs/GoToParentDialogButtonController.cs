/*
 * Shows a button only while the host's current context leads somewhere, and opens that target on a
 * click. Nothing is cached: Target works it out afresh for Show and again for the click. The host
 * must therefore set the new context before it calls Show, or visibility would follow the previous
 * window.
 */
using Murvel.Client.Core;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Leads back to the window from which the open one was opened.</summary>
public sealed class GoToParentDialogButtonController : ControllerBase
{
    [Authored] private Button _button;

    private GameManager _manager = null!;

    public bool IsVisible => Owner.ActiveSelf;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), OnGoBackButtonClicked);
        Hide();
    }

    public void Dispose() => EndListening();

    /// <summary>Whether there is a window to go back to.</summary>
    public bool IsActive() => Target() is not null;

    public void Show() => Owner.SetActive(IsActive());

    public void Hide() => Owner.SetActive(false);

    /// <summary>
    /// A parent context wins over the list of workbenches. Without one, a workbench context that
    /// allows the button leads to "fields_list" for a FieldWorkbench and to "workbenches"
    /// otherwise, also when Building is null.
    /// </summary>
    private DialogContext? Target() => _manager.DialogsManager.FullscreenDialogHost?.ContextManager.Current switch
    {
        { ParentContext: { } parent } => parent,
        WorkbenchBuildingDialogContext { GoToParentButtonAvailable: true } context =>
            new WorkbenchesDialogContext(isFields: context.Building?.Workbench is FieldWorkbench),
        _ => null,
    };

    private void OnGoBackButtonClicked()
    {
        _manager.DialogsManager.PlaySound(UiSounds.Click);
        if (Target() is { } target)
            _manager.DialogsManager.ShowFullscreenDialog(target);
    }
}
