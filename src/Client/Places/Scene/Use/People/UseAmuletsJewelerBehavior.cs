/*
 * Opens the jeweler dialog under the name of the character used. The isAmulet flag is what asks
 * for amulets there, so the dialog's content is not decided here.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Visits the maker of amulets.</summary>
[TypeKey<UseBehaviorBase>("amulets_jeweler")]
public sealed class UseAmuletsJewelerBehavior(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    public override bool IsSingleTap() => false;

    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.TraderSprite;

    protected override void Action(GameCharacterController target) =>
        Manager.DialogsManager.ShowFullscreenDialog(new JewelerDialogContext(target.Model.Name, isAmulet: true));
}
