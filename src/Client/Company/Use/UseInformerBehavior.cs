/*
 * Turns to the informer and shows the dialog that sells assaults, under a verb of its own in place
 * of the base class's.
 */
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Company;

/// <summary>Asks the informer about other clans.</summary>
[TypeKey<UseBehaviorBase>("clan_informer")]
public sealed class UseInformerBehavior(BattleController battle) : UseBehaviorBase<InteractibleObjectController>(battle)
{
    public override string GetVerb(IUseTargetController target) => "ui_hud_raid";

    protected override void Action(InteractibleObjectController target)
    {
        TurnTo(target);
        Dialogs.Get<ClanPvPInformerDialogController>()?.Show();
    }
}
