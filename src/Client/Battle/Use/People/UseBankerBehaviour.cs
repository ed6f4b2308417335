/*
 * Sends the player to the shop's bank view, with two labels that tell the shop where the visit
 * began.
 */
namespace Murvel.Client.Battle.Use.People;

/// <summary>Visits the banker.</summary>
[TypeKey<UseBehaviorBase>("banker")]
public sealed class UseBankerBehaviour(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    protected override void Action(GameCharacterController target) =>
        Dialogs.RedirectToShop("interaction", "banker_interaction", ShopViews.Bank);
}
