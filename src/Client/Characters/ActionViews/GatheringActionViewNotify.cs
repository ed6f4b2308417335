/*
 * Turns a reward into notices: composites are unpacked by recursion, item stacks go to the
 * inventory notice, and a static resource may open a dialog. A null result, or a kind without a
 * case, shows nothing.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;

namespace Murvel.Client.Characters;

/// <summary>Tells the player what a reward gave. Experience and money have displays of their own and are passed over.</summary>
public static class GatheringActionViewNotify
{
    public static void Show(BattleController battle, IRewardResult? result)
    {
        switch (result)
        {
            case CompositeRewardResult composite:
                foreach (var inner in composite.RewardResults)
                    Show(battle, inner);
                break;
            case LimitedInventoryStackRewardResult limited:
                // AddAmount is passed on as the total with RestAmount inside it: 5 with a rest of
                // 2 shows "+ 3" and a second notice for the 2.
                ShowStack(limited.StackId, limited.AddAmount, limited.RestAmount);
                break;
            case SingleInventoryStackRewardResult single:
                ShowStack(single.StackId, 1, 0);
                break;
            case DurabilityInventoryStackRewardResult durable:
                ShowStack(durable.Stack.Id, 1, 0);
                break;
            // Header and text are joined to test both at once, so one of them is enough and an
            // empty dialog isn't opened.
            case StaticResourceWithNotifyRewardResult { ShowNotify: true } notice when (notice.DialogHeader + notice.DialogText).Length > 0:
                var dialog = battle.Manager.DialogsManager.Get<ShowMessageNotifyDialog>();
                dialog?.SetText(notice.DialogHeader, notice.DialogText);
                dialog?.Show();
                break;
        }

        void ShowStack(string id, int amount, int rest) =>
            InventoryStackActionViewNotify.ShowNotify(battle, battle.Manager.References!.InventoryStacks[id], amount, rest);
    }
}
