/*
 * Decides whether the welcome dialog is due, and prepares its data on the way. CanShow writes the
 * simulation state into the report and populates the tips before it asks the report, so it is more
 * than a query: WelcomeBackDialog later reads what it stored.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;

namespace Murvel.Client.Home;

/// <summary>Reports an absence in which enough has happened.</summary>
public sealed class WelcomeBackDialogPresenter(GameManager manager) : ModalDialogPresenter
{
    public override bool CanShow()
    {
        var afk = manager.RunningPlayer.Afk;
        // Without a simulation state the report and the tips stay as they were.
        if (afk.Simulation.GetSimulationState() is not { } state)
            return false;

        afk.WelcomeBack.SetState(state);
        afk.Wizard.PopulateTips();
        return afk.WelcomeBack.IsDialogDisplayRequirementsReached();
    }

    protected override ModalDialogController? GetDialog() => manager.DialogsManager.Get<WelcomeBackDialog>();
}
