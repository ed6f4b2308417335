/*
 * Shows what blocks a location that isn't available, with a button that answers Show to whoever
 * opened the window.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>The place is closed, and why.</summary>
public sealed class LocationRequiredPanelController : GoToPanelController
{
    [Authored] private Text _requirement;
    [Authored] private SceneObject _buttonsRoot;
    [Authored] private Button _showButton;

    public override GoToPanelType Type => GoToPanelType.LocationRequired;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        Listen(_showButton, nameof(Button.Clicked), () => CallConfirm(GoToDialogResult.Show));
    }

    public override bool CheckActive() => !IsLocationAvailable;

    public override void Show()
    {
        base.Show();
        var blocker = LocationDescription.GetFirstActiveLocationBlocker(World);
        // The blocker is looked up again here, apart from CheckActive; if there is none, the text
        // is empty.
        _requirement.Term = blocker?.Description ?? "";
        // The button needs a blocker that names a location; with no blocker, or a null or empty
        // id, it is hidden.
        _buttonsRoot.SetActive(blocker is { LocationId.Length: > 0 });
    }
}
