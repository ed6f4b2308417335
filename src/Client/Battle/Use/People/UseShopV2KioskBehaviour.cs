namespace Murvel.Client.Battle.Use.People;

/// <summary>Looks at a kiosk's offer.</summary>
[TypeKey<UseBehaviorBase>("shop_v2_kiosk")]
public sealed class UseShopV2KioskBehaviour(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    protected override void Action(GameCharacterController target)
    {
        // Awaits ShopV2Dialog: if the kiosk of the target's KioskId has a pack, show its window and return.
        target.Model.SayOneOf(target.AvatarView.Phrases, World.Random);
    }
}
