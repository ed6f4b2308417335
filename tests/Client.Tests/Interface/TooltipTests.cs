/*
 * Checks what tooltips say and when they come and go. Some tests read the rows of a model without
 * showing it; the others drive a PlaySession with mouse and keys and watch
 * TooltipsController.Shown. The pauses are part of the checks: one taken shortly after a hover
 * wants no tooltip yet, a later one wants it there. RawTexts shows a model and returns the texts
 * that were not turned into words, and it leaves that tooltip open for the caller.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Pets;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

public sealed partial class TooltipTests
{
    [Fact]
    public void EveryItemRecipeAndBuildingIsDescribedInWords()
    {
        using var play = PlaySession.InMidGame();
        var (world, all) = (play.World, play.References);
        (string Name, ITooltipModel Model)[] models =
        [
            .. all.InventoryStacks.Values.Select(item => (item.Id, TooltipModel.BuildFromStack(play.NewStack(item.Id), world))),
            .. all.InventoryStacks.Values.Select(item => (item.Id, TooltipModel.BuildFromId(item.Id, world))),
            .. all.Recipes.Values.Select(recipe => (recipe.Id, TooltipModel.BuildFromRecipe(recipe, 1, null, world, showStatsRange: true))),
            .. all.Buildings.Values.Select(building => (building.Id, TooltipModel.BuildFromBuildingDescription(building, world))),
            .. all.Technologies.Technologies.Values.Select(technology => (technology.Id, new TechnologyTooltipModel(technology, world))),
        ];

        // The texts found are joined and compared with an empty string, so that a failure lists
        // all of them at once, each only once.
        Assert.Equal("", string.Join('\n', models.SelectMany(entry => RawTexts(play, entry.Model)).Distinct()));
    }

    [Fact]
    public void TheFrameOfTheSelectedItemLiesBelowTheTooltipOfAnother()
    {
        using var play = PlaySession.InMidGame().OpenBackpack().Pass(1);
        // The third stack is selected and the first hovered, so frame and tooltip belong to
        // different cells; the bag needs at least three stacks.
        var items = play.Bag.GetAllStacks().Select(static stack => stack.GetDescription().Id).ToList();
        play.Click(play.CellWith(items[2])).Pass(0.3).Hover(play.CellWith(items[0])).Pass(1);

        var (frame, tooltips) = (play.All<GamepadInputModule>().Single().Owner.Find("ring")!, play.All<UiManager>().Single().Owner);
        Assert.True(frame.ActiveInTree);
        Assert.NotNull(play.Game.UiManager.TooltipsController.Shown);
        // The lower index is drawn first and so lies below.
        Assert.True(frame.Index < tooltips.Index);
    }

    [Fact]
    public void AWeaponThatGrowsStrongerWithEachHitSaysSo()
    {
        using var play = PlaySession.InMidGame();
        // One of the two modifiers is enough. An item without a weapon or stats fails the pattern
        // and is left out.
        var weapons = play.References.InventoryStacks.Values
            .Where(static item => item.WeaponDescription?.Stats is { StackingDamageValueModifier: > 0 } or { StackingAttackSpeedValueModifier: > 0 })
            .Select(item => TooltipModel.BuildFromId(item.Id, play.World)).ToList();

        Assert.NotEmpty(weapons);
        // The figure is fixed for all of them: a weapon added with another limit than 20% fails
        // here.
        Assert.All(weapons, static tooltip => Assert.Contains(
            tooltip.Items.Values.OfType<TooltipProperty>(),
            static row => row.FormatNameValue(bold: false, colorize: false).EndsWith("up to 20%", StringComparison.Ordinal)));
    }

    [Fact]
    public void AnAttackThatSilencesSaysSo()
    {
        var world = TestWorld.EmptyHanded().World;
        var attacks = world.References.Avatars.Values.SelectMany(static avatar => avatar.ViewableAttacks)
            .Where(static attack => attack.Weapon.Stats.SilenceTime > 0).ToList();

        // Assert.All passes on an empty list, so without this line the test would hold even if no
        // attack silenced.
        Assert.NotEmpty(attacks);
        Assert.All(attacks, attack => Assert.Contains(
            TooltipModel.BuildFromAttackDescription(attack, world.Player.Character, world).Items.Values,
            static row => row is TooltipProperty { Description.Id: "silence_time" }));
    }

    [Fact]
    public void AMouseThatRestsOnAnItemIsToldOfIt()
    {
        using var play = PlaySession.InMidGame();
        play.OpenBackpack().Pass(0.5);
        var tooltips = play.Game.UiManager.TooltipsController;
        var cells = play.All<InventoryCellController>().Where(static cell => cell.Owner.ActiveInTree && cell.GetTooltipModel() is not null).ToList();

        // Nothing after 0.2 s and a tooltip after 0.7 s: the delay of a resting mouse has to lie
        // between the two.
        play.Hover(cells[0].Owner).Pass(0.2);
        Assert.Null(tooltips.Shown);
        play.Pass(0.5);
        Assert.True(tooltips.Shown is { Owner.ActiveInTree: true });
        // Position (3, 3) is in a corner of the screen, away from the cell. A tooltip that is
        // still set but inactive also counts as gone in the check that follows.
        play.MoveMouse(new Vector2(3)).Pass(0.3);
        Assert.False(tooltips.Shown is { Owner.ActiveInTree: true });
    }

    [Fact]
    public void WhatAClickOnTheHudAskedForGoesWithTheMouse()
    {
        using var play = PlaySession.InMidGame();
        var tooltips = play.Game.UiManager.TooltipsController;
        // Takes the first notice on the HUD, so the game in its middle must have a buff running.
        var notice = play.Hud.BuffsUiController.Owner.Down<BuffItemUiController>()[0].Owner;

        play.Click(notice).Pass(2);
        Assert.NotNull(tooltips.Shown);
        // The tooltip has outlasted two seconds with the mouse at rest; it is the move to the
        // middle of the screen that ends it.
        play.MoveMouse(new Vector2(play.Stage.Screen.Width, play.Stage.Screen.Height) / 2).Pass(0.3);
        Assert.Null(tooltips.Shown);
    }

    [Fact]
    public void ABlockedButtonsTooltipSaysWhy()
    {
        using var play = PlaySession.InMidGame();
        play.OpenBackpack().Pass(0.5);
        // A button without a TooltipTarget is chosen, so the one that answers later can only have
        // come from SetBlocked.
        var button = play.All<Button>().First(static button => button.IsInteractable && button.Get<TooltipTarget>() is null);
        button.SetBlocked("Needs an axe");

        play.Pass(0.1).Click(button.Owner).Pass(0.5);
        var tooltips = play.Game.UiManager.TooltipsController;
        Assert.Contains(tooltips.Shown!.Owner.Down<Text>(), static text => text.Value == "Needs an axe");

        // The first tooltip is put away so that the next check can be met only by the one that
        // Enter brings up.
        tooltips.Hide();
        button.Select();
        play.Press(Key.Enter).Pass(0.5);
        Assert.Contains(tooltips.Shown!.Owner.Down<Text>(), static text => text.Value == "Needs an axe");
        // With no mouse to move away, a tooltip called by key has to go by itself after a while.
        Assert.Null(play.Pass(5).Game.UiManager.TooltipsController.Shown);

        button.SetBlocked(null);
        // Unblocking leaves the TooltipTarget on the button; it merely has no model to show any
        // more.
        Assert.Null(button.Get<TooltipTarget>()!.GetModel());
    }

    [Fact]
    public void AnItemThatWasDraggedIsToldOfAgain()
    {
        using var play = PlaySession.InMidGame();
        play.OpenBackpack().Pass(0.5);
        var tooltips = play.Game.UiManager.TooltipsController;
        var cell = play.All<InventoryCellController>().First(static cell => cell.Owner.ActiveInTree && cell.GetTooltipModel() is not null).Owner;
        play.Click(cell).Pass(0.5);
        Assert.NotNull(tooltips.Shown);

        // The cell must still have something to tell after the drop, as the hover below wants a
        // tooltip from the same cell.
        play.Drag(cell, play.All<Text>().First(static text => text.Owner.ActiveInTree).Owner);
        Assert.Null(tooltips.Shown);
        play.Hover(cell).Pass(0.7);
        Assert.NotNull(tooltips.Shown);
    }

    [Fact]
    public void AMousesRestOpensTheDetailsOfAMurvelWhereTheyCoverNoOtherAndExplainsWhatStandsInThem()
    {
        using var play = PlaySession.InMidGame();
        play.OpenBackpack().Pass(0.5);
        // In the backpack a Murvel shows nothing during twelve steps of 0.05 s, checked after
        // each. The same 0.6 s is enough for a tooltip at the end of this test.
        play.Hover(Murvel().Owner);
        for (var i = 0; i < 12; i++)
            Assert.Null(play.Pass(0.05).Game.UiManager.TooltipsController.Shown);

        play.Press(Key.Escape).Press(Key.P).Pass(1);
        // Searched for again, because the first active target is now one in the window that P has
        // opened.
        var murvel = Murvel();
        play.Hover(murvel.Owner).Pass(0.2);
        Assert.Null(play.Game.UiManager.TooltipsController.Shown);
        play.Pass(0.5);
        Assert.IsType<PetDetailsTooltipController>(play.Game.UiManager.TooltipsController.Shown);
        // The card is kept while it is shown: Shown becomes null as it goes, but its alpha is
        // needed for watching the fade to 0.
        var card = play.Game.UiManager.TooltipsController.Shown!.Owner.Get<CanvasGroup>()!;
        play.MoveMouse(new Vector2(3)).Until(() => card.Alpha is > 0 and < 1, 1);
        Assert.InRange(card.Alpha, 0.01f, 0.99f);
        play.Pass(0.4);
        Assert.Equal((null, 0), (play.Game.UiManager.TooltipsController.Shown, card.Alpha));

        // Opens the details without the mouse, which can then rest on something inside them.
        murvel.HandleGamepadDown();
        play.Pass(0.5);
        var details = play.Game.UiManager.TooltipsController.Shown!;
        play.Hover(details.Owner.Down<TooltipTarget>().First(static target => target.Owner.ActiveInTree && target.GetModel() is not null).Owner).Pass(0.6);
        // The details stay open beside the explanation of the part under the mouse, so two
        // tooltips are shown at once.
        Assert.Equal(2, play.All<AbstractTooltipController>().Count(static view => view.IsShown));

        TooltipTarget Murvel() => play.All<TooltipTarget>().First(static target => target.Owner.ActiveInTree && target.GetModel() is PetTooltipModel);
    }

    [Fact]
    public void KeysStayWithTheGameWhileTheShopHasNoTicketToShow()
    {
        using var play = PlaySession.InMidGame();
        Assert.True(Open().HasFocus);
        // The tooltip has the focus and so receives the key; that a window is open afterwards
        // shows that it acted on it.
        play.Press(Key.E).Pass(0.5);
        Assert.NotNull(play.Game.DialogsManager.GetTopmostDialog());

        play.Press(Key.Escape).Pass(0.5);
        // Packs are taken away one by one until none is offered. The loop ends because a
        // deactivated pack is no longer returned.
        while (play.Player.ShopV2Model.GetVipPack(skipFree: false) is { } pack)
            pack.Deactivate();
        Assert.False(Open().HasFocus);

        // Asks for the focus but does not insist: the tooltip is returned either way, and the
        // caller reads from HasFocus whether it took it.
        AbstractTooltipController Open()
        {
            var tooltips = play.Game.UiManager.TooltipsController;
            tooltips.Show(tooltips.Transform.Position, default, new VipTooltipModel("wallet", null, play.World));
            tooltips.Shown!.TakeFocus();
            return tooltips.Shown;
        }
    }

    [Fact]
    public void EveryKindIsShownWholeOnTheScreen()
    {
        using var play = PlaySession.InMidGame();
        var (world, all) = (play.World, play.References);
        // The game in its middle has to provide a current pet and, for the next line, at least one
        // active quest.
        var pet = Assert.IsType<PetModel>(play.Player.Pets.Pets.CurrentPet);
        var quest = world.QuestSystem.GetActiveQuests()[0];
        // A new kind of tooltip model has to be added here by hand to be covered.
        ITooltipModel[] models =
        [
            new PetTooltipModel(pet),
            PetShopTooltipModelBuilder.Build(world, all.PetsPresets.Values.First(), fromShop: true),
            new MurvelDnaTooltipModel(all.CodexRecords.Values.OfType<PetCodexRecordDescription>().First()),
            new IncubatorMurvelRewardTooltipModel(all.PetEggs.Values.First()),
            new PetWorkTaskTooltipModel(all.WorkTasks.Values.First(), all.WorkTasksLevels.Values.First()),
            new NavMapLootboxTooltipModel(all.Lootboxes.Values.First()),
            new TechnologyTooltipModel(all.Technologies.SortedTechnologiesForDialog[9], world),
            new CodexBookInfoTooltipModel(all.InventoryStacks["mur_consumable_secondary_stew_2"]),
            new VipTooltipModel("wallet", null, world),
            new WeatherTooltipModel(play.Battle.Location.Weather.CurrentWeather),
            new DayNightTimerTooltipModel(),
            new PlayerLevelTooltipModel(),
            new ProfileInfoTooltipModel("ui_panel_character", "ui_panel_character", "Wren", []),
            new TooltipWithImageModel("ui_panel_loot", "ui_notify_inventory_is_full", "icon/chest"),
            new TooltipWithButtonModel("ui_panel_loot", "ui_notify_inventory_is_full", "ui_confirm_button", true, null),
            new QuestInfoTooltipModel(quest.Subjects[0], quest),
        ];

        foreach (var (index, model) in models.Index())
        {
            // Has to come first, since it is this call that shows the model whose view is taken in
            // the next line.
            Assert.Empty(RawTexts(play, model));
            var view = play.Pass(0.4).Picture($"tooltip {index:00}").Game.UiManager.TooltipsController.Shown!;
            // A text counts as on the screen if its centre is inside; the model's type is the
            // message that tells which kind failed.
            Assert.All(view.Owner.Down<Text>(), text =>
                Assert.True(
                    new Area(Vector2.Zero, play.Stage.Screen.Size).Contains(((Rect)text.Transform).ScreenArea().Center), model.Type));
        }
    }

    /// <summary>Shows a tooltip, and gives its texts in which a term or a placeholder is left.</summary>
    private static string[] RawTexts(PlaySession play, ITooltipModel model)
    {
        // Texts are read at once, without a frame in between. The tooltip is not hidden again, and
        // the next call replaces it.
        var tooltips = play.Game.UiManager.TooltipsController;
        tooltips.Show(tooltips.Transform.Position, default, model);
        return [.. tooltips.Shown!.Owner.Down<Text>().Select(static text => text.Value).Where(static text => Raw().IsMatch(text))];
    }

    /// <summary>
    /// Finds three leftovers: an underscore between word characters, as in ui_panel_loot, but only
    /// before the first &lt;, so that names inside markup do not count; an opening brace followed
    /// by a word character, as in {0; and NaN anywhere.
    /// </summary>
    [GeneratedRegex(@"^[^<]*\w_\w|\{\w|NaN")]
    private static partial Regex Raw();
}
