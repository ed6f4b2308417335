using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Shows what a box from an inventory may hold, and opens it if all of its items find room.</summary>
public sealed class LootBoxContentDialog : ModalDialogController
{
    [Authored] private Button _cancelButton;
    [Authored] private CellItemView _boxCell;
    [Authored] private Text _description;
    [Authored] private LootBoxContentView _contentView;

    private (IReward Reward, IInventories Inventories, IInventoryStack Stack)? _box;

    public override string DialogId => "lootbox_content";

    public void Show(IReward reward, IInventories inventories, IInventoryStack stack, string descriptionTerm = "")
    {
        _box = (reward, inventories, stack);
        _description.Term = descriptionTerm.Length > 0 ? descriptionTerm : "ui_loot_box_contents_description";
        _contentView.Show(RewardInfo.Create(reward, _manager.RunningWorld).GetInfo());
        _boxCell.Init(_manager, stack.GetDescription().Sprite);
        _boxCell.Stack = stack;
        Show();
    }

    public override void SelectDefaultControl() => Stage.Ui.Select(_contentView.GetAnyItem()?.Owner);

    protected override void OnInit()
    {
        _contentView.Init(_manager);
        Listen(_cancelButton, nameof(Button.Clicked), CallBackgroundButtonClick);
    }

    protected override void OnDispose() => _contentView.Dispose();

    protected override void OnShow()
    {
    }

    protected override void OnHide() => _box = null;

    protected override void OnConfirmButtonClick()
    {
        if (_box is not var (reward, inventories, stack))
            return;

        var world = _manager.RunningWorld;
        var rewards = reward.CalculateRewards(world.Player, world);
        if (!HaveRoom(rewards, world))
        {
            _manager.UiManager.NotifyManager.ShowBad("ui_notify_inventory_is_full".ToLocalized(), _confirmButton!.Transform.Position);
            return;
        }

        base.OnConfirmButtonClick();
        Consume(stack, inventories);
        foreach (var one in rewards)
            _manager.AnalyticsManager.SendResourceGained(one.Award(world.Player, world), "lootbox", stack.GetDescription().Id);
        _manager.DialogsManager.Get<LootBoxResultDialog>()?.Show(rewards);
    }

    private static bool HaveRoom(List<IReward> rewards, World world)
    {
        List<IInventoryCell> reserved = [];
        return rewards.OfType<InventoryStackReward>().All(item =>
        {
            var amount = item.GetAmount(world.Player, world);
            return InventoryStackReward.GetInventories(world.Player)
                .StackAmountFreeSpace(amount, world.References.InventoryStacks[item.Stack], reserved) >= amount;
        });
    }

    private static void Consume(IInventoryStack stack, IInventories inventories)
    {
        if (stack is LimitedInventoryStack { Amount: > 1 } several)
            several.ChangeAmount(-1);
        else
            inventories.RemoveStack(stack);
    }
}
