/*
 * Drives the backpack window with simulated mouse, key and gamepad input, then checks what became
 * of the items. Many tests start from With, which gives a session at home whose bag holds just the
 * named items in the given order; the others ask PlaySession for a session of another kind. Calls
 * on the session are chained and take effect in the order written, and Pass or Frames must let the
 * game run on before the outcome is read. The checks read the bag, the equipment, digestion or the
 * view model, and each session is disposed at the end of its test.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Shop;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Items;

public sealed class BackpackTests
{
    private const string Sword = "mur_weapon_melee_sword_3_common";
    private const string Wood = "mur_resourse_primary_wood_1";
    private const string Berry = "mur_consumable_primary_berry_1";
    private const string Stew = "mur_consumable_secondary_stew_2";
    private const string Token = "mur_consumable_heal_mur_premium";

    /// <summary>
    /// Six ways of input must end in the same state, so the checks after the switch are shared. The
    /// last arm of the switch has no name of its own and serves "gamepad"; a misspelt way would
    /// silently run as that one.
    /// </summary>
    [Theory]
    [InlineData("slot")]
    [InlineData("figure")]
    [InlineData("double click")]
    [InlineData("button")]
    [InlineData("keys")]
    [InlineData("gamepad")]
    public void AWeaponThatIsEquippedIsSeenInTheHand(string way)
    {
        using var play = With((Sword, 1));
        // Kept from before the input, because the test knows no name for the sword's animation and
        // can only tell that the weapon in the hand has changed.
        var before = play.Battle.PlayerCharacter.Animation.CurrentWeapon;
        var cell = play.Press(Key.Tab).Frames(5).CellWith(Sword);
        _ = way switch
        {
            "slot" => play.Drag(cell, play.Find("weapon")),
            "figure" => play.Drag(cell, play.Find("character")),
            "double click" => play.DoubleClick(cell),
            "button" => play.UseFromBag(Sword),
            "keys" => play.Press(Key.Right).Press(Key.Left).Press(Key.Left).Press(Key.Enter),
            _ => play.Press(PadButton.Right).Press(PadButton.Left).Press(PadButton.Left).Press(PadButton.South),
        };

        // The window is closed and half a second passes before the figure is looked at, so the
        // check concerns the hand as it is in play.
        play.Pass(0.5).Picture($"equipped by {way}").Press(Key.Escape).Pass(0.5);
        // Both sides are compared, so a sword that was copied (1, 1) or lost (0, 0) fails as well
        // as one that stayed in the bag (0, 1).
        Assert.Equal((1, 0), (play.Character.Equip.StackAmount(Sword), play.Bag.StackAmount(Sword)));
        Assert.NotEqual(before, play.Battle.PlayerCharacter.Animation.CurrentWeapon);
    }

    [Fact]
    public void ItOpensWithAnItemThatCanBeUsedAtOnceAlsoByAClick()
    {
        using var play = With((Berry, 3));
        play.Click(play.Hud.StatsHudButton).Pass(0.5);
        var chosen = play.Game.UiManager.InventoryViewModel.SelectedSlot;
        // The slot chosen in the view model and the object that has the focus of the keys are
        // tracked apart; the test demands that they are the same object. The null check keeps an
        // empty selection from passing.
        Assert.True(chosen is not null && chosen.Owner == play.Game.Stage.Ui.Selected);
    }

    /// <summary>
    /// The double click puts the sword on and empties its cell. E must then act on the berries, so
    /// 3 become 2 while the sword stays on.
    /// </summary>
    [Fact]
    public void AfterADoubleClickTheKeysUseWhatTheyAreOn()
    {
        using var play = With((Berry, 3), (Sword, 1));
        play.OpenBackpack().DoubleClick(play.CellWith(Sword)).Pass(0.5).Press(Key.E).Pass(1);
        Assert.Equal((1, 2), (play.Character.Equip.StackAmount(Sword), play.Bag.StackAmount(Berry)));
    }

    [Fact]
    public void AMealNeverTakesThePlaceOfTheTonics()
    {
        const string Tonic = "mur_consumable_heal_tonic_1";
        using var play = With((Tonic, 3), (Stew, 1));
        play.OpenBackpack().DoubleClick(play.CellWith(Tonic)).Pass(0.5).DoubleClick(play.CellWith(Stew)).Pass(0.5);
        // The tonics go on as a whole stack of 3. The stew stays in the bag, since a double click
        // on it may not push them out.
        Assert.Equal((3, 1), (play.Character.Equip.StackAmount(Tonic), play.Bag.StackAmount(Stew)));
    }

    /// <summary>
    /// Items fill the bag in the order given, so the ring is the seventh and the sword the eighth.
    /// When the ring has left its cell, one step to the right must reach the sword; had the focus
    /// fallen back to the first cell, the same key would reach the berry.
    /// </summary>
    [Fact]
    public void AfterPuttingSomethingOnTheKeysGoOnInItsRow()
    {
        const string Ring = "mur_ring_1";
        using var play = With(
            (Wood, 1), (Berry, 1), (Stew, 1), ("mur_resourse_primary_stone_1", 1), ("mur_resourse_primary_fiber_1", 1), ("mur_donut_tin_1", 1), (Ring, 1), (Sword, 1));
        play.OpenBackpack().UseFromBag(Ring).Pass(0.5).Press(Key.Right);
        Assert.Equal((1, Sword), (play.Character.Equip.StackAmount(Ring), play.Game.UiManager.InventoryViewModel.Selected?.Stack?.Id));
    }

    [Fact]
    public void WhatIsCarriedIsPutOnByItselfOnlyInPlaceOfWhatBreaks()
    {
        const string Ring = "mur_ring_1", Pickaxe = "mur_tools_pickaxe_1";
        using var play = PlaySession.AtHome(static test => test.Wear(Pickaxe));
        // The ring comes first and alone is checked: there is nothing broken for it to replace, so
        // it must stay in the bag.
        play.Bag.Add(play.NewStack(Ring));
        play.Bag.Add(play.NewStack(Pickaxe));
        Assert.Equal(0, play.Pass(0.5).Character.Equip.StackAmount(Ring));

        var worn = Worn();
        // Brings the pickaxe to exactly 1 whatever it started with, so that the next line makes
        // the step to 0. From 80, for example, the change is 1 - 80 = -79.
        worn.ChangeDurability(1 - worn.Durability);
        worn.ChangeDurability(-1);
        play.Pass(0.5);
        // Worn is called again instead of reusing the local, because the pickaxe now worn should
        // be the spare from the bag, which is another stack.
        Assert.False(Worn().IsBroken);

        // Single also guards the count: it throws if no pickaxe is worn or if the spare was put on
        // beside the broken one.
        DurabilityInventoryStack Worn() =>
            play.Character.Equip.GetAllStacks().OfType<DurabilityInventoryStack>().Single(static stack => stack.Id == Pickaxe);
    }

    [Fact]
    public void OfTwoRingsTheWeakerMakesRoomForAThird()
    {
        const string Noon = "mur_ring_season_2", LeafFall = "mur_ring_season_3", Frost = "mur_ring_season_4";
        using var play = With((Noon, 1), (LeafFall, 1), (Frost, 1)).OpenBackpack();
        // Noon goes on second, so the test can tell the weaker ring from the older one. If the
        // ring worn longest made room, LeafFall would be missing instead.
        foreach (string ring in new[] { LeafFall, Noon, Frost })
            play.DoubleClick(play.CellWith(ring)).Pass(0.5);

        play.Picture("rings");
        Assert.Equal((0, 1, 1), (play.Character.Equip.StackAmount(Noon), play.Character.Equip.StackAmount(LeafFall), play.Character.Equip.StackAmount(Frost)));
    }

    /// <summary>
    /// Ring and mask are put on one after the other and both must still be worn, which shows that
    /// the second does not push out the first.
    /// </summary>
    [Fact]
    public void ARingLeavesTheMaskItsPlace()
    {
        const string Ring = "mur_ring_season_2", Mask = "mur_weapon_murvel_face_1_common";
        using var play = With((Ring, 1), (Mask, 1)).OpenBackpack();
        foreach (string item in new[] { Ring, Mask })
            play.DoubleClick(play.CellWith(item)).Pass(0.5);

        play.Picture("ring_and_mask");
        Assert.Equal((1, 1), (play.Character.Equip.StackAmount(Ring), play.Character.Equip.StackAmount(Mask)));
    }

    [Fact]
    public void ABetterBackpackIsPreviewedBesideTheCells()
    {
        const string Worn = "mur_backpack_2_common";
        using var play = PlaySession.InMidGame();
        // The backpack of the session is swapped for a known one, because the "+10 slots" expected
        // below depends on which backpack is worn. The cell is emptied before the new one is
        // added.
        var cell = play.Character.EquipCells.BackpackCell!;
        cell.Remove();
        cell.Add(play.NewStack(Worn));

        Assert.True(play.OpenBackpack().Pass(0.3).Picture("backpack_offer").Shows("A bigger backpack: +10 slots"));
        play.Click(play.All<InventoryBackpackOfferController>().Single()).Window<ShopV2BackpackItemPackDialog>();
        play.Picture("backpack_pack");
    }

    [Fact]
    public void AWornOutBackpackIsMendedFromItsCells()
    {
        const string Worn = "mur_backpack_2_common";
        using var play = PlaySession.AtHome(static test =>
        {
            test.SetStoryLevel(50);
            test.Wear(Worn);
        });
        ((DurabilityInventoryStack)play.Character.Equip.GetStack(Worn)!).Durability = 0;
        // The durability was set to 0 before this restart, so the game comes up with a worn-out
        // backpack and shows an offer by itself.
        play.Restart().Window<ShopV2OfferPackDialog>();

        // Escape puts away the offer shown at the start. Otherwise the same type of dialog,
        // awaited after the click further down, could be found without the click having done
        // anything.
        play.Press(Key.Escape).Pass(0.5).OpenBackpack().Pass(0.3).Picture("backpack_worn_out");
        // Aims at the middle of the first text within the offer. One point serves for both
        // hovering and clicking, so the tip and the dialog are proved for the same spot.
        var words = ((Rect)play.All<InventoryBackpackRepairOfferController>().Single().Owner.Down<Text>()[0].Owner.Transform).ScreenArea().Center;
        play.MoveMouse(words).Pass(0.6).Picture("backpack_repair_tip");
        Assert.IsType<TooltipBackpackRepairOfferController>(play.Game.UiManager.TooltipsController.Shown);
        var offer = play.Click(words).Window<ShopV2OfferPackDialog>();
        play.Picture("backpack_repair").Click(offer.Owner.Down<ShopV2PayButtonController>().Single())
            .Window<ShopV2BackpackRepairResultDialogController>();

        // The stack is looked up again after the restart and the repair; a normalized durability
        // of 1 means fully mended.
        Assert.Equal(1, ((DurabilityInventoryStack)play.Character.Equip.GetStack(Worn)!).NormalizedDurability);
    }

    /// <summary>
    /// The window closes while the button is still held, and the button is released a frame later,
    /// when there is no cell left to drop on. The sword must be in the bag and the view model must
    /// have let go of it.
    /// </summary>
    [Fact]
    public void ClosingInMidDragLeavesTheItemWhereItWas()
    {
        using var play = With((Sword, 1)).OpenBackpack();
        play.Drag(play.CellWith(Sword), play.Find("character"), release: false).Picture("dragging");
        play.Game.DialogsManager.CloseAllDialogs();
        play.Frames().Set(MouseButton.Left, down: false).Frames(2);

        Assert.Equal(1, play.Bag.StackAmount(Sword));
        Assert.Null(play.Game.UiManager.InventoryViewModel.Dragged);
    }

    [Fact]
    public void StacksAreSplitAndThrownAwayOnlyAfterAQuestion()
    {
        using var play = With((Wood, 10)).OpenBackpack();
        play.Click(play.CellWith(Wood)).Click("split");
        // Compares the list of stacks and not the sum, as the sum is 10 with or without a split.
        Assert.Equal([5, 5], play.Bag.GetAllStacks().Select(static stack => stack.GetAmount()));

        // Escape answers the question with no, so both stacks remain. The second round confirms,
        // and only the selected half goes: 10 - 5 = 5.
        play.Click("delete").Pass(0.5).Press(Key.Escape).Pass(0.5);
        Assert.Equal(10, play.Bag.StackAmount(Wood));
        // The button is found by the term of its text, not by the words on the screen, so a
        // changed wording does not break the test.
        play.Click("delete").Pass(0.5)
            .Click(play.TopWindow!.Owner.Down<Text>().Last(static text => text.Term == "ui_delete_dialog_delete_button")).Pass(0.5);
        Assert.Equal(5, play.Bag.StackAmount(Wood));
    }

    [Fact]
    public void AnItemIsSelectedWhileTheKeysAreOnIt()
    {
        using var play = With((Wood, 10), (Stew, 1)).OpenBackpack().Pass(0.5).Press(Key.Right);
        // Held in a local because the same view model is read three times: on the stew, after the
        // dialog has been closed, and after the focus has left the cells.
        var cells = play.Game.UiManager.InventoryViewModel;
        Assert.Equal(Stew, cells.Selected?.Stack?.Id);

        play.Press(Key.Delete).Window<ShowMessageNotifyDialog>();
        play.Press(Key.Escape).Pass(0.5);
        Assert.Equal(Stew, cells.Selected?.Stack?.Id);

        play.Press(Key.Up).Picture("backpack_left");
        // The focus must still be on something, just not on an inventory cell. The selection in
        // the view model has to be cleared along with it.
        Assert.Null(play.Stage.Ui.Selected!.Get<InventoryCellController>());
        Assert.Null(cells.Selected);
    }

    [Fact]
    public void AClickOnAnEmptyCellLeavesNothingForTheKeysToUse()
    {
        using var play = With((Berry, 10)).OpenBackpack();
        var cells = play.Game.UiManager.InventoryViewModel;
        // Selects the berries first, so that there is a selection which the click on the empty
        // cell has to clear. Without this step the test could pass with nothing ever selected.
        play.Click(play.CellWith(Berry));
        Assert.Equal(Berry, cells.Selected?.Stack?.Id);

        // The window also has cells that do not belong to the bag, such as those for equipment, so
        // the view must show an empty cell and that cell must be one of the bag's.
        var empty = play.All<InventoryCellController>().First(view => view.Cell is { Stack: null } cell && play.Bag.Cells.Contains(cell));
        play.Click(empty.Owner).Pass(0.2);
        Assert.Null(cells.Selected);
        play.Press(Key.E).Pass(0.2);
        Assert.Equal(10, play.Bag.StackAmount(Berry));
    }

    /// <summary>
    /// Each row names the item, how many are carried, how many must be left, and what is gained.
    /// The chart scraps show both sides of a threshold: 3 are too few and stay 3, while 5 leave 1
    /// and yield a chart, a cost of 4.
    /// </summary>
    [Theory]
    [InlineData(Berry, 3, 2, null)]
    [InlineData("mur_consumable_heal_tonic_2", 2, 1, null)]
    [InlineData("mur_consumable_heal_bandage_2", 2, 2, null)]
    [InlineData("mur_consumable_energy_1", 1, 0, null)]
    [InlineData("mur_donut_tin_1", 1, 0, null)]
    [InlineData("mur_chart_scrap_1", 3, 3, null)]
    [InlineData("mur_chart_scrap_1", 5, 1, "mur_chart_1")]
    [InlineData(Token, 1, 0, null)]
    public void UsingAnItemTakesWhatItCostsAndNoMore(string item, int had, int left, string? gained)
    {
        using var play = With((item, had));
        play.Player.Energy.Amount = 1;
        // Three seconds are enough for a timed use, such as that of the token, to run to its end
        // before the bag is counted.
        play.OpenBackpack().UseFromBag(item).Pass(3);

        Assert.Equal(left, play.Bag.StackAmount(item));
        // Rows without a gain pass here at once; the others need exactly one of the gained item.
        Assert.True(gained is null || play.Bag.StackAmount(gained) == 1);
    }

    /// <summary>
    /// Two are given and one must remain, so the repeated E may put up one item but not spend the
    /// second. The building is recognised by the root id of its line.
    /// </summary>
    [Theory]
    [InlineData("mur_windsock_1", "mur_line_decor_found_windsock")]
    [InlineData("mur_trophy_1", "mur_line_decor_trophy")]
    public void WhatWasFoundIsPutUpAtHome(string item, string line)
    {
        using var play = With((item, 2)).ClearPlot();
        play.OpenBackpack().UseFromBag(item).Pass(1).Picture("bag_" + item).Press(Key.E).Pass(1).Press(Key.E).Pass(1).Picture("put_up_" + item);

        Assert.Equal(1, play.Bag.StackAmount(item));
        Assert.Contains(play.Battle.Location.Buildings.Values, building => building.Description.RootId == line);
    }

    [Fact]
    public void TheUseIsShownAtTheCell()
    {
        using var play = With(("mur_chart_scrap_1", 5));
        play.OpenBackpack().UseFromBag("mur_chart_scrap_1").Pass(0.3).Picture("bag_scraps");

        Assert.True(play.Shows("-1 Chart Scrap"));
    }

    /// <summary>
    /// Half a second into the use, the token is still there but a cell of the bag is locked.
    /// Clearing the actions interrupts it; the three seconds after that would have sufficed to
    /// finish the use, so they prove that it is really off and that the lock is released.
    /// </summary>
    [Fact]
    public void ATimedUseThatIsInterruptedKeepsItsItem()
    {
        using var play = With((Token, 1)).OpenBackpack().UseFromBag(Token).Pass(0.5);
        Assert.Contains(play.Bag.Cells, static cell => cell.CheckLocked());
        play.Character.Actions.Clear();
        play.Pass(3);

        Assert.Equal(1, play.Bag.StackAmount(Token));
        Assert.DoesNotContain(play.Bag.Cells, static cell => cell.CheckLocked());
    }

    /// <summary>
    /// Two of the plainer food are carried: Enter agrees and leaves 1, Escape declines and leaves
    /// 2.
    /// </summary>
    [Theory]
    [InlineData(Key.Enter, 1)]
    [InlineData(Key.Escape, 2)]
    public void FoodTakesThePlaceOfABetterOneOnlyIfThePlayerAgrees(Key answer, int left)
    {
        using var play = With();
        var digestion = play.Character.Digestion;
        // Fills the food slots with stew, so that no free slot is left and the plainer food can
        // only go where something better already is.
        foreach (var slot in digestion.Slots.Where(static slot => slot.IsFood))
            slot.SetFood(play.References.InventoryStacks[Stew]);
        // Looks for a food the model itself rates below the stew in the first slot. No id is fixed
        // here, and First throws if the references hold no such item.
        var plain = play.References.InventoryStacks.Values.First(item => digestion.IsSlotFoodBetter(item, digestion.Slots[0])).Id;
        play.Bag.Add(play.NewStack(plain, 2));

        play.OpenBackpack().UseFromBag(plain).Pass(0.5);
        Assert.IsType<ConfirmFoodChangeDialog>(play.TopWindow);
        Assert.Equal(left, play.Press(answer).Pass(0.5).Bag.StackAmount(plain));
    }

    [Fact]
    public void TheSlotToWhichASelectedFoodWouldGoIsMarkedUntilTheFoodIsGone()
    {
        using var play = With((Wood, 1), (Stew, 1)).OpenBackpack();
        Assert.Empty(Marked());

        play.Click(play.CellWith(Stew)).Frames(2).Picture("backpack_food");
        // The expected slot comes from the model's own choice, so the test checks that the view
        // agrees with it and does not fix which slot that is.
        Assert.Equal([play.Character.Digestion.SelectSlotForFood(play.References.InventoryStacks[Stew])], Marked());

        // Eating takes time, so the session runs until the stew has left the bag, up to the given
        // limit, and then a little longer for the mark to go out.
        play.Click("use").Until(() => play.Bag.StackAmount(Stew) == 0, 10).Pass(0.5);
        Assert.Empty(Marked());

        // Reads the marks from the scene: a slot counts if its highlight is active together with
        // its parents.
        List<FoodSlotModel?> Marked() =>
            [.. play.All<FoodSlotController>().Where(static view => view.Owner.Find("selectionHighlight")!.ActiveInTree).Select(static view => view.Model)];
    }

    [Theory]
    [InlineData(1280, "bottomHints")]
    [InlineData(1720, "leftHints")]
    public void OnWideScreensTheKeysStandBesideTheBackpack(int width, string shown)
    {
        using var play = new PlaySession(new PlayOptions { Width = width });
        play.Pass(1).OpenBackpack().Press(Key.Right).Pass(0.5).Picture($"backpack_{width}");
        // Just one set of hints may be found; its name then tells which layout was taken for the
        // width.
        var hints = Assert.Single(play.All<GamepadInventoryHints>());
        Assert.Equal(shown, hints.Owner.Name);
        var buttons = ((Rect)play.All<DeleteStackButtonController>().Single().Transform.Parent!).ScreenArea();
        // The overlap of the two screen areas must be empty. The parent of the delete button is
        // measured, so its neighbours in the same row are covered too.
        Assert.True(buttons.Clip(((Rect)hints.Transform).ScreenArea()).IsEmpty, "The words of the keys lie under the buttons.");
    }

    [Fact]
    public void AHungryPlayerIsOfferedAnAdvert()
    {
        using var play = PlaySession.InMidGame();
        // Empties the slots and then skips ahead so that hunger sets in; the check that it is
        // active keeps the last one from passing for a player who was never hungry.
        foreach (var slot in play.Character.Digestion.Slots)
            slot.Reset();
        play.Skip(3600).OpenBackpack();
        Assert.True(play.Character.Digestion.Hunger!.IsActive);

        play.Click("food").Window<AdvertisementForDebuffDialog>();
        play.Picture("backpack_hungry").Click("confirmButton").Window<ShopV2OfferPackDialog>();
        play.Pass(6).Press(Key.Escape).Pass(0.5);

        Assert.False(play.Character.Digestion.Hunger!.IsActive);
    }

    /// <summary>
    /// There is no assertion: the test fails if a step throws for some item, so a new item with a
    /// use is covered without being listed here.
    /// </summary>
    [Fact]
    public void EveryUsableItemCanBeUsedFromTheBackpack()
    {
        using var play = PlaySession.AtHome();
        foreach (var item in play.References.InventoryStacks.Values.Where(static item => item.UseBehaviour is not null))
        {
            // The items share one session, so each round first drops what the last one began: its
            // running action, its open windows and its items. Otherwise a lock or a dialog could
            // disturb the next use.
            play.Character.Actions.Clear();
            play.Game.DialogsManager.CloseAllDialogs();
            play.Frames(2).Bag.ClearCells();
            play.Bag.Add(play.NewStack(item.Id));
            play.OpenBackpack().UseFromBag(item.Id).Frames(2);
        }
    }

    /// <summary>
    /// Empties the bag before giving, so amounts can be compared exactly. The order of the items
    /// matters to tests that walk the cells by key.
    /// </summary>
    private static PlaySession With(params (string Id, int Amount)[] items) => PlaySession.AtHome(test =>
    {
        test.Bag.ClearCells();
        foreach (var (id, amount) in items)
            test.Give(id, amount);
    });
}
