/*
 * Gathers the buttons for travelling to a place and passes the panel's calls on to each. A click
 * on any of them goes to CallConfirm, which the panel inherits. Init has to run before Setup and
 * Show, because until then the list is empty.
 */
using Murvel.Client.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>The ways to travel to the place.</summary>
public sealed class AvailablePanelController : GoToPanelController
{
    private List<GoToButtonController> _goToButtons = [];

    public override GoToPanelType Type => GoToPanelType.Available;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        // Inactive buttons are included, as one hidden now may be shown for another place.
        _goToButtons = Owner.Down<GoToButtonController>(inactive: true);
        foreach (var button in _goToButtons)
        {
            button.Init(manager);
            Listen(button, nameof(GoToButtonController.OnClick), CallConfirm);
        }
    }

    public override void Dispose()
    {
        _goToButtons.ForEach(static button => button.Dispose());
        base.Dispose();
    }

    public override bool CheckActive() => IsLocationAvailable;

    public override void Setup(GlobalMapLocationDescription locationDescription)
    {
        base.Setup(locationDescription);
        _goToButtons.ForEach(button => button.Setup(locationDescription));
    }

    public override void Show()
    {
        base.Show();
        _goToButtons.ForEach(static button => button.Show());
    }
}
