/*
 * Does the crafting, building and upgrading by key presses and clicks, as somebody at the screen
 * would. Most methods reach their window through Use, which walks to a building and presses E, or
 * through OpenBuilder, and then pick the recipe with Choose. In several of them Glance gets its
 * turn before the method's own clicks, and these are left out when it returns true. Whether
 * something worked is read from the model afterwards, such as the queue, the field or the
 * location's buildings, and Stuck or GiveUp is thrown where it didn't.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Playing.Story;

/// <content>Crafting and building.</content>
public sealed partial class ScreenStoryPlayer
{
    protected override void MakeByHand(RecipeDescription recipe)
    {
        if (Glance())
            return;
        Choose(Open<CraftDialog>(Key.G), recipe);
        Click("ui_craft_create_button");
        _play.Pass(1.3);
    }

    /// <summary>
    /// Each click orders one piece, so a count of 3 takes three clicks. Only a RegularWorkbench has
    /// the queue that is checked at the end, and the cast throws for any other kind. An empty queue
    /// counts as a refusal.
    /// </summary>
    protected override void Order(WorkbenchBuildingModel building, RecipeDescription recipe, int count)
    {
        var window = Use<DialogPanelController>(building);
        if (Glance())
            return;
        Choose(window, recipe);
        for (var i = 0; i < count; i++)
            Click("ui_craft_create_button");
        if (((RegularWorkbench)building.Workbench).CraftQueue.Count == 0)
            throw Stuck($"{building.Description.Id} takes no order for {recipe.Id}");
    }

    /// <summary>
    /// Stands by the building until it has stopped producing, for 60 seconds at most. Running out
    /// of time is no error here, as the result of the wait isn't used.
    /// </summary>
    protected override void WorkAt(WorkbenchBuildingModel building)
    {
        CloseWindows();
        Approach(building);
        Await(() => !building.Workbench.IsProducing(), 60);
    }

    /// <summary>
    /// Opening the window may already have taken what was ready, since Use presses E to get there.
    /// That is why the last branch looks for output before it clicks. Fields and sheds have buttons
    /// of their own.
    /// </summary>
    protected override bool Empty(WorkbenchBuildingModel building)
    {
        Use<DialogPanelController>(building);
        if (building.Workbench is FieldWorkbench)
            _play.Click(_play.All<FieldTakeResultController>()[0]);
        else if (building.Workbench is ShedWorkbench)
            _play.Click("takeButton");
        else if (!Glance() && building.Workbench.HasOutput())
            Click("ui_take_craft_result_button");
        // Read before the pause, so that whatever the building finishes in the meantime doesn't
        // count as left behind.
        var isEmpty = !building.Workbench.HasOutput();
        _play.Pass(0.5);
        CloseWindows();
        return isEmpty;
    }

    /// <summary>
    /// A single press of V sows the chosen crop, and the field's own state shows whether it took.
    /// </summary>
    protected override void Sow(FieldWorkbench field, RecipeDescription crop, int count)
    {
        Choose(Use<CraftDialog>(BuildingOf(field)), crop);
        _play.Press(Key.V).Pass(0.5);
        if (!field.HasItem)
            throw Stuck($"{crop.Id} can't be sown");
    }

    protected override void Feed(ShedWorkbench shed, string food, int amount) => Fill<CraftDialog>(BuildingOf(shed), food, amount);

    /// <summary>
    /// Glance is asked twice: at once, and again when the walk to the spot has succeeded. If
    /// neither call returns true, the building is picked from the builder's menu by its tab and
    /// card.
    /// </summary>
    protected override void Place(BuildingDescription root, Vector3 near)
    {
        var (builder, menu) = (_play.Battle.BuilderController, _play.BattleUi.BuilderUi);
        // What needs power has to stand well within the generator's reach.
        var away = References.Workbenches.GetValueOrDefault(root.UpgradeList[^1].Id) is { } bench && NeedsPower(bench) ? 4 : 9;
        // Every building at home turns the direction by another 47, so buildings placed one after
        // the other don't all aim at the same spot. The distance is 4 if the last upgrade is a
        // workbench that needs power, and 9 otherwise, also for what is no workbench at all.
        var spot = near + Vector3.Transform(new Vector3(0, 0, away), Angles.FromEuler(0, 47 * Home.Buildings.Values.Count, 0));

        // Nobody far from where things are built is told how.
        if (Glance() || (WalkUntil(() => spot, () => Hero.Position.IsInRangeXZ(spot, 3)) && Glance()))
        {
            // Some hints lead no further than to the draft.
            if (builder.GetCurrentBuildingId() == root.Id)
                Finish(root);
            // When the builder holds some other draft or none, nothing more is done here, and no
            // error is raised.
            return;
        }

        OpenBuilder();
        _play.Click(menu.Owner.Down<BuilderUiTabController>().Single(tab => tab.BuilderTabId == root.BuilderTabId)).Pass(0.3);
        var card = menu.GetItem(root.BuilderTabId!, root.Id)!.Owner;
        ClickInList(card.Up<ScrollView>()!.Owner, () => card);
        _play.Pass(1);
        Finish(root);
    }

    /// <summary>
    /// Needs a draft in the builder. One that has no model yet is confirmed, and one that has a
    /// model is paid for with the upgrade button, of which exactly one may be on the screen.
    /// </summary>
    private void Finish(BuildingDescription draft)
    {
        var builder = _play.Battle.BuilderController;
        if (!builder.CanFinishBuilding())
            throw Stuck($"{draft.Id} can't be built: {builder.CheckDraft()}");
        if (builder.Draft!.Model is null)
            Click("ui_builder_confirm_button");
        else
            _play.Click(_play.All<UpgradeBuildButton>().Single());
        CloseWindows();
    }

    /// <summary>
    /// A scaffold is done when its model has left the location's buildings. If that doesn't happen
    /// in time, the player walks up once more, presses E again and waits 5 seconds, whatever comes
    /// of it.
    /// </summary>
    protected override void Raise(BuildingModel scaffold)
    {
        Approach(scaffold);
        _play.Press(Key.E);
        if (Await(() => !Location.Buildings.Values.Contains(scaffold), 30 + scaffold.Description.Construction?.Time ?? 0))
            return;

        // Some are opened by their owner.
        Approach(scaffold);
        _play.Press(Key.E);
        Await(() => !Location.Buildings.Values.Contains(scaffold), 5);
    }

    /// <summary>
    /// There are three ways: a construction is raised like a scaffold, a building without a
    /// collection is upgraded in the builder, and any other has its collection filled and finalized
    /// in its own window.
    /// </summary>
    protected override void Upgrade(BuildingModel building)
    {
        // A season's pin is pulled by hand.
        if (_play.Battle.BuilderController.GetBuildingController(building) is ConstructionBuildingController)
        {
            Raise(building);
            return;
        }

        // What has no collection is paid at once, in the builder.
        if (building.Description.Collection is null)
        {
            OpenBuilder();
            _play.ClickCell(building.GetGridPosition(Location.Description)).Pass(0.3).Click(_play.All<UpgradeBuildButton>().Single());
            CloseWindows();
            return;
        }

        Use<DialogPanelController>(building);
        if (!Glance())
        {
            // The window may open on another page. Without the finalize button in sight, the
            // upgrade button has to be clicked first to get to the collection.
            if (Control("ui_collection_finalize_button") is null)
                _play.Click(_play.TopWindow!.Owner.Down<UpgradeBuildingButtonController>()[0]).Pass(0.6);
            // The button may be missing, or there but not to be clicked. Finalizing goes ahead in
            // both cases.
            if (Control("ui_collection_put_all_button")?.Get<Button>() is { IsInteractable: true })
                Click("ui_collection_put_all_button");

            Click("ui_collection_finalize_button");
            ConfirmIfAsked();
        }

        // The upgrade shows in the old model leaving the location, so callers can't go on working
        // with the building they passed in.
        if (!Await(() => !Location.Buildings.Values.Contains(building), 15))
            throw Stuck($"{building.Description.Id} stays as it is");
    }

    /// <summary>The key does nothing while the player is busy, or a window comes up.</summary>
    private void OpenBuilder()
    {
        // The wait before each press grows by half a second: none at first, then 0.5, 1 and so on
        // up to 5 seconds. After 11 presses in vain it throws.
        for (var tries = 0; !IsBuilding; tries++)
        {
            if (tries > 10)
                throw Stuck($"{Key.B} doesn't open the builder");
            CloseWindows();
            Wait(tries * 0.5);
            _play.Press(Key.B);
            Await(() => IsBuilding, 1);
        }

        _play.Pass(0.5);
    }

    /// <summary>
    /// Throws if the workbench belongs to no building at home.
    /// </summary>
    private WorkbenchBuildingModel BuildingOf(BaseWorkbench workbench) =>
        Home.Buildings.Get<WorkbenchBuildingModel>().First(building => building.Workbench == workbench);

    /// <summary>Walks to a building and opens its window.</summary>
    private T Use<T>(BuildingModel building)
        where T : DialogController
    {
        // A window of the same type may still be open from another building. Left open, it would
        // pass for the answer to the key press below.
        CloseWindows();
        Approach(building);
        // Long enough to see what is said there.
        Wait(0.4);

        // The first press may only take what is ready, or put things away.
        if (!Answers(3) && !Answers(6))
            throw GiveUp(building.Position, $"can't open {building.Description.Id}");
        return _play.Window<T>();

        // Presses E once and waits for a window of type T. With 3 seconds for the first press and
        // 6 for the second, a building has about 9 seconds to answer.
        bool Answers(double seconds)
        {
            _play.Press(Key.E);
            return Await(() => _play.TopWindow is T, seconds);
        }
    }

    /// <summary>
    /// Works for windows with exactly one grid of eggs or of recipes, and does nothing in others. A
    /// recipe that is already selected isn't clicked again, while an egg always is.
    /// </summary>
    private void Choose(DialogController window, RecipeDescription recipe)
    {
        if (window.Owner.Down<EggItemsGridAdapter>() is [var eggs])
            ClickInList(eggs.Owner, () => eggs.Owner.Down<EggCellController>().Find(cell => cell.RecipeDescription == recipe)?.Owner);
        else if (window.Owner.Down<RecipeGridAdapter>() is [var grid] && grid.Selected != recipe)
            ClickInList(grid.Owner, () => grid.Owner.Down<RecipeTile>().Find(tile => tile.Recipe == recipe)?.Owner);
    }
}
