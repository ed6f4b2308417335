/*
 * Works the windows about murvels, and those of the story pass and the inbox. The methods open a
 * window by key or at a building, find the right cell or row by the model it shows, click, and
 * close everything again. Select, ToggleWorker and the generic Fill hold the steps that several of
 * them share. Lists are handed over as functions that look the entry up anew, because the views on
 * the screen change while a list is being searched.
 */
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Pets;
using Murvel.Client.Shop;
using Murvel.Client.Story;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Model.Story;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;

namespace Murvel.Playing.Story;

/// <content>The windows about murvels, the story pass and the inbox.</content>
public sealed partial class ScreenStoryPlayer
{
    /// <summary>
    /// What the server has booked counts, not what the screen shows.
    /// </summary>
    protected override int Gold => _play.GoldOnServer;

    protected override void TakeAlong(PetModel pet)
    {
        Open<PetConsoleDialog>(Key.P);
        // The same button puts a murvel into the pocket and takes it out. Those carried are put
        // back first and the wanted one comes last, so it ends up in the pocket even if it was
        // there before. The copy is needed because each click changes the pocket.
        foreach (var carried in Player.Pets.PetPocket.Pocket.ToList().Append(pet))
        {
            Select(carried);
            Click("ui_pet_console_use_button");
            ConfirmIfAsked();
        }

        CloseWindows();
    }

    protected override void Assign(PetModel worker, WorkbenchBuildingModel building) => ToggleWorker(worker, building);

    /// <summary>
    /// Retiring takes the same clicks as assigning, at the building that the worker is bound to. It
    /// throws if there is none.
    /// </summary>
    protected override void Retire(PetModel worker) =>
        ToggleWorker(worker, Home.Buildings.Get<WorkbenchBuildingModel>().First(building => Workers.GetBoundPet(building) == worker));

    protected override void Fill(WorkbenchBuildingModel feeder, string food, int amount) => Fill<PetFeederPanel>(feeder, food, amount);

    protected override void Recycle(PetModel pet)
    {
        Open<PetConsoleDialog>(Key.P);
        Select(pet);
        _play.Click("recycleButton").Window<PetRecycleConfirmDialog>();
        _play.Click("confirmButton").Pass(1.5);
        CloseWindows();
    }

    protected override void Learn(MasteryAbilityDescription ability)
    {
        Open<PetConsoleDialog>(Key.P);
        // X leads from tab to tab. After six presses without reaching the masteries, the seventh
        // round throws.
        for (var tabs = 0; _play.TopWindow is not MasteryAbilityTreeDialog; tabs++)
            _play.Press(tabs < 6 ? Key.X : throw Stuck("No tab leads to the masteries")).Pass(0.5);
        _play.Click(_play.All<MasteryAbilityTreeAbilityItemController>().First(item => item.AbilityDescription == ability)).Pass(0.5);
        // The warning about spending coins doesn't always come, so it is confirmed only if it is
        // on top.
        if (_play.Click("upgradeButton").Pass(0.4).TopWindow is SpendCoinsWarningDialog)
            _play.Click("confirmButton");
        // The purchase has to be through before the window is closed.
        _play.Until(() => !_play.Game.IngameMaintenance.IsAnyActionInProgress).Pass(1);
        CloseWindows();
    }

    protected override void RankUp(PetModel pet)
    {
        Use<PetMergeDialog>(Home.Buildings.Get("merger")[0]);
        Select(pet);
        _play.BuyRank().Window<PetMergeCompleteDialog>();
        _play.Pass(2).Press(Key.E);
        CloseWindows();
    }

    /// <summary>
    /// Autofill decides how much essence is spent, and the level asked for is only compared at the
    /// end. False therefore means either that no quest step wants it now, or that the murvel is
    /// still below that level.
    /// </summary>
    protected override bool GiveEssence(PetModel pet, int level)
    {
        // Elsewhere than in a quest that asks for it, the stone opens on its other page.
        if (!World.QuestSystem.GetActiveQuests().SelectMany(quest => quest.Subjects)
            .Any(step => step is { IsActive: true, Description.Objective: PetLevelUpObjective }))
            return false;

        Use<PetLevelingDialog>(Home.Buildings.Get("merger")[0]);
        Select(pet);
        _play.Pass(0.3).Click("autofillButton").Pass(0.3).Click("levelUpButton").Pass(1);
        CloseWindows();
        return pet.Level >= level;
    }

    protected override void TakeFromInbox(ShopV2InboxItem entry)
    {
        CloseWindows();
        if (Control("ui_shop_button") is null)
        {
            // Until the lessons come to it, the way there is a tab of the other windows.
            var name = "ui_panel_shop_v2".ToLocalized();
            Open<StatsDialog>(Key.Tab);
            _play.Click(_play.All<Text>().First(text => text.Value == name).Owner.Up<Button>()!);
        }
        else
        {
            Click("ui_shop_button");
        }

        _play.Window<ShopV2Dialog>();
        _play.Click("inboxTab").Pass(0.5);
        var list = _play.All<ShopV2InboxScrollListAdapter>()[0].Owner;
        // Finds the row by its entry, then the button named "take" within it. Either may be
        // missing while the row is out of view, which gives null.
        ClickInList(list, () => list.Down<ShopV2InboxItemController>().Find(row => row.Model == entry)?.Owner.Down<Button>()
            .Find(static button => button.Owner.Name == "take")?.Owner);
        CloseWindows();
    }

    /// <summary>
    /// Adds food in twenties, so the amount is rounded up: 50 takes three clicks and makes 60. It
    /// stops early when no more of the food is owned, and throws if no recipe of the trough results
    /// in it.
    /// </summary>
    private void Fill<T>(WorkbenchBuildingModel trough, string food, int amount)
        where T : DialogController
    {
        Choose(Use<T>(trough), trough.Workbench.Description.Recipes.First(recipe => recipe.ResultId == food));
        Glance();
        // Some of it may have been eaten on the way.
        for (var added = 0; added < amount && Owned(food) > 0; added += 20)
            _play.Click("add20Button").Pass(0.3);
        CloseWindows();
    }

    private void ClaimTasks()
    {
        if (Story.GetNotifyCount() == 0)
            return;

        // Whoever opens it at once never sees the hint that is about to show.
        Await(() => Bubbles.All(static bubble => bubble.IsSeen), 5);
        Glance();
        Open<BattlepassDialog>(Key.N);
        Glance();
        // Takes the first finished task whose reward is still open, until none is left or another
        // window comes up. The model is asked again after each click.
        for (var clicks = 0; Story.AllTasks.FirstOrDefault(static task => task is { IsCompleted: true, IsRewardCollected: false }) is { } task
            && _play.TopWindow is BattlepassDialog; clicks++)
        {
            var row = _play.All<BattlepassTaskController>().Find(row => row.Model == task);
            // Six clicks are allowed in all. A seventh, or a task without a row on the screen,
            // throws.
            _play.Click(clicks < 6 && row is not null ? row : throw Stuck($"{task.Description.Id} can't be claimed")).Pass(1.5);
        }

        _play.Pass(1);
        CloseWindows();
    }

    private void Select(PetModel pet)
    {
        // Not every cell sits in a scrolling list, so the list is taken from the first one that
        // does.
        var cells = () => _play.All<PetVaultCellController>();
        ClickInList(cells().Select(static cell => cell.Owner.Up<ScrollView>()).First(static list => list is not null)!.Owner,
            () => cells().Find(cell => cell.Model == pet)?.Owner);
    }

    private void ToggleWorker(PetModel worker, WorkbenchBuildingModel building)
    {
        // The list leaves out whoever is hurt.
        for (var i = 0; i < 120 && worker.IsWounded; i++)
            Wait(5);
        // By now up to 120 waits of 5 seconds, ten minutes in all, have gone by for the worker to
        // heal.
        Use<DialogPanelController>(building);
        ReadHints();
        Click("ui_assign_worker_button");
        var rows = () => _play.All<WorkerAssignmentTooltipItemController>();
        // Needs at least one row to find the list by. The last button in the worker's row is the
        // one that is clicked.
        ClickInList(rows()[0].Owner.Up<ScrollView>()!.Owner, () => rows().Find(row => row.Pet == worker)?.Owner.Down<Button>()[^1].Owner);
        ConfirmIfAsked();
        CloseWindows();
    }
}
