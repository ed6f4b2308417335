/*
 * Offers a button for each of a set of dialogs and shows the last answer given in them. The table
 * _windows joins each label to an action; Draw clears _answer and runs the action of the button
 * pressed. The actions fetch their dialog through Get, prepare sample data from the running world,
 * and pass callbacks that write into _answer when the player responds. A missing dialog or missing
 * sample data ends most actions quietly.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Shared.Data;

namespace Murvel.Tools.Panels;

/// <summary>Opens the windows and questions that nothing in the game opens, and tells what was answered.</summary>
public sealed class SpareWindowsPanel(GameManager game) : IDebugPanel
{
    /// <summary>
    /// A field initializer cannot use the instance, so the actions are static and receive the panel
    /// as an argument. Keys are the button texts; a repeated key would silently replace the earlier
    /// action.
    /// </summary>
    private readonly Dictionary<string, Action<SpareWindowsPanel>> _windows = new()
    {
        ["what a box may hold"] = static panel => panel.ShowBoxContent(),
        ["open boxes"] = static panel => panel.OpenBoxes(),
        ["chest, prize by prize"] = static panel => panel.OpenChest(),
        ["prize of a wheel"] = static panel => panel.ShowWheelPrize(),
        ["one pack at one click"] = static panel => panel.SellPack(),
        ["the stable's collection"] = static panel => panel.ShowStable(),
        ["rank in the arena"] = static panel => panel.ShowRankReward(),
        ["pause of the arena"] = static panel => panel.Get<CanyonChallengeCooldownDialog>()?.Show(),
        ["ring of the arena"] = static panel => panel.ShowRing(),
        ["end of the arena"] = static panel => panel.Get<CanyonChallengeResultDialog>()?.Show(panel.Answer("accepted")),
        ["begin again for donuts"] = static panel =>
            panel.Get<ConfirmResetDialog>()?.Show("ui_buy_energy_dialog_question", 20, isYes => panel._answer = isYes ? "yes" : "no"),
        ["raise a stat"] = static panel =>
            panel.Get<StatLevelingDialog>()?.Show("ui_panel_pet_leveling", "ui_panel_pet_leveling", null, panel.Answer("raised")),
        ["raise a stat, in short"] = static panel =>
            panel.Question?.ShowStatUpgrade("ui_panel_pet_leveling", "ui_panel_pet_leveling", panel.Answer("raised")),
        ["throw a quest's item away"] = static panel => panel.Question?.ShowConfirmDeleteQuestItem(panel.Answer("thrown away")),
        ["skip the lessons"] = static panel => panel.Question?.ShowSkipTutorial(panel.Answer("skipped")),
    };

    private string _answer = "";

    public string Name => "windows";

    public IEnumerable<string> Labels => _windows.Keys;

    private ShowMessageNotifyDialog? Question => Get<ShowMessageNotifyDialog>();

    private IInventories Bag => game.RunningPlayer.Character.Inventories;

    public void Draw(PanelGui gui)
    {
        if (game.BattleController is not { IsPlaying: true })
            return;
        gui.Label($"answer: {_answer}");
        foreach (var (label, show) in _windows)
        {
            if (!gui.Button(label))
                continue;
            // Cleared before the window opens, so that an old answer is not taken for the new one
            // and an answer given during the call is kept.
            _answer = "";
            show(this);
        }
    }

    private T? Get<T>() where T : DialogController => game.DialogsManager.Get<T>();

    /// <summary>
    /// Writes nothing itself: Answer("raised") returns an action that sets the text when the dialog
    /// calls it.
    /// </summary>
    private Action Answer(string answer) => () => _answer = answer;

    private void ShowBoxContent()
    {
        // Looking for a box can change the bag, since FindBox adds boxes when there are none.
        if (FindBox() is { Stack: { } stack } && stack.GetDescription().TryGetLootboxDescription(out _))
            Get<LootBoxContentDialog>()?.Show(new InventoryStackReward("mur_tools_murdice_2"), Bag, stack);
    }

    private void OpenBoxes()
    {
        if (FindBox() is { Stack: { } stack } cell && stack.GetDescription().TryGetLootboxDescription(out var box))
            Get<LootboxOpenDialog>()?.Show(new Lootbox(box, cell, game.RunningWorld));
    }

    /// <summary>That in the backpack, or one that is put there.</summary>
    private IInventoryCell? FindBox()
    {
        // If the bag holds no box, three of the first box kind in the references are added and the
        // bag is searched again. The result can still be null if the bag did not take them, and
        // First throws if the references know no box at all.
        if (Find() is { } found)
            return found;
        var kind = game.RunningWorld.References.InventoryStacks.Values.First(IsBox);
        Bag.Add(kind.CreateStack(game.RunningWorld, 3));
        return Find();

        // Empty cells have no stack and are passed over.
        IInventoryCell? Find() => Bag.Cells.FirstOrDefault(static cell => cell.Stack is { } stack && IsBox(stack.GetDescription()));
    }

    private void OpenChest()
    {
        // Without the pack the list is empty, and the dialog is still shown, with no prizes.
        var items = Pack("pack_kit_3")?.GetPotentialItems() ?? [];
        Get<ShopV2GachaResultDialogController>()?.Show("ui_rewarding_head", "", null, items.Select(
            static item => new ShopV2GachaResultModel(item.GetIcon() ?? "", item.GetAmount(), item.GetRarity(), null)));
    }

    private void ShowWheelPrize()
    {
        if (Get<FortuneWheelWinDialog>() is not { } window)
            return;
        // Takes the first entry of the reward's preview, so the preview must hold at least one.
        // Prize and callback are set before Show.
        window.Setup(new InventoryStackReward("mur_tools_murdice_2").Preview(game.RunningWorld)[0]);
        window.SetOnCloseCallback(Answer("taken"));
        window.Show();
    }

    private void SellPack()
    {
        // Both the pack and the dialog are needed; if either is missing, nothing opens.
        if (Pack("pack_donuts_50") is not { } pack || Get<ShopV2CoinDialogController>() is not { } window)
            return;
        window.Setup(pack, new("developers", "", pack), Answer("bought"));
        window.Show();
    }

    private ShopV2PackModel? Pack(string id) => game.RunningPlayer.ShopV2Model.GetActualPackOrNull(id);

    private void ShowStable()
    {
        // Takes the first building of the location, whatever its kind. Without a building the
        // click has no effect.
        if (game.BattleController?.Location.Buildings.Get<BuildingModel>().FirstOrDefault() is { } building)
            Get<ShopV2BuildingCollectionDialog>()?.ShowHorseFinalize(building);
    }

    private void ShowRankReward()
    {
        if (Get<LeaderboardGetRewardDialog>() is not { } window)
            return;
        window.SetReward(game.RunningWorld.References.Rewards["ladder_canyon_1_first"].Reward, 40);
        window.SetTierSprite("icon/place_1");
        window.SetHideCallback(Answer("taken"));
        window.Show();
    }

    private void ShowRing()
    {
        if (Get<CanyonChallengeRingDialog>() is not { Container: var ring } window)
            return;
        // Picks the first item whose id contains "_ring_", and throws if there is none. The cell
        // is given the game by Init before it is told to show the item.
        var item = game.RunningWorld.References.InventoryStacks.Values.First(static item => item.Id.Contains("_ring_"));
        ring.RingCell.Init(game);
        ring.RingCell.ShowStackReward(item, 1, Rarity.Rare);
        ring.RingName.Term = item.GetName(game.RunningPlayer.BattlepassLevel);
        window.Show();
    }

    /// <summary>
    /// Judged by the type of the use behaviour, not by the id; an item without a behaviour is no
    /// box.
    /// </summary>
    private static bool IsBox(InventoryStackDescription item) => item.UseBehaviour is LootBoxInventoryItemBehaviourDescription;
}
