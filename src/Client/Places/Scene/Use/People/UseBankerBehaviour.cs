using Murvel.Client.Characters;
using Murvel.Client.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Visits the banker, who only talks until the bank opens.</summary>
[TypeKey<UseBehaviorBase>("banker")]
public sealed class UseBankerBehaviour(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    protected override void Action(GameCharacterController target)
    {
        if (ShopViews.IsBankOpen(Player.ShopV2Model.Tabs))
            Dialogs.RedirectToShop("interaction", "banker_interaction", ShopViews.Bank);
        else
            target.Model.SayOneOf(target.AvatarView.Phrases, World.Random);
    }
}
