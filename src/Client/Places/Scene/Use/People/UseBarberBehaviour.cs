/*
 * Counts the visit and opens the customization dialog in its barber form.
 */
using Murvel.Client.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Visits the barber.</summary>
[TypeKey<UseBehaviorBase>("barber")]
public sealed class UseBarberBehaviour(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    public override bool IsSingleTap() => false;

    protected override void Action(GameCharacterController target)
    {
        // Goes up with each use, before the dialog, whether or not anything is changed there.
        Player.Resources["barber_visited"].Amount++;
        Manager.DialogsManager.ShowFullscreenDialog(new CustomizationDialogContext(isBarber: true));
    }
}
