/*
 * Works builder mode with taps, keys and a gamepad, and checks what is built, refused, moved,
 * upgraded and taken down. Most tests start from OnAPlot, choose a card, put the draft on a cell
 * and confirm, then compare the draft, the stores and the buildings of the location. A draft is a
 * proposal until it is confirmed; the colours, notices and grids around it must tell whether it
 * could be built. Plan and RailsOf reduce what stands to values that can be compared across a
 * restart. Other tests cover the cards of the menu and how characters get around fresh buildings.
 */
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Shop;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Story;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;
using Murvel.Playing.Visits;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Home;

/// <summary>Builder mode, as a player works it.</summary>
public sealed class BuilderTests
{
    private const string Workbench = "mur_building_workshop_universalworkbench_1";
    private const string Field = "mur_building_production_field_1";
    private const string Healer = "mur_building_workshop_healworkbench_1";
    private const string Fence = "mur_building_decor_fence_1";
    private const string Bench = "mur_building_decor_bench_1";

    /// <summary>A building of three tiers, each upgraded in its place from the menu.</summary>
    private const string Huts = """
        {
          "buildings": {
            "hut_${n}": {
              "$for": { "n": "1..3" },
              "type": "decoration", "version": "1.0.0", "tier": "${n - 1}", "next_tier_id": "${n < 3 ? 'hut_' + (n + 1) : null}",
              "root": { "$if": "n == 1", "id": "huts", "size_x": 2, "size_z": 2, "max_amount": 1,
                "manage_upgrade_from_build_menu": true },
              "view": {
                "name": "builder_title", "prefab": "buildings/building(look=house_fire, stage=${n})", "sprite": "icon/home",
                "furniture_sounds": "wood"
              },
              "show_in_menu": true, "builder_tab_id": "building"
            }
          },
          "recipes": { "hut_${n}": { "$for": { "n": "1..3" }, "type": "Building", "version": "1.0.0",
            "ingredients": { "mur_resourse_secondary_cloth_2": 1 } } }
        }
        """;

    [Fact]
    public void AnEmptyPlotBecomesABaseThatARestartKeeps()
    {
        using var play = OnAPlot();
        play.Press(Key.B).Pass(1).Picture("menu");
        (string Id, float X, float Z)[] plan =
        [
            (Workbench, 6, -4), ("mur_building_storage_chest_1", 6, 2), ("mur_building_storage_wood_1", 6, 6),
            ("mur_building_house_earth_1", -2, 8), ("mur_construction_production_well_1", -8, 0),
            ("mur_construction_functional_generator_4", 2, -12),
        ];
        foreach (var (id, x, z) in plan)
        {
            // Compared with the count before, since the plot isn't empty: the nexus and a chest
            // stand on it.
            var before = play.Battle.Location.Buildings.CountBuilding(id);
            play.ChooseBuilding(id).ClickCell(play.CellAt(x, z)).Pass(0.5).Picture(id).Click(play.All<OkBuildButton>()[0]);
            Assert.True(before < play.Battle.Location.Buildings.CountBuilding(id), $"{id}: {play.Builder.CheckDraft()}");
            // The count alone wouldn't show where the building went, so the cell that was clicked
            // is asked as well.
            Assert.Equal(id, play.Builder.GetBuildingControllerAt(play.CellAt(x, z))?.UseTargetId);
        }

        play.Press(Key.B).Pass(1);
        Assert.False(play.Builder.BuilderMode);
        WindowVisit.CloseAll(play); // The new benches have brought an offer.

        play.ChooseBuilding(Field).ClickCell(play.CellAt(-12, 4)).Press(Key.E).ClickCell(play.CellAt(-16, 4)).Press(Key.E).Press(Key.B);
        // Six active rails for each of the two fields. The same number is demanded after the
        // restart, so the fences have to be put up alike from saved data.
        Assert.Equal([6, 6], play.All<FieldBuildingController>().Select(RailsOf));
        play.PutAt(new Vector3(-7, 0, 3)).Pass(2).Picture("base");

        // Taken while the first session still runs, for Restart replaces what the views show.
        var built = Plan(play);
        play.Restart();
        Assert.Equal(built, Plan(play));
        Assert.All(play.All<FieldBuildingController>(), field => Assert.Equal(6, RailsOf(field)));
    }

    [Fact]
    public void ADepositIsBuiltInItsPlaceFromTheMenu()
    {
        using var play = OnAPlot();
        // The player comes from the other side of the home.
        play.PutAt(new(-40, 0, -16)).Pass(0.5).Press(Key.B).Pass(1);

        play.ChooseBuilding("mur_construction_idle_wood_1").Pass(1).Picture("deposit");
        var place = play.Builder.DraftCells.Position;
        // The click lands six cells and one cell away from the draft. A deposit has its fixed
        // place, so the draft must stay where it is.
        play.ClickCell(place.Shift(6, 1));
        Assert.Equal(place, play.Builder.DraftCells.Position);
        play.Builder.SetFollowPosition(play.Builder.Draft!.Transform.Position);
        play.Pass(0.5).Click(play.All<UpgradeBuildButton>().Single()).Frames(2);
        Assert.Equal(1, play.Battle.Location.Buildings.CountBuilding("mur_construction_idle_wood_1"));

        // Its ring shows where the use key acts on it, and nowhere else.
        var site = play.All<ConstructionBuildingController>().Single(view => view.UseTargetId == "mur_construction_idle_wood_1");
        var ring = site.Owner.FindChildrenByName("Ring").Single();
        play.Battle.BattleUiController.SetState(BattleUiState.Default);
        play.Pass(1).StandAt(site).Frames(2).Picture("ring");
        Assert.True(ring.ActiveSelf);
        // Visits eight points on a circle of radius 4 around the site, 45 degrees apart. At each
        // one the ring must be lit exactly when the use key would act on the site.
        for (var yaw = 0; yaw < 360; yaw += 45)
        {
            play.PutAt(site.Transform.Position + Vector3.Transform(4 * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)));
            Assert.Equal(play.Targets.UseTarget == site, ring.ActiveSelf);
        }
    }

    [Fact]
    public void TheNumberOfNewBuildingsIsThatOfTheCardsThatAreMarked()
    {
        using var play = new PlaySession(new());
        var marks = play.Game.NewBuildings!;

        // By the next level the first ones of the next pages stand already.
        play.World.BattlepassSystem.BattlepassStory.BattlepassModel.GainLevel(9, new("test", ""));
        play.Provide(Healer);
        play.Provide("mur_building_functional_incubator_1");
        // Windows may come one after another while time passes, so they are closed over ten short
        // rounds before the level is raised.
        for (var i = 0; i < 10; i++)
            WindowVisit.CloseAll(play.Pass(0.2));
        play.Character.SetLevel(3);

        // Read before the menu opens and compared with the labels that are really visible, so a
        // mark without a card would show up as a difference.
        var number = marks.NewItems.Count;
        Assert.NotEqual(0, number);
        play.Press(Key.B).Pass(1).Picture("new_cards");
        Assert.Equal(number, play.All<Text>().Count(static text => text.Owner.ActiveInTree && text.Value == "builder_new".ToLocalized()));
    }

    /// <summary>What a new game can build is never new, and what comes with a level isn't marked by the next one, when it may stand already.</summary>
    [Fact]
    public void TheFirstLevelsMarkOnlyWhatTheyBring()
    {
        using var play = new PlaySession(new PlayOptions { Tutorial = true });
        var (log, marks) = (play.World.BattlepassSystem.BattlepassStory.BattlepassModel, play.Game.NewBuildings!);
        log.GainLevel(2, new("test", ""));
        play.Character.SetLevel(2);
        // Both sides are sorted, because the order of the marks doesn't matter here.
        Assert.Equal([.. new[] { "lantern", "bench", "fence", "blanket" }.Select(static one => $"mur_building_decor_{one}_1").Order()], marks.NewItems.Order());

        // A copy is walked through, since removing a mark changes the collection that would
        // otherwise be enumerated.
        foreach (var mark in marks.NewItems.ToList())
            marks.RemoveNewItemMark(mark);
        play.Character.SetLevel(3);
        Assert.Empty(marks.NewItems);
    }

    [Fact]
    public void ATapMovesTheDraftAndOnlyTheButtonBuilds()
    {
        using var play = OnAPlot();
        var (builder, home, place) = (play.Builder, play.Battle.Location, play.CellAt(6, -10));
        var owned = home.Buildings.Count;
        play.ChooseBuilding(Fence).Picture("first draft");
        // A fresh draft has to be buildable where it appears and lie within 6 of the character, so
        // that one needn't go looking for it.
        Assert.True(builder.CanFinishBuilding());
        Assert.True((builder.GetDraftPosition() - play.Character.Position).Length() < 6);

        play.ClickCell(place).Picture("tapped");
        Assert.Equal((place, owned), (builder.DraftCells.Position, home.Buildings.Count));
        // The chest's cell is taken. The draft has to stay at the last good place and the reason
        // be shown, instead of the draft jumping onto the chest.
        play.ClickCell(play.All<ContainerBuildingController>()[0].Building.GetGridPosition(home.Description));
        Assert.Equal((place, true), (builder.DraftCells.Position, play.Shows("builder_notify_taken".ToLocalized())));

        // The next of its kind comes by itself.
        play.Click(play.All<OkBuildButton>().Single()).Frames(2);
        Assert.Equal((Fence, owned + 1, Fence), (builder.GetBuildingControllerAt(place)?.UseTargetId, home.Buildings.Count, builder.GetCurrentBuildingId()));
        // Cancelling drops the draft but doesn't leave builder mode.
        play.Pass(1).Click(play.All<CancelBuildButton>().Single()).Frames(2);
        Assert.Equal((false, true), (builder.HasDraft, builder.BuilderMode));
    }

    [Fact]
    public void ASiteTakesNothingFromTheStoresAndNobodyToWork()
    {
        using var play = OnAPlot();
        var (storage, site) = (play.Battle.Location.Builder.StorageInventories, play.References.Buildings["mur_collection_quest_board_0"]);
        var (item, price) = site.BuildRecipe!.Ingredients.First();
        var owned = storage.StackAmount(item);

        play.ChooseBuilding(site.Id).ClickCell(play.CellAt(6, -10)).Press(Key.E).Pass(2);

        // Only the price of the site itself leaves the stores. What its collection asks for stays
        // there, and the character gets no work to do.
        Assert.Equal((site.Id, owned - price), (play.Builder.GetBuildingControllerAt(play.CellAt(6, -10))?.UseTargetId, storage.StackAmount(item)));
        Assert.True(play.Character.Actions.IsEmpty);

        // What is brought whole lies there.
        var view = play.Builder.GetBuildingControllerAt(play.CellAt(6, -10))!;
        var heaps = view.Owner.Find("Heaps")!.Children;
        Assert.DoesNotContain(heaps, static heap => heap.ActiveSelf);
        // The full amount of one item is set, so exactly one heap must appear; the check before
        // showed that none lies there at the start.
        var (brought, amount) = view.Building.Collection!.Description.Collections.First();
        view.Building.Collection.Set(brought, amount);
        play.Press(Key.Escape).Pass(0.5).Picture("heap");
        Assert.Single(heaps, static heap => heap.ActiveSelf);
    }

    [Fact]
    public void AllThatCanBeBuiltHasACardAndWhatIsUsedUpHasNone()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(7));
        play.Press(Key.B).Pass(1).Picture("cards");
        var cards = play.All<BuildPanelItemController>().ToDictionary(static card => card.BuildingDescription.Id);
        // At story level 7 the healer's card is visible but locked, while the workbench can be
        // built. Cards that need level 20 or more don't appear at all.
        Assert.Equal([true, false], new[] { Healer, Workbench }.Select(id => cards[id].IsLocked));
        Assert.DoesNotContain(cards.Values, static card => card.BuildingDescription.BuildRecipe!.RequiredMinBpLevel >= 20);
        // A locked card must not start a draft when it is chosen.
        Assert.False(play.ChooseBuilding(Healer).Builder.HasDraft);

        play.Provide(Workbench);
        Assert.False(play.Frames(2).All<BuildPanelItemController>().Exists(static card => card.BuildingDescription.Id == Workbench));
    }

    /// <summary>Whoever is new sees all cards at once, and learns what each new one is for.</summary>
    [Fact]
    public void TheFirstChapterBringsFewCardsAtATime()
    {
        // Works on the catalogue alone, without a game. Cards that are hidden while unavailable
        // are left out, as they don't add to what a new player sees.
        var cards = BuildingAvailability.Catalogue(TestContent.References)
            .Where(static card => card is { HideIfUnavailable: false, BuildRecipe.RequiredMinBpLevel: < 20 }).ToList();
        // The page at level 0 may hold five cards and later ones four. The pages over their limit
        // are what is compared with nothing, so a failure names them.
        Assert.Empty(cards.GroupBy(static card => card.BuildRecipe!.RequiredMinBpLevel)
            .Where(static page => page.Count() > (page.Key == 0 ? 5 : 4)).Select(static page => page.Key));

        // The cards of these stay when one has been built.
        Assert.InRange(cards.Count(static card => card.MaxAmount > 1), 1, 7);
    }

    [Fact]
    public void TheRowOfCardsStaysWhereItIsWhenOneIsClickedAndIsOpenedAtItsStart()
    {
        using var play = OnAPlot();
        play.Press(Key.B).Pass(1);
        var card = play.All<BuildPanelItemController>().Where(static card => !card.IsLocked).ElementAt(4);
        var content = card.Owner.Up<ScrollView>()!.Content!;
        // The place on the screen while the row is at its start, kept for the comparison after the
        // menu has been closed and opened again.
        var left = ((Rect)card.Transform).ScreenArea().Min.X;

        // Its first quarter is out of sight.
        card.Owner.Up<ScrollView>()!.Reveal((Rect)play.All<BuildPanelItemController>()[^1].Transform);
        card.Owner.Up<ScrollView>()!.Reveal((Rect)card.Transform, margin: 0);
        content.AnchoredPosition -= new Vector2(((Rect)card.Transform).Area.Size.X / 4, 0);
        var place = content.AnchoredPosition.X;
        play.Frames(2).Click(card).Pass(1);
        Assert.Equal(card.BuildingDescription.Id, play.Builder.GetCurrentBuildingId());
        // The click must not scroll the card fully into view, so the offset of the content has to
        // stay within half a unit.
        Assert.Equal(place, content.AnchoredPosition.X, 0.5f);

        play.Press(Key.B).Pass(1).Press(Key.B).Pass(1);
        Assert.Equal(left, ((Rect)card.Transform).ScreenArea().Min.X, 0.5f);
    }

    [Fact]
    public void WhatWasJustBuiltIsThereAfterTheGameWasKilled()
    {
        using var play = OnAPlot();
        play.ChooseBuilding(Workbench).ClickCell(play.CellAt(6, -4)).Press(Key.E).Pass(1);
        var built = Plan(play);

        // Unlike in the restart test, the session ends by Crash here, so what was built has to be
        // saved during play already.
        Assert.Equal(built, Plan(play.Crash()));
        Assert.NotNull(play.Builder.GetBuildingControllerAt(play.CellAt(6, -4)));
    }

    [Fact]
    public void ADraftIsRedAndSaysWhyUntilItCanBeBuilt()
    {
        using var play = OnAPlot(rich: false);
        var (builder, count) = (play.Builder, play.Battle.Location.Buildings.Count);
        play.ChooseBuilding("mur_construction_functional_generator_4").ClickCell(play.CellAt(6, -10));
        play.Picture("red");
        // The place is free but the materials are missing, which is enough to make the draft red
        // and show the notice.
        Assert.Equal(MaterialSet.DraftUnavailable, builder.Draft!.MaterialSet);
        Assert.True(play.Shows("ui_destroy_build_button_block".ToLocalized()));
        // With the draft at x = 6 the supply reaches the cell at -4 but not the one at -6, so the
        // range is shown before anything is built.
        Assert.NotNull(builder.BuilderGrid.Electricity[play.CellAt(-4, -10)]);
        Assert.Null(builder.BuilderGrid.Electricity[play.CellAt(-6, -10)]);

        play.ChooseBuilding(Fence);
        // The price of the fence is handed over, so that from here on the place alone can be the
        // reason for a refusal.
        play.Give(play.References.Buildings[Fence].BuildRecipe!.Ingredients);
        // Two places that are refused: the middle of the plot, and a point 3 beyond half the size
        // of the allowed area.
        foreach (var x in (float[])[0, play.World.NexusTree.BuilderAllowancePersist!.Size / 2 + 3])
        {
            play.ClickCell(play.CellAt(x, 0)).Press(Key.E).Pass(0.5).Picture($"blocked {x}");
            Assert.Equal((MaterialSet.DraftUnavailable, CheckBuilding.Place), (builder.Draft!.MaterialSet, builder.CheckDraft()));
        }

        Assert.Equal(count, play.Battle.Location.Buildings.Count);
        // The grid of the generator's range must be gone once another draft has replaced it.
        Assert.Null(builder.BuilderGrid.Electricity[play.CellAt(-4, -10)]);
        play.ClickCell(play.CellAt(6, -10));
        Assert.Equal(MaterialSet.DraftAvailable, builder.Draft!.MaterialSet);
        Assert.Same(builder.BuilderContainer.GridMaterialGood, builder.BuilderGrid.Placement[play.CellAt(6, -10)]);
        Assert.Same(builder.BuilderContainer.GridMaterialBad, builder.BuilderGrid.Placement[play.CellAt(0, 0)]);

        // One press has to clear everything: the draft, builder mode, any window and the colours
        // on the grid.
        play.Press(Key.Escape);
        Assert.Equal((false, false, null), (builder.HasDraft, builder.BuilderMode, play.TopWindow));
        Assert.Null(builder.BuilderGrid.Placement[play.CellAt(0, 0)]);
    }

    [Fact]
    public void WhatIsMissingButLiesFinishedAtAWorkbenchIsSaidToBeThere()
    {
        using var play = OnAPlot(rich: false);
        var bench = (WorkbenchBuildingModel)play.Provide(Workbench);
        var (storage, price) = (play.Battle.Location.Builder.StorageInventories, play.References.Buildings["mur_construction_functional_generator_4"].BuildRecipe!);
        // Picks an ingredient that the stores have none of, so that whatever is found of it can
        // lie only at the workbench.
        var (missing, amount) = price.Ingredients.First(item => storage.StackAmount(item.Key) == 0);
        // One piece short of the price still counts as missing. The last piece, added below, turns
        // the text into the one that names the workbench.
        bench.Workbench.OutputInventories!.Add(play.NewStack(missing, amount - 1));
        Assert.StartsWith("You still need: ", MissingMaterials.Describe(price, storage, play.World));
        bench.Workbench.OutputInventories.Add(play.NewStack(missing, 1));
        Assert.StartsWith($"Ready at Workbench: {amount} × ", MissingMaterials.Describe(price, storage, play.World));
    }

    [Fact]
    public void ABuildingIsTurnedMovedAndTakenDown()
    {
        using var play = OnAPlot();
        var (builder, home) = (play.Builder, play.Battle.Location);
        var wood = play.References.Buildings[Bench].BuildRecipe!.Ingredients.Keys.First();
        var owned = home.Builder.StorageInventories.StackAmount(wood);
        // The bench is put at cell 6 and clicked at cell 8. It covers both, so a click on any part
        // of it has to select it.
        play.ChooseBuilding(Bench).ClickCell(play.CellAt(6, -10)).Press(Key.E).Press(Key.Escape).Press(Key.B).ClickCell(play.CellAt(8, -10));
        var bench = builder.Selected!;
        play.Pass(1).Picture("selected").Press(Key.F).Press(Key.R).ClickCell(play.CellAt(10, -6));
        // During a move the building itself is hidden and the draft stands in for it; Escape has
        // to bring it back unturned at its old place.
        Assert.Equal((true, false), (builder.IsMove, bench.Owner.ActiveSelf));

        // What a pet finishes meanwhile doesn't end the move.
        home.BuilderWriter.SetBuilding(play.CellAt(-10, -10), 0, play.References.Buildings[Bench]);
        play.Press(Key.Escape);
        Assert.Equal((true, new Vector2(8, -9)), (bench.Owner.ActiveSelf, bench.Transform.Position.xz()));

        play.Press(Key.B).ClickCell(play.CellAt(8, -10)).Press(Key.F).Press(Key.R).ClickCell(play.CellAt(10, -6)).Pass(0.5).Picture("moved").Press(Key.E);
        // The bench measures 4 by 2. From the corner (6, -10) its centre is (8, -9); turned once
        // it measures 2 by 4, so from the corner (10, -6) the centre is (11, -4).
        Assert.Equal((1, new Vector2(11, -4)), (bench.Building.RotatorRotationIndex, bench.Transform.Position.xz()));

        builder.SetBuildingBroken(bench.Building, broken: true, blast: false, showEffects: true);
        // A broken building can't be taken down. The key leads to a notice, and the repair is then
        // done outside builder mode with the use key.
        play.Press(Key.T).Pass(1).Picture("broken");
        Assert.True(play.Shows("Repair it first"));
        play.Press(Key.B).Pass(1).StandAt(bench).Picture("ruin").Press(Key.E).Until(() => !bench.Building.IsBroken, 10);

        play.Press(Key.B).ClickCell(play.CellAt(10, -4)).Press(Key.T).Pass(0.5).Picture("question");
        play.Click("otherFirstButton").Pass(1);
        Assert.True(bench.IsDestroyed);
        // Taking down returns the wood in full, so the stores are back at the amount from before
        // the bench was built.
        Assert.Equal(owned, home.Builder.StorageInventories.StackAmount(wood));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void KeysOrAGamepadAloneBuildAndMove(bool pad)
    {
        using var play = OnAPlot();
        var builder = play.Builder;
        Press(Key.B, PadButton.LeftTrigger);
        Press(Key.C, PadButton.RightBumper);
        Press(Key.Right, PadButton.Right);
        Press(Key.Right, PadButton.Right);
        Press(Key.Left, PadButton.Left);
        play.Picture("stepped");
        Press(Key.E, PadButton.West);
        Assert.Equal(Workbench, builder.GetCurrentBuildingId());
        var start = builder.DraftCells;
        // Steering ends once the draft has left its first cells and stands where it can be built;
        // the place as such doesn't matter.
        Steer(() => builder.DraftCells != start && builder.CanFinishBuilding());
        Press(Key.E, PadButton.West);
        var view = Assert.Single(play.All<WorkbenchBuildingController>());

        Steer(() => builder.Selected == view);
        Press(Key.F, PadButton.South);
        // Renewed after the move has begun, because the draft now starts from the bench's own
        // cells.
        start = builder.DraftCells;
        Steer(() => builder.DraftCells != start && builder.CanFinishBuilding());
        Press(Key.E, PadButton.West);
        // Compares the cells that the bench covers now with those before the move, so a
        // confirmation that left it in place would fail.
        Assert.NotEqual(start, BuilderGridRect.Footprint(view.Building, play.Battle.Location.Description));
        Press(Key.Escape, PadButton.East);
        Assert.False(builder.BuilderMode);
        // The server's parcel for a new bench may have come by now. It waits until the player is at leisure.
        Assert.True(play.TopWindow is null or ShopV2OfferPackDialog, $"{play.TopWindow}");

        void Press(Key key, PadButton button) => (pad ? play.Press(button) : play.Press(key)).Frames(3);

        // Holds the key or the stick down until the condition is met and then lets go, as a
        // direction that stayed pressed would carry on into the next step.
        void Steer(Func<bool> until)
        {
            (pad ? play.Set(GamepadStick.Left, -Vector2.UnitY) : play.Down(Key.S)).Until(until, 3);
            (pad ? play.Set(GamepadStick.Left, Vector2.Zero) : play.Up(Key.S)).Frames(2);
        }
    }

    [Fact]
    public void TheKeysCarryADraftOnFromWhereAClickPutIt()
    {
        using var play = OnAPlot();
        var (builder, place) = (play.Builder, play.CellAt(6, -10));
        play.ChooseBuilding(Fence).ClickCell(place).Pass(0.5);
        play.Down(Key.S).Until(() => builder.DraftCells.Position != place, 1).Up(Key.S);
        // The draft must still be within 2 of the pointer after the key has moved it, so the keys
        // go on from the clicked cell instead of jumping back to the character.
        Assert.InRange((builder.GetDraftPosition() - builder.Pointer).xz().Length(), 0, 2);
        Assert.True(builder.CanFinishBuilding());
    }

    [Fact]
    public void AShortPressCarriesADraftByOneSquare()
    {
        using var play = OnAPlot();
        var place = play.CellAt(6, -10);
        play.ChooseBuilding(Fence).ClickCell(place).Pass(0.5).Down(Key.S).Pass(0.3).Up(Key.S).Frames(2);
        // Down on the screen is a diagonal of the grid, so one square means one less in both X and
        // Z.
        Assert.Equal((place.X - 1, place.Z - 1), (play.Builder.DraftCells.Position.X, play.Builder.DraftCells.Position.Z));
    }

    [Fact]
    public void TheMainKeyGoesToTheFirstCardAndThenBeginsItsDraft()
    {
        using var play = OnAPlot();
        var (builder, first) = (play.Builder, play.Press(Key.B).Pass(1).All<BuildPanelItemController>()[0].BuildingDescription.Id);
        // Focus is put on another card first. The first press may then only go to the first card,
        // and the second begins its draft.
        play.BattleUi.BuilderUi.FocusItem(0, Fence);
        play.Press(Key.E).Frames(2).Picture("first_card");
        Assert.Null(builder.GetCurrentBuildingId());
        play.Press(Key.E).Frames(2);
        Assert.Equal(first, builder.GetCurrentBuildingId());
    }

    /// <summary>Each new draft begins beside them.</summary>
    [Theory]
    [InlineData("tub")]
    [InlineData("fence")]
    [InlineData("hedge")]
    [InlineData("lantern")]
    public void NobodyIsWalledInByOrnamentsThatTheyPlaceWhereTheyStand(string ornament)
    {
        using var play = OnAPlot();
        // Some of these ornaments, the fence and the lantern among them, come with level 2.
        play.Character.SetLevel(2);
        play.InTheOpen().PutAt(new(10, 0, -12)).ChooseBuilding($"mur_building_decor_{ornament}_1");
        // Each confirmation brings the next draft by itself, so nine presses set nine ornaments
        // around the character. The walk afterwards fails if they closed a ring.
        for (var count = 0; count < 9; count++)
            play.Press(Key.E).Pass(0.5);
        play.Press(Key.Escape).Pass(1).Picture($"among_{ornament}").WalkTo(new Vector3(10, 0, -24), seconds: 10);
    }

    [Theory]
    [InlineData("decor_globe", 0.45)]
    [InlineData("decor_register", 1)]
    [InlineData("storage_chest", 1)]
    [InlineData("house_earth", 1.5)]
    [InlineData("workshop_universalworkbench", 1.5)]
    public void WhoeverStandsWhereABuildingRisesStepsOutOfItAndCanWalkAway(string line, float distance)
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var (building, cell) = (play.References.Buildings[$"mur_building_{line}_1"], play.CellAt(7, -13));
        var middle = play.Builder.CenterOf(BuilderGridRect.Footprint(building, cell, 0));
        // The building is set through the writer, without builder mode, at the very cells whose
        // centre the character stands on.
        play.PutAt(middle).Pass(1).Battle.Location.BuilderWriter.SetBuilding(cell, 0, building);

        play.Pass(1).Picture($"beside_{line}");
        // The lower bound is given per building and proves that the character has left it; the
        // upper one of 4 keeps the character from being thrown far away.
        Assert.InRange((play.Character.Position - middle).xz().Length(), distance, 4);
        play.WalkTo(new Vector3(10, 0, -24), seconds: 10);
    }

    [Fact]
    public void WhatIsTakenDownWhileItRisesIsGoneAtOnce()
    {
        using var play = OnAPlot();
        var (first, second) = (play.CellAt(6, -10), play.CellAt(10, -10));
        // The first fence gets a second to rise and the second just two frames, so one stands and
        // the other is still rising when both are taken down.
        play.ChooseBuilding(Fence).ClickCell(first).Press(Key.E).Pass(1).ClickCell(second).Press(Key.E).Frames(2);
        var (standing, rising) = (play.Builder.GetBuildingControllerAt(first)!, play.Builder.GetBuildingControllerAt(second)!);

        standing.DestroyObject(playAnim: true);
        rising.DestroyObject(playAnim: true);
        play.Frames();

        // After a single frame the standing one still plays its end, while the rising one is gone
        // already.
        Assert.Equal((false, true), (standing.IsDestroyed, rising.IsDestroyed));
    }

    [Fact]
    public void CreaturesWalkRoundWhatWasJustBuiltAndThePlayerOutOfIt()
    {
        using var play = OnAPlot();
        play.InTheOpen();
        var (from, to, middle) = (new Vector3(4, 0, -10), new Vector3(14, 0, -10), new Vector3(9, 0, -10));
        // Two points mean a straight line: nothing is in the way before the workbench is built.
        Assert.Equal(2, play.Game.PathfindingManager.CalculatePathNoAllocExpensive(from, to).Count());
        play.PutAt(middle).ChooseBuilding(Workbench).ClickCell(play.CellAt(8, -12)).Press(Key.E).Press(Key.B).Pass(2);
        var center = new Vector3(10, 0, -10);
        // Waits until the centre of the workbench snaps to a point more than 1 away, which shows
        // that the walkable area has been updated around it.
        play.UntilDone(() => !play.Game.PathfindingManager.SnapOnNavMesh(center).IsInRangeXZ(center, 1));
        play.WalkTo(new Vector3(10, 0, -2), seconds: 10);

        // Spawn takes an offset from the character, hence the subtraction.
        var creature = play.Spawn("mur_avatar_murvel_01_lizard_1", from - play.Character.Position).Model;
        var nearest = float.MaxValue;
        creature.Movement.SetDestination(to, 1, 0.3f, null);
        // The condition also records the closest approach at each check. The comparison with zero
        // is there to make that assignment part of the expression.
        play.Until(
            () => (nearest = Math.Min(nearest, (creature.Position - center).xz().Length())) > 0
                && creature.Position.IsInRangeXZ(to, 1), 20);
        // At least 1.4 from the centre means round the workbench and not through it; at most 4
        // rules out a needless detour.
        Assert.InRange(nearest, 1.4f, 4);
    }

    [Fact]
    public void AnUpgradeInPlaceNeedsTheTierBefore()
    {
        using var play = OnAPlot(design: Huts);
        play.Press(Key.B).Frames(2);
        // Asked for directly, past the menu: without the first hut there is nothing to upgrade, so
        // no draft may appear.
        play.Builder.StartBuilding(play.References.Buildings["hut_2"]);
        Assert.False(play.Builder.HasDraft);

        play.ChooseBuilding("hut_1").ClickCell(play.CellAt(0, 0));
        Assert.Equal(CheckBuilding.Place, play.Builder.CheckDraft());
        play.ClickCell(play.CellAt(6, -10)).Press(Key.E);
        foreach (var tier in (string[])["hut_2", "hut_3"])
        {
            // The click goes to a cell elsewhere, yet the upgrade has to happen at (6, -10), where
            // the hut stands. No draft is left afterwards.
            play.ChooseBuilding(tier).ClickCell(play.CellAt(12, -4)).Picture(tier).Click(play.All<UpgradeBuildButton>().Single()).Frames(2);
            Assert.Equal((tier, false), (play.Builder.GetBuildingControllerAt(play.CellAt(6, -10))?.UseTargetId, play.Builder.HasDraft));
        }
    }

    [Fact]
    public void AnUpgradeThatOnlyTheShopCouldPaySaysWhatIsMissing()
    {
        using var play = OnAPlot(rich: false, Huts);
        // Only the price of the first hut is given, and building it uses that up, so the second
        // has nothing to be paid with.
        play.Give(play.References.Buildings["hut_1"].BuildRecipe!.Ingredients).ChooseBuilding("hut_1").ClickCell(play.CellAt(6, -10)).Press(Key.E);

        play.ChooseBuilding("hut_2");
        // The notice must be absent until the button is pressed; otherwise the check after the
        // click would prove nothing.
        Assert.False(play.Shows("ui_destroy_build_button_block".ToLocalized()));
        play.Click(play.All<UpgradeBuildButton>().Single()).Frames(2);
        Assert.Equal("hut_1", play.Builder.GetBuildingControllerAt(play.CellAt(6, -10))?.UseTargetId);
        Assert.True(play.Shows("ui_destroy_build_button_block".ToLocalized()));
    }

    [Fact]
    public void MovingADraftOverAllCellsAllocatesNothing()
    {
        using var play = OnAPlot();
        play.ChooseBuilding("mur_construction_functional_generator_4").FillBase(200);
        // Makes sure that the plot is really crowded and the draft still there, or the sweep would
        // measure next to nothing.
        Assert.Equal((200, true), (play.Battle.Location.Buildings.Count, play.Builder.HasDraft));
        var grid = play.Battle.Location.Description.BuilderGridSpaceTransform;
        var cells = new BuilderGridRect(default, grid.GridSizeX, grid.GridSizeY);
        // A first sweep isn't counted, since it fills pools and compiles code that later ones
        // reuse.
        Sweep();
        // A garbage collection in the middle may empty a pool, which is filled again once.
        Assert.Equal(0, Enumerable.Range(0, 3).Min(_ => Sweep()));

        long Sweep()
        {
            // The counter is that of the current thread, so what other threads allocate meanwhile
            // doesn't disturb the result.
            var before = GC.GetAllocatedBytesForCurrentThread();
            foreach (var cell in cells)
                play.Builder.TutorialMoveDraft(cell);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    /// <summary>A home with nothing on it but the nexus and a chest, late in the story.</summary>
    private static PlaySession OnAPlot(bool rich = true, string? design = null) => PlaySession.AtHome(
        world =>
        {
            world.SetStoryLevel(60);
            // A poor plot keeps the story level but gets no chest of materials.
            if (!rich)
                return;
            // The bag is emptied so that the materials come from the chest, which gets one full
            // stack of each item.
            world.Bag.ClearCells();
            var chest = world.Place<ContainerBuildingModel>(
                "mur_building_chest_special_1", world.Home.Description.GetBuilderGridPosition(new(-8, 0, -4)));
            // Collects the ingredients of whatever the menu offers up to level 60, the same level
            // as the story above, each of them once.
            var materials = world.References.Buildings.Values.Where(
                row => row is { ShowInMenu: true, BuildRecipe.RequiredMinBpLevel: <= 60 })
                .SelectMany(row => row.BuildRecipe!.Ingredients.Keys).Distinct();
            foreach (var item in materials.Select(world.Item))
                chest.Inventories.Add(item.CreateStack(world.World, item.MaxAmount));
        },
        new PlayOptions { Design = design }).ClearPlot();

    /// <summary>
    /// Adds up the rails that are switched on over the sides of the fence; hidden ones don't count.
    /// </summary>
    private static int RailsOf(FieldBuildingController field) =>
        field.Fence.Owner.Down<FieldFenceSide>().Sum(side => side.Items.Count(rail => rail.ActiveSelf));

    /// <summary>
    /// Sorted by text, as the order in which views are found may differ after a restart. Id,
    /// position and rotation together make two plans equal.
    /// </summary>
    private static List<(string?, Vector3, int)> Plan(PlaySession play) =>
        [.. play.All<BuildingController>().Select(view => (view.UseTargetId, view.Transform.Position, view.RotationIndex))
            .OrderBy(row => row.ToString())];
}
