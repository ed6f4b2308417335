using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Story;

namespace Murvel.Client.Story;

/// <summary>Tells what a quest has put into the backpack, once nothing else is open.</summary>
public sealed class QuestRewardPresenter(Quest quest, BattleController battle) : IDialogPresenter
{
    public bool CheckActive() => false;

    public bool CanShow() => true;

    public void Show()
    {
        foreach (var reward in quest.Description.Rewards?.Rewards ?? [])
        {
            if (reward.Item is { } item)
                InventoryStackActionViewNotify.ShowNotify(battle, item, reward.GetAmount(), 0);
        }
    }
}
