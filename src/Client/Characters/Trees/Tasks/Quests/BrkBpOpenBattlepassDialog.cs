/*
 * Looks the id up among the battlepasses and shows the fullscreen dialog for the pass found; an id
 * that is not found falls back to the story without a report.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Opens the window of a pass, by default the story's.</summary>
public sealed class BrkBpOpenBattlepassDialog : SimpleAction
{
    public SharedString battlepassId = new();

    protected override void Apply()
    {
        var system = Context.World.BattlepassSystem;
        var pass = system.Battlepasses.Battlepasses.GetValueOrDefault(battlepassId.Text()) ?? system.BattlepassStory.BattlepassModel;
        Context.GameManager.DialogsManager.ShowFullscreenDialog(new BattlepassDialogContext(pass.Description.Id));
    }
}
