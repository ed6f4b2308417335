/*
 * Sends the player to the bank view of the shop; the two strings tell RedirectToShop where the
 * visit came from.
 */
using Murvel.Client.Characters;
using Murvel.Client.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Visits the banker.</summary>
[TypeKey<UseBehaviorBase>("banker")]
public sealed class UseBankerBehaviour(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    public override bool IsSingleTap() => false;

    protected override void Action(GameCharacterController target) =>
        Dialogs.RedirectToShop("interaction", "banker_interaction", ShopViews.Bank);
}
