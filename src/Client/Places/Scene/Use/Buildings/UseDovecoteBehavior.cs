/*
 * Leaves the use to UseCollectionBehavior until the collection is completed, then shows one popped
 * letter a use, and the trader dialog once no letter is left. A building without a collection
 * counts as completed.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Hands out the letters, one a use, and then calls the trader.</summary>
[TypeKey<UseBehaviorBase>("dovecote")]
public sealed class UseDovecoteBehavior(BattleController battle) : UseCollectionBehavior(battle)
{
    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.DefaultSprite;

    protected override void Open(IBuildingUseTarget target)
    {
        if (target.Building.Collection is { IsCompleted: false })
        {
            base.Open(target);
            return;
        }

        TurnTo(target);
        if (Player.DovecoteModel.PopMessage() is { } letter)
        {
            Manager.DialogsManager.Get<DovecoteMessageDialog>()?.Show(letter);
            return;
        }

        var visit = World.GlobalMapMovement.Events.GetTraderEvent();
        // Only a visible visit is remembered; with none, or a hidden one, the dialog opens for the
        // gold trader instead.
        if (visit is { IsVisible: true })
            Player.DovecoteModel.SetLastTraderTs(visit.StartTs);
        Dialogs.ShowFullscreenDialog(new TraderDialogContext(isDovecote: true, isGoldTrader: visit is not { IsVisible: true }, null));
    }
}
