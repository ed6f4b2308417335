using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Story;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Home;

/// <summary>Builder mode, as a player works it.</summary>
public sealed class BuilderTests
{
    private const string Workbench = "mur_building_workshop_universalworkbench_1";
    private const string Field = "mur_building_production_field_1";
    private const string Fence = "mur_building_decor_fence_1";
    private const string Bench = "mur_building_decor_bench_1";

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
            var before = play.Battle.Location.Buildings.CountBuilding(id);
            play.ChooseBuilding(id).ClickCell(play.CellAt(x, z)).Pass(0.5).Picture(id).Click(play.All<OkBuildButton>()[0]);
            Assert.True(before < play.Battle.Location.Buildings.CountBuilding(id), $"{id}: {play.Builder.CheckDraft()}");
            Assert.Equal(id, play.Builder.GetBuildingControllerAt(play.CellAt(x, z))?.UseTargetId);
        }

        // The player sets to work on the sites while the plan is still open.
        foreach (var cell in (BuilderGridPosition[])[play.CellAt(-8, 0), play.CellAt(2, -12)])
            play.Until(() => play.Builder.GetBuildingControllerAt(cell) is WorkbenchBuildingController, 90).Picture("site");
        play.Press(Key.B).Pass(1);
        Assert.False(play.Builder.BuilderMode);

        play.ChooseBuilding(Field).ClickCell(play.CellAt(-12, 4)).Press(Key.F).ClickCell(play.CellAt(-16, 4)).Press(Key.F).Press(Key.B);
        Assert.Equal([6, 6], play.All<FieldBuildingController>().Select(RailsOf));
        play.PutAt(new Vector3(-7, 0, 3)).Pass(2).Picture("base");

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

        // While the view still moves there, a click was meant for something else.
        play.Builder.StartBuilding(play.References.Buildings["mur_construction_idle_wood_1"]);
        play.Frames(2).Click(new Vector2(play.Stage.Screen.Width, play.Stage.Screen.Height) / 2).Frames(2);
        Assert.True(play.Builder.HasDraft);
        play.ChooseBuilding("mur_construction_idle_wood_1").Picture("deposit").ClickCell(play.Builder.DraftCells.Position.Shift(6, 1));
        play.Until(() => play.Battle.Location.Buildings.CountBuilding("mur_building_idle_wood_1") == 1, 60);
        play.Battle.BattleUiController.SetState(BattleUiState.Default);
        play.Until(() => play.Hud.NotifyHud.ShownMessages.Any(static text => text.Contains("Timber Shed")), 15).Picture("deposit-storeless");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASiteIsPaidWholeWhereTheStoresHoldAll(bool hasAll)
    {
        using var play = OnAPlot();
        var (home, site) = (play.Battle.Location, play.References.Buildings["mur_collection_functional_incubator_0"]);
        var (storage, (item, later)) = (home.Builder.StorageInventories, site.UpgradeRecipe!.Ingredients.First());
        var now = site.BuildRecipe!.Ingredients.GetValueOrDefault(item);
        if (!hasAll)
            storage.RemoveStackAmount(item, storage.StackAmount(item) - now - later + 1, allowPayFromInbox: false);
        var owned = storage.StackAmount(item);

        play.ChooseBuilding(site.Id).ClickCell(play.CellAt(6, -10)).Press(Key.F).Frames(2);

        Assert.Equal(
            (hasAll ? site.NextTier!.Id : site.Id, owned - now - (hasAll ? later : 0)),
            (play.Builder.GetBuildingControllerAt(play.CellAt(6, -10))?.UseTargetId, storage.StackAmount(item)));
    }

    [Fact]
    public void ThePlayerFinishesTheSitesThoughThePlanIsOpenedAndClosed()
    {
        using var play = OnAPlot();
        play.ChooseBuilding("mur_collection_functional_incubator_0").ClickCell(play.CellAt(6, -10)).Press(Key.F);
        play.ChooseBuilding("mur_construction_production_well_1").ClickCell(play.CellAt(-8, 0)).Press(Key.F).Pass(3);
        for (var i = 0; i < 3; i++)
            play.Press(Key.B).Pass(1);

        play.Until(() => play.Battle.Location.Buildings.Values.All(static building => !building.IsUnderConstruction()), 60);
    }

    [Fact]
    public void WhatWasJustBuiltIsThereAfterTheGameWasKilled()
    {
        using var play = OnAPlot();
        play.ChooseBuilding(Workbench).ClickCell(play.CellAt(6, -4)).Press(Key.F).Pass(1);
        var built = Plan(play);

        Assert.Equal(built, Plan(play.Crash()));
        Assert.NotNull(play.Builder.GetBuildingControllerAt(play.CellAt(6, -4)));
    }

    [Fact]
    public void AWorkbenchThatNeedsPowerShowsWhereItWouldGetIt()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(65));
        var generator = play.Provide("mur_building_functional_generator_4").Position;
        var beside = play.CellAt(generator.X + 6, generator.Z);

        play.ChooseBuilding("mur_construction_production_rod_4").Picture("power");
        Assert.NotNull(play.Builder.BuilderGrid.Electricity[beside]);
        Assert.Null(play.ChooseBuilding(Fence).Builder.BuilderGrid.Electricity[beside]);
    }

    [Fact]
    public void TheMenuOpensAtWhatThePinnedStepWants()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(65));
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t4_current", replaceExisting: false)!;
        while (play.Pass(0.5).BattleUi.ConversationController.IsActive)
            play.Press(Key.Enter);
        play.World.BattlepassSystem.PinnedTask.Pin(quest, quest.GetSubject("mur_quest_story_t4_current_subject_generator")!);

        play.Press(Key.B).Pass(1);

        Assert.Equal("mur_construction_functional_generator_4", play.All<BuildPanelController>().Single(panel => panel.HasSelection).Selection);
    }

    [Fact]
    public void WhatTheMenuOpensAtIsNotPickedUpUntilThePlayerChoosesIt()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(11));
        var cottage = play.Provide("mur_building_personal_tent_1");
        play.World.BattlepassSystem.PinnedTask.Pin(
            play.World.BattlepassSystem.BattlepassStory.BattlepassModel.AllTasks.First(static task =>
                task.Description.Objective is BuildObjective { Building.Id: "mur_building_personal_tent_2" }));

        play.Press(Key.B).Pass(1).Press(Key.F).Frames(2).Picture("offered");
        Assert.Equal((cottage, false), (play.Builder.Selected?.Building, play.Builder.IsMove));

        play.ClickCell(cottage.GetGridPosition(play.Battle.Location.Description)).Press(Key.F).Frames(2);
        Assert.True(play.Builder.IsMove);
    }

    [Fact]
    public void AKeyPressedRightAfterTheChoiceBuildsNothingYet()
    {
        using var play = OnAPlot();
        play.Press(Key.B).Pass(1).Builder.StartBuilding(play.References.Buildings[Workbench]);
        play.Frames(5).Press(Key.F).Frames(2);
        Assert.Equal(0, play.Battle.Location.Buildings.CountBuilding(Workbench));
        play.Pass(0.5).Press(Key.F).Frames(2);
        Assert.Equal(1, play.Battle.Location.Buildings.CountBuilding(Workbench));
    }

    [Fact]
    public void CardsKeepTheirPlacesWhateverIsBuilt()
    {
        using var play = OnAPlot();
        play.Press(Key.B).Pass(1);
        var (once, tab) = (play.References.Buildings["mur_collection_functional_incubator_0"], play.All<BuilderUiTabController>());
        play.ChooseBuilding(once.Id).ClickCell(play.CellAt(6, -10));
        var cards = Cards();

        play.Press(Key.F).Pass(1).Picture("built");
        Assert.Equal(cards, Cards());
        play.Click(tab.First(other => other.BuilderTabId != once.BuilderTabId)).Frames(2);
        play.Click(tab.First(own => own.BuilderTabId == once.BuilderTabId)).Frames(2);
        Assert.Equal(cards, Cards());

        play.Press(Key.B).Pass(1).Press(Key.B).Pass(1);
        Assert.Equal(cards, Cards());

        List<string> Cards() => [.. play.All<BuildPanelItemController>().Select(static card => card.BuildingDescription.Id)];
    }

    [Fact]
    public void WhyADraftIsRefusedIsReadableBesideTheMenu()
    {
        using var play = OnAPlot(rich: false);
        play.ChooseBuilding("mur_construction_functional_generator_4");
        foreach (var height in (float[])[0.32f, 0.4f])
        {
            play.MoveMouse(new Vector2(0.5f, height) * play.Stage.Screen.Size).Pass(0.2).Picture($"reason {height}");
            Assert.True(play.Shows("You still need: "));
            Assert.True(AreaOf(play.Find("reason")).Min.Y > AreaOf(play.All<BuilderUiTabController>()[0].Owner).Max.Y);
        }

        static Area AreaOf(SceneObject part) => ((Rect)part.Transform).ScreenArea();
    }

    [Fact]
    public void ADraftIsRedAndSaysWhyUntilItCanBeBuilt()
    {
        using var play = OnAPlot(rich: false);
        var (builder, count) = (play.Builder, play.Battle.Location.Buildings.Count);
        play.ChooseBuilding("mur_construction_functional_generator_4").ClickCell(play.CellAt(6, -10));
        play.Picture("red");
        Assert.Equal(MaterialSet.DraftUnavailable, builder.Draft!.MaterialSet);
        Assert.True(play.Shows("You still need: "));
        Assert.NotNull(builder.BuilderGrid.Electricity[play.CellAt(-4, -10)]);
        Assert.Null(builder.BuilderGrid.Electricity[play.CellAt(-6, -10)]);

        play.ChooseBuilding(Fence);
        play.Give(play.References.Buildings[Fence].BuildRecipe!.Ingredients);
        foreach (var (x, z, why) in ((float, float, string)[])
            [(0, 0, "Another building"), (play.World.NexusTree.BuilderAllowancePersist!.Size / 2 + 3, 0, "only on the marked ground")])
        {
            play.ClickCell(play.CellAt(x, z)).Press(Key.F).Pass(0.5).Picture($"blocked {x}");
            Assert.Equal(MaterialSet.DraftUnavailable, builder.Draft!.MaterialSet);
            Assert.True(play.Shows(why));
        }

        Assert.Equal(count, play.Battle.Location.Buildings.Count);
        Assert.Null(builder.BuilderGrid.Electricity[play.CellAt(-4, -10)]);
        play.ClickCell(play.CellAt(6, -10));
        Assert.Equal(MaterialSet.DraftAvailable, builder.Draft!.MaterialSet);
        Assert.Same(builder.BuilderContainer.GridMaterialGood, builder.BuilderGrid.Placement[play.CellAt(6, -10)]);
        Assert.Same(builder.BuilderContainer.GridMaterialBad, builder.BuilderGrid.Placement[play.CellAt(0, 0)]);

        // Escape goes back one step at a time.
        play.Press(Key.Escape);
        Assert.Equal((false, true), (builder.HasDraft, builder.BuilderMode));
        Assert.Null(builder.BuilderGrid.Placement[play.CellAt(0, 0)]);
        play.Press(Key.Escape);
        Assert.Equal((false, null), (builder.BuilderMode, play.TopWindow));
    }

    [Fact]
    public void WhatIsMissingButLiesFinishedAtAWorkbenchIsSaidToBeThere()
    {
        using var play = OnAPlot(rich: false);
        var bench = (WorkbenchBuildingModel)play.Provide(Workbench);
        var (storage, price) = (play.Battle.Location.Builder.StorageInventories, play.References.Buildings["mur_construction_functional_generator_4"].BuildRecipe!);
        var (missing, amount) = price.Ingredients.First(item => storage.StackAmount(item.Key) == 0);
        bench.Workbench.OutputInventories!.Add(play.NewStack(missing, amount - 1));
        Assert.StartsWith("You still need: ", MissingMaterials.Describe(price, storage, play.World));
        bench.Workbench.OutputInventories.Add(play.NewStack(missing, 1));
        Assert.StartsWith($"Ready at Workbench: {amount} × ", MissingMaterials.Describe(price, storage, play.World));
    }

    [Fact]
    public void NewBuildingsKeepOffTheDepositsOfTheBase()
    {
        using var play = PlaySession.InMidGame();
        var (home, fence) = (play.Battle.Location, play.References.Buildings[Fence]);
        var deposits = home.Buildings.Values
            .Where(building => !building.AlignToGrid && home.Builder.Grid.CheckBuilderAllowanceAt(building.GetGridPosition(home.Description)))
            .ToList();

        Assert.NotEmpty(deposits);
        Assert.All(deposits, deposit =>
        {
            Assert.True(home.Builder.Grid.BattleApi.FindNearestFreeCoords(new Vector2(200), fence, home, deposit.Position, out var cell));
            Assert.False(BuilderGridRect.Footprint(deposit, home.Description).Overlaps(BuilderGridRect.Footprint(fence, cell, 0)));
        });
        play.ChooseBuilding(Fence).ClickCell(deposits[0].GetGridPosition(home.Description)).Picture("deposit");
        Assert.True(play.Shows("A deposit"));
    }

    [Fact]
    public void PlantsAndLitterMakeWayForABuildingAndAreKept()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(60));
        var (home, fence) = (play.Battle.Location, play.References.Buildings[Fence]);
        play.Give(fence.BuildRecipe!.Ingredients);
        var tuft = play.All<LocationResourceController>().First(view => view.UseTargetId!.EndsWith("fiber_1", StringComparison.Ordinal)
            && home.Builder.CheckFinishBuilding(fence, 0, CellOf(view)) == CheckBuilding.Ok);
        var (fiber, count) = tuft.ResourceModel.Description.Stacks.Single();
        play.ChooseBuilding(Fence).ClickCell(CellOf(tuft));
        var owned = home.Builder.StorageInventories.StackAmount(fiber.Id);
        var price = fence.BuildRecipe.Ingredients.GetValueOrDefault(fiber.Id);

        play.Press(Key.F).Frames(2);

        Assert.Equal(Fence, play.Builder.GetBuildingControllerAt(CellOf(tuft))?.UseTargetId);
        Assert.Equal((0, owned - price + count), (tuft.ResourceModel.Amount, home.Builder.StorageInventories.StackAmount(fiber.Id)));

        BuilderGridPosition CellOf(LocationResourceController view) => play.CellAt(view.Transform.Position.X, view.Transform.Position.Z);
    }

    [Fact]
    public void BesideThePlotItOpensAtTheNearestPartOfThatAndBuildsThere()
    {
        using var play = PlaySession.AtHome();
        play.PutAt(new(-30, 0, 10)).Pass(1).Picture("before").Press(Key.B).Pass(1).Picture("opened");
        var (edge, camera) = (play.World.NexusTree.BuilderAllowancePersist!.Size / -2f, play.Battle.CameraSystemController);
        var seen = camera.FollowPosition;
        Assert.InRange(Vector2.Distance(seen.xz(), new Vector2(edge, 10)), 0, 3);

        play.ChooseBuilding(Workbench).Picture("chosen");
        Assert.Equal((true, seen), (play.Builder.HasDraft, camera.FollowPosition));
    }

    [Fact]
    public void TheViewStaysWhileThereIsRoomOnIt()
    {
        using var play = OnAPlot();
        play.Press(Key.B).Pass(1);
        var seen = play.Battle.CameraSystemController.FollowPosition;
        play.ChooseBuilding(Bench).Picture("stays");
        Assert.Equal((true, seen), (play.Builder.CanFinishBuilding(), play.Battle.CameraSystemController.FollowPosition));
    }

    [Fact]
    public void TheViewStaysWhereNothingFitsAndTheBuildingComesToTheMouse()
    {
        using var play = OnAPlot();
        play.Press(Key.B).Pass(1);
        var (home, camera) = (play.Battle.Location, play.Battle.CameraSystemController);
        var fence = play.References.Buildings[Fence];
        for (var x = -22; x <= 22; x += 4)
        {
            for (var z = -22; z <= 22; z += 4)
            {
                if (home.Builder.Grid.IsRectFree(BuilderGridModel.Layer.Placement, new BuilderGridRect(play.CellAt(x, z), 1, 1)))
                    home.BuilderWriter.SetBuilding(play.CellAt(x, z), 0, fence, onInit: true);
            }
        }

        var seen = camera.FollowPosition;
        play.ChooseBuilding(Workbench).Picture("full");
        Assert.Equal((false, seen), (play.Builder.CanFinishBuilding(), camera.FollowPosition));

        // The keys move the ground under the mouse, and the middle of the building stays at that.
        var mouse = new Vector2(play.Stage.Screen.Width, play.Stage.Screen.Height) * new Vector2(0.4f, 0.6f);
        play.MoveMouse(mouse).Hold(Key.D, 0.5f).Picture("at the mouse");
        var draft = camera.LocationCamera.WorldToScreen(play.Builder.CenterOf(play.Builder.DraftCells));
        Assert.NotEqual(seen, camera.FollowPosition);
        Assert.True(Vector2.Distance(mouse, new Vector2(draft.X, draft.Y)) < play.Stage.Screen.Height / 15f);
    }

    [Fact]
    public void ADraftHangsAtThePointerUntilAClickPlacesIt()
    {
        using var play = OnAPlot();
        var (builder, first, second) = (play.Builder, play.CellAt(6, -10), play.CellAt(10, -10));
        play.ChooseBuilding(Fence).ClickCell(first).Picture("draft");
        var camera = play.Battle.CameraSystemController;
        var watched = camera.FollowPosition;
        Assert.Equal(first, builder.DraftCells.Position);

        var count = play.Battle.Location.Buildings.Count + 1;
        play.MoveMouse(OnScreen(first)).Set(MouseButton.Left, down: true).Frames(5).Set(MouseButton.Left, down: false).Frames(2);
        Assert.Equal((Fence, count), (builder.GetBuildingControllerAt(first)?.UseTargetId, play.Battle.Location.Buildings.Count));

        // The next one waits on free ground, and a double click doesn't build it.
        play.Frames(2).Picture("beside");
        Assert.True(builder.CanFinishBuilding());
        play.Click(OnScreen(first)).Frames(2);
        Assert.Equal(count, play.Battle.Location.Buildings.Count);
        play.MoveMouse(OnScreen(second)).Frames(2).Picture("next draft");
        Assert.Equal((second, watched), (builder.DraftCells.Position, camera.FollowPosition));

        // The pointer comes to the buttons without taking the draft along.
        var turn = builder.Draft!.RotationIndex;
        play.Click(play.All<RotateBuildButton>().Single());
        Assert.NotEqual(turn, builder.Draft!.RotationIndex);

        Vector2 OnScreen(BuilderGridPosition cell)
        {
            var seen = play.Battle.CameraSystemController.LocationCamera.WorldToScreen(builder.CenterOf(new BuilderGridRect(cell, 1, 1)));
            return new Vector2(seen.X, seen.Y);
        }
    }

    /// <summary>Whichever way the mouse strays, the row is straight, without gaps, and all of it lies along itself.</summary>
    [Theory]
    [InlineData(0, 3, false)]
    [InlineData(3, 0, false)]
    [InlineData(3, 0, true)]
    public void AFenceIsDrawnWithTheMouse(int x, int z, bool isBlocked)
    {
        using var play = OnAPlot();
        var (builder, from) = (play.Builder, play.CellAt(6, -10));
        if (isBlocked)
            play.Battle.Location.BuilderWriter.SetBuilding(from.Shift(1, 0), 0, play.References.Buildings[Bench]);
        play.ChooseBuilding(Fence).ClickCell(from).Drag(OnScreen(0, 0), OnScreen(x == 0 ? 1 : x, z == 0 ? 1 : z)).Frames(2).Picture("row");

        var row = Enumerable.Range(0, 4).Select(i => builder.GetBuildingControllerAt(from.Shift(i * Math.Sign(x), i * Math.Sign(z)))).ToList();
        if (isBlocked)
            Assert.Equal(2, row.RemoveAll(static piece => piece?.UseTargetId == Bench));
        Assert.All(row, piece => Assert.Equal((Fence, x == 0 ? 1 : 0), (piece?.UseTargetId, piece?.Building.RotatorRotationIndex)));
        Assert.Equal(isBlocked, play.Shows("Another building is in the way"));

        Vector2 OnScreen(int dx, int dz)
        {
            var point = builder.CenterOf(new BuilderGridRect(from.Shift(dx, dz), 1, 1));
            var seen = play.Battle.CameraSystemController.LocationCamera.WorldToScreen(point);
            return new Vector2(seen.X, seen.Y);
        }
    }

    [Fact]
    public void NoDraftIsLeftWhenTheMaterialsAreUsedUp()
    {
        using var play = OnAPlot(rich: false);
        var (material, price) = play.References.Buildings[Fence].BuildRecipe!.Ingredients.First();
        play.Bag.Add(play.NewStack(material, price));
        var affordable = play.Battle.Location.Builder.StorageInventories.StackAmount(material) / price;
        play.ChooseBuilding(Fence).ClickCell(play.CellAt(6, -10));
        for (var built = 0; built < affordable; built++)
        {
            Assert.True(play.Builder.CanFinishBuilding());
            play.Press(Key.F).Frames(2);
        }

        Assert.False(play.Builder.HasDraft);

        // Who means to put the next piece away isn't thrown out.
        play.Press(Key.Escape);
        Assert.True(play.Builder.BuilderMode);
    }

    [Fact]
    public void ABuildingIsTurnedMovedAndTakenDown()
    {
        using var play = OnAPlot();
        var (builder, home) = (play.Builder, play.Battle.Location);
        var wood = play.References.Buildings[Bench].BuildRecipe!.Ingredients.Keys.First();
        var owned = home.Builder.StorageInventories.StackAmount(wood);
        play.ChooseBuilding(Bench).ClickCell(play.CellAt(6, -10)).Press(Key.F).Press(Key.Escape).ClickCell(play.CellAt(8, -10));
        var bench = builder.Selected!;
        play.Pass(1).Picture("selected").Press(Key.F).Press(Key.R).ClickCell(play.CellAt(10, -6));
        Assert.False(bench.Owner.ActiveSelf);

        // One key turns it where it stands, and a hand that trembles doesn't carry it off.
        play.Press(Key.Escape).Press(Key.R).MoveMouse(play.Stage.Input.MousePosition + Vector2.One).Pass(0.5).Picture("turned");
        Assert.Equal((true, BuilderGridRect.Footprint(bench.Building, home.Description).Position), (builder.IsMove, builder.DraftCells.Position));
        play.Click(play.Stage.Input.MousePosition);
        Assert.Equal((bench, 1), (builder.Selected, bench.Building.RotatorRotationIndex));
        play.Press(Key.R).Press(Key.R).Press(Key.R).Press(Key.F).Press(Key.F).Press(Key.R).ClickCell(play.CellAt(10, -6));
        Assert.Equal((true, 0), (builder.IsMove, bench.Building.RotatorRotationIndex));

        // What a pet finishes meanwhile doesn't end the move.
        home.BuilderWriter.SetBuilding(play.CellAt(-10, -10), 0, play.References.Buildings[Bench]);
        play.Press(Key.Escape);
        Assert.Equal((bench, true, new Vector2(8, -9)), (builder.Selected, bench.Owner.ActiveSelf, bench.Transform.Position.xz()));

        play.Press(Key.F).Press(Key.R).ClickCell(play.CellAt(10, -6)).Press(Key.F);
        Assert.Equal((1, new Vector2(11, -4)), (bench.Building.RotatorRotationIndex, bench.Transform.Position.xz()));

        builder.SetBuildingBroken(bench.Building, broken: true, blast: false, showEffects: true);
        play.Press(Key.T).Pass(1).Picture("broken");
        Assert.True(play.Shows("Repair it first"));
        play.Press(Key.B).Pass(1).StandAt(bench).Picture("ruin").Press(Key.E).Until(() => !bench.Building.IsBroken, 10);

        play.Press(Key.B).ClickCell(play.CellAt(10, -4)).Press(Key.T).Pass(0.5).Picture("question");
        play.Click("confirmButton").Pass(1);
        Assert.True(bench.IsDestroyed);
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
        Press(Key.C, PadButton.RightBumper);
        Press(Key.Q, PadButton.LeftBumper);
        Press(Key.Right, PadButton.Right);
        Press(Key.Left, PadButton.Left);
        play.Picture("stepped");
        Press(Key.F, PadButton.South);
        Assert.Equal(Workbench, builder.GetCurrentBuildingId());
        var start = builder.DraftCells;
        Steer(() => builder.DraftCells != start && builder.CanFinishBuilding());
        Press(Key.F, PadButton.South);
        var view = Assert.Single(play.All<WorkbenchBuildingController>());

        Steer(() => builder.Selected == view);
        Press(Key.F, PadButton.South);
        start = builder.DraftCells;
        Steer(() => builder.DraftCells != start && builder.CanFinishBuilding());
        Press(Key.F, PadButton.South);
        Assert.NotEqual(start, BuilderGridRect.Footprint(view.Building, play.Battle.Location.Description));
        Press(Key.Escape, PadButton.East);
        Press(Key.Escape, PadButton.East);
        Assert.Equal((false, null), (builder.BuilderMode, play.TopWindow));

        void Press(Key key, PadButton button) => (pad ? play.Press(button) : play.Press(key)).Frames(3);

        void Steer(Func<bool> until)
        {
            (pad ? play.Set(GamepadStick.Left, -Vector2.UnitY) : play.Down(Key.S)).Until(until, 3);
            (pad ? play.Set(GamepadStick.Left, Vector2.Zero) : play.Up(Key.S)).Frames(2);
        }
    }

    [Fact]
    public void CreaturesWalkRoundWhatWasJustBuiltAndThePlayerOutOfIt()
    {
        using var play = OnAPlot();
        play.InTheOpen();
        var (from, to, middle) = (new Vector3(4, 0, -10), new Vector3(14, 0, -10), new Vector3(9, 0, -10));
        Assert.Equal(2, play.Game.PathfindingManager.CalculatePathNoAllocExpensive(from, to).Count());
        play.PutAt(middle).ChooseBuilding(Workbench).ClickCell(play.CellAt(8, -12)).Press(Key.F).Press(Key.B).Pass(2);
        var center = new Vector3(10, 0, -10);
        play.UntilDone(() => !play.Game.PathfindingManager.SnapOnNavMesh(center).IsInRangeXZ(center, 1));
        play.WalkTo(new Vector3(10, 0, -2), seconds: 10);

        var creature = play.Spawn("mur_avatar_murvel_01_lizard_1", from - play.Character.Position).Model;
        var nearest = float.MaxValue;
        creature.Movement.SetDestination(to, 1, 0.3f, null);
        play.Until(
            () => (nearest = Math.Min(nearest, (creature.Position - center).xz().Length())) > 0
                && creature.Position.IsInRangeXZ(to, 1), 20);
        Assert.InRange(nearest, 1.4f, 4);
    }

    [Fact]
    public void AnUpgradeInPlaceNeedsTheTierBefore()
    {
        const string Design = """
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
                "ingredients": { "mur_resourse_primary_wood_1": 1 } } }
            }
            """;
        using var play = OnAPlot(design: Design);
        play.Press(Key.B).Frames(2);
        play.Builder.StartBuilding(play.References.Buildings["hut_2"]);
        Assert.False(play.Builder.HasDraft);

        play.ChooseBuilding("hut_1").ClickCell(play.CellAt(0, 0));
        Assert.Equal(CheckBuilding.Place, play.Builder.CheckDraft());
        play.ClickCell(play.CellAt(6, -10)).Press(Key.F);
        foreach (var tier in (string[])["hut_2", "hut_3"])
        {
            play.ChooseBuilding(tier).ClickCell(play.CellAt(12, -4)).Picture(tier).Press(Key.F).Frames(2);
            Assert.Equal((tier, false), (play.Builder.GetBuildingControllerAt(play.CellAt(6, -10))?.UseTargetId, play.Builder.HasDraft));
        }
    }

    [Fact]
    public void MovingADraftOverAllCellsAllocatesNothing()
    {
        using var play = OnAPlot();
        play.ChooseBuilding("mur_construction_functional_generator_4").FillBase(200);
        Assert.Equal((200, true), (play.Battle.Location.Buildings.Count, play.Builder.HasDraft));
        var grid = play.Battle.Location.Description.BuilderGridSpaceTransform;
        var cells = new BuilderGridRect(default, grid.GridSizeX, grid.GridSizeY);
        Sweep();
        // A garbage collection in the middle may empty a pool, which is filled again once.
        Assert.Equal(0, Enumerable.Range(0, 3).Min(_ => Sweep()));

        long Sweep()
        {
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
            if (!rich)
                return;
            world.Bag.ClearCells();
            var chest = world.Place<ContainerBuildingModel>(
                "mur_building_chest_special_1", world.Home.Description.GetBuilderGridPosition(new(-8, 0, -4)));
            var materials = world.References.Buildings.Values.Where(
                row => row is { ShowInMenu: true, BuildRecipe.RequiredMinBpLevel: <= 60 })
                .SelectMany(row => row.BuildRecipe!.Ingredients.Keys).Distinct();
            foreach (var item in materials.Select(world.Item))
                chest.Inventories.Add(item.CreateStack(world.World, item.MaxAmount));
        },
        new PlayOptions { Design = design }).ClearPlot();

    private static int RailsOf(FieldBuildingController field) =>
        field.Fence.Owner.Down<FieldFenceSide>().Sum(side => side.Items.Count(rail => rail.ActiveSelf));

    private static List<(string?, Vector3, int)> Plan(PlaySession play) =>
        [.. play.All<BuildingController>().Select(view => (view.UseTargetId, view.Transform.Position, view.RotationIndex))
            .OrderBy(row => row.ToString())];
}
