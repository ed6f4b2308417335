/*
 * Lets the player buy from a kiosk character: Action runs once the base class has walked the
 * player up and checked the target, and shows the kiosk's pack or makes the character talk.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Looks at a kiosk's offer.</summary>
[TypeKey<UseBehaviorBase>("shop_v2_kiosk")]
public sealed class UseShopV2KioskBehaviour(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    public override bool IsSingleTap() => false;

    public override string GetVerb(IUseTargetController target) => "ui_buy_button";


    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.ConversationSprite;

    protected override void Action(GameCharacterController target)
    {
        // The pack is asked for only when the kiosk is found; an unlisted KioskId or a null pack
        // both end in the phrases.
        if (World.References.ShopV2Kiosks.GetValueOrDefault(target.AvatarView.KioskId) is { } kiosk
            && Player.ShopV2Model.GetOrCreatePackForCharacterKiosk(kiosk.Id) is { } pack)
            Manager.ShowPack(pack, kiosk.AnalyticsVia, kiosk.AnalyticsSubVia);
        else
            target.Model.SayOneOf(target.AvatarView.Phrases, World.Random);
    }
}
