/*
 * Plays short scenes with buildings and checks that what the player sees agrees with the model
 * behind it. Most tests open a PlaySession, bring the player to a building, press keys or click as
 * a player would, and then read controllers and models for the result. The calls on a session are
 * chained and run in the order written, so each step starts from the place, time and open windows
 * that the previous one left. Until waits for a condition where the moment of a change isn't
 * fixed. The last test needs no view and works on a TestWorld alone. No state is shared between
 * tests, as each builds its own session or world.
 */
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Home;

/// <summary>What the kinds of buildings show and do.</summary>
public sealed class BuildingKindTests
{
    [Fact]
    public void WorkbenchesWorkWithTheirWindowsClosedAndShowIt()
    {
        using var play = PlaySession.InMidGame().InTheOpen().ClearPlot();
        var storage = play.Battle.Location.Builder.StorageInventories;
        var field = play.All<FieldBuildingController>()[0];
        var crop = ((FieldWorkbench)field.Workbench).Description.Recipes[0];
        // A queue that already holds work is left as it is. Only an empty one gets a crop, and one
        // unit of its first ingredient goes into the bag beforehand to pay for it.
        if (field.Workbench.CraftQueue.Count == 0)
        {
            play.Bag.Add(play.NewStack(crop.Ingredients.Keys.First(), 1));
            field.Workbench.AddToCraftQueue(storage, crop.Id);
        }

        // The argument of Skip is evaluated after StandAt and Pass have run, so it is the time
        // still left in the queue at that moment.
        play.StandAt(field).Pass(2).Skip(field.Workbench.GetTimeToFinishCraftQueue());
        play.Until(() => field.MarkerKey is not null, 5).Pass(1).Picture("ripe");
        Assert.Equal(4, field.Owner.FindChildrenByName("Row").Count());

        var feeder = play.All<FeederBuildingController>().Single();
        var pets = feeder.FeederBuilding.FeederState;
        // Adding the negative of the current amount empties the feeder whatever it held at the
        // start. Filling it to the workbench's maximum afterwards gives both ends of the display:
        // 0 pieces and 7.
        pets.AddPetFood(-pets.FoodAmount);
        Assert.Equal(0, feeder.PiecesLeft);
        pets.AddPetFood(feeder.FeederBuilding.PetFeederWorkbench.GetMaxFoodAmount());
        Assert.Equal(7, feeder.PiecesLeft);
        play.StandAt(feeder).Pass(1).Picture("feeder");
        Assert.Single(play.All<FeederHudPanelController>());
        // B toggles the plan, and the feeder's panel must be gone while that is open. The second
        // press closes the plan again, which the pictures below rely on.
        play.Press(Key.B).Frames(5);
        Assert.Empty(play.All<FeederHudPanelController>());
        play.Press(Key.B).Pass(1);

        var busy = play.All<WorkbenchProductionBuildingController>()
            .First(view => view.Workbench is RegularWorkbench { CraftQueue.Count: > 0 });
        play.StandAt(busy).Pass(1).Picture("timer");
        Assert.NotEmpty(play.All<CraftProgressPanelController>());
        foreach (var (name, hour) in ((string, float)[])[("noon", 12), ("dusk", 20), ("night", 0.5f)])
            play.AtHour(hour).PutAt(new Vector3(-3, 0, -6)).Pass(1).Picture($"home {name}");
        play.Press(Key.B).Pass(1).Picture("builder night");
    }

    [Fact]
    public void TheGeneratorsWheelTurnsWhileItHasAWorker()
    {
        using var play = PlaySession.AtHome(world =>
        {
            world.PopulateBusyHome();
            world.PopulatePoweredMill();
        });
        var wheel = play.Pass(1).All<DampingRotationEffectController>().Single();
        var before = wheel.Transform.LocalRotation;
        // The height is dropped before the step back is taken: a wheel at (4, 2, 7) puts the
        // player at (4, 0, 4).
        play.PutAt(wheel.Transform.Position with { Y = 0 } - 3 * Vector3.UnitZ).Pass(2).Picture("generator");
        play.Until(() => wheel.Transform.LocalRotation != before, 60);
    }

    [Fact]
    public void TheNexusGrowsItsGroundAndHealsOnlyAtHome()
    {
        using var play = PlaySession.AtHome(world => world.SetStoryLevel(10));
        var grid = play.Battle.Location.Builder.Grid;
        // The cell is picked before the nexus grows and asked about twice: building there is
        // refused now and allowed once the nexus has reached level 2.
        var (nexus, edge) = (play.All<NexusBuildingController>().Single(), play.CellAt(21, 1));
        Assert.False(grid.CheckBuilderAllowanceAt(edge));
        play.Press(Key.B).Pass(1).ClickCell(BuilderGridRect.Footprint(nexus.Building, play.Battle.Location.Description).Position).Pass(0.3)
            .Picture("nexus in the plan");
        Assert.True(play.Shows("Go there and use it"));
        play.Press(Key.B).Pass(1);
        // Each collection is set straight to the amount its description asks for, so the nexus is
        // ready to grow without anything being carried to it.
        foreach (var (stackId, amount) in nexus.Building.Collection!.Description.Collections)
            nexus.Building.Collection.Set(stackId, amount);
        play.StandAt(nexus).Pass(1).Picture("nexus ready").Press(Key.E).Until(() => play.TopWindow is NexusTreeDialog).Pass(1)
            .Picture("nexus window");
        play.Press(Key.Escape).Pass(0.5).Click(play.All<NexusConstructionMarker>().Single().Owner.Down<Button>()[0]);
        var banners = play.Battle.BattleUiController.Container.BattleNotificationController;
        // An achievement is announced while the nexus is growing, to give the banners something to
        // show. They must stay hidden as long as the level-up panel is up.
        var achievement = play.Player.AchievementsSystem.GetAchievements()[0];
        achievement.Notification = true;
        play.Player.AchievementsSystem.CallAchievementChanged(achievement);
        play.Until(() => play.All<NexusLevelUpPanelController>().Count > 0, 15).Pass(0.5).Picture("nexus grown");
        Assert.False(banners.IsShowing);
        // A look at the plan hides it, and all that is said afterwards waits for its end.
        play.Press(Key.B).Pass(1).Press(Key.Escape).Pass(1).Until(() => play.All<NexusLevelUpPanelController>().Count == 0, 6);
        Assert.Equal(2, play.World.NexusTree.CurrentLevel.Level);
        Assert.True(grid.CheckBuilderAllowanceAt(edge));
        // Health is lowered first, since a full bar could not show a rise. After the restart the
        // count must be exactly 1: the effect is neither lost nor applied twice.
        play.Character.Stats.Health.Set(10);
        play.Until(() => play.Character.Stats.Health.Amount > 10, 4).Restart();
        Assert.Equal(1, Healing());
        play.Travel("home_to_field");
        Assert.Equal(0, Healing());

        // Looks up the character and the nexus tree on each call, so the counts after the restart
        // and after the journey are taken from the current ones.
        int Healing() => play.Character.StatusEffects.Effects.Count(
            effect => effect.TypeDescription == play.World.NexusTree.HealPersist!.StatusEffect);
    }

    /// <summary>It is made with the building, and the page on which that first takes something may come while the player is at home.</summary>
    [Fact]
    public void TheNexusHasItsMarkerBeforeItTakesAnythingWhichNamesThePage()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(3));
        var nexus = play.All<NexusBuildingController>().Single();
        var marker = Assert.Single(play.PutAt(nexus.Transform.Position - 5 * Vector3.UnitZ).Pass(2).All<NexusConstructionMarker>());
        play.Click(marker.Owner.Down<Button>().Single()).Pass(0.5).Picture("nexus before its page");
        // The world starts at story level 3, and the hint must name level 4, the one at which the
        // nexus first takes something.
        Assert.True(play.Shows("ui_hud_hint_collection_required_player_level".ToLocalized(4)));
    }

    [Fact]
    public void TrapsHitRaidersAndSpareThePlayer()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var (home, health) = (play.Battle.Location, play.Character.Stats.Health.Amount);
        const string RaiderId = "mur_avatar_machine_tripod";
        foreach (var (kind, x) in ((string, float)[])[("spikes", 5), ("snare", 9), ("wire", 13)])
        {
            // The player steps onto the trap, stays for a moment and is then moved away, so the
            // check below covers real contact.
            var trap = home.BuilderWriter.SetBuilding(play.CellAt(x, -9), 0, play.References.Buildings[$"mur_building_trap_{kind}_1"]);
            play.PutAt(trap.Position).Pass(0.5).PutAt(new Vector3(9, 0, -4));
            Assert.Equal((health, false), (play.Character.Stats.Health.Amount, trap.IsBroken));

            // Spawn takes an offset from the player, not a place. With the player at (9, 0, -4), a
            // trap at (5, 0, -9) gives (-4, 0, -5), which lands the raider on it.
            var raider = play.Spawn(RaiderId, trap.Position - play.Character.Position, level: 40).Model;
            play.Until(() => raider.Stats.Health.Amount < raider.Stats.Health.Maximum, 1).Picture("traps");
            // Expected pairs of broken and slowed: spikes (false, false), snare (true, true), wire
            // (false, true).
            Assert.Equal((kind == "snare", kind != "spikes"), (trap.IsBroken, raider.StatusEffects.Effects.Any(IsSlowdown)));
            home.RemoveLocationObject(raider);
        }

        bool IsSlowdown(StatusEffect effect) => effect.TypeDescription == play.References.BuiltinStatusEffectTypes.Slowdown;
    }

    [Fact]
    public void AStrongboxOpensOnceItIsBlownUp()
    {
        using var play = PlaySession.InMidGame(world => world.Give("mur_tools_dynamite_1", 3));
        play.Travel("forest_to_lake");
        // The list is copied first because removing a character changes the collection being
        // walked. Players and pets stay.
        foreach (var view in play.Battle.Characters.Values.Where(view => view.Model is { IsPlayer: false, IsPet: false }).ToList())
            play.Battle.Location.RemoveLocationObject(view.Model);
        var box = play.Nearest<ContainerBuildingController>();
        Assert.False(box.IsUnlocked);
        // The first use sets the charge and doesn't open the box. The player then moves 9 units
        // off and waits for the blast, and only the second use brings up the loot.
        play.StandAt(box).Press(Key.E).Until(() => box.Owner.FindChildrenByName("Dynamite").Any(), 10).Picture("charge");
        play.PutAt(box.Transform.Position + new Vector3(9, 0, 0)).Until(() => box.IsUnlocked, 20).Pass(1);
        Assert.Empty(box.Owner.FindChildrenByName("Dynamite"));
        play.StandAt(box).Picture("blown").Press(Key.E).Until(() => play.TopWindow is LootDialog);
    }

    [Fact]
    public void ATeleportIsRaisedByHandAndUnlocksItsLocation()
    {
        using var play = PlaySession.AtHome().Travel("field_to_forest");

        // The shield of the arrival takes the immortality along when it ends, and a blow would stop the work.
        play.Pass(10).Character.Immortal.SetImmortalAfterTeleportation(true);
        // Read after the journey, so it describes the location where the teleport is to be raised.
        var here = play.World.GlobalMapMovement.GlobalMapLocationDescription;
        Assert.False(play.Player.NavigationMap.IsTeleportationUnlocked(here));
        play.StandAt(play.Nearest<ConstructionBuildingController>()).Press(Key.E);
        play.Until(() => play.All<TeleportBuildingController>().Count == 1, 30).Pass(1).Picture("teleport");
        Assert.True(play.Player.NavigationMap.IsTeleportationUnlocked(here));
        Assert.Equal("teleport", play.Targets.UseTarget?.ControllerTag);
    }

    [Theory]
    [InlineData(false, false, BuilderPutAllHelper.PutResult.Ok)]
    [InlineData(true, false, BuilderPutAllHelper.PutResult.Fail)]
    [InlineData(true, true, BuilderPutAllHelper.PutResult.Broken)]
    public void PutAllLosesNothingAndTellsTheWorstOutcome(bool full, bool broken, BuilderPutAllHelper.PutResult expected)
    {
        const string Rare = "mur_resourse_unique_wood_1";
        var world = TestWorld.EmptyHanded();
        var store = world.Place<ContainerBuildingModel>("mur_building_storage_resourse_unique_1");
        Assert.Equal(BuilderPutAllHelper.PutResult.NothingToPut, BuilderPutAllHelper.VipPutAll(world.Builder));
        // The filter ignores the cell and lets through all of them or none. When full is set, each
        // cell gets a stack of the maximum size, leaving no room for the three pieces given below.
        foreach (var cell in store.Inventories.Cells.Where(_ => full))
            cell.Add(world.NewStack(Rare, world.Item(Rare).MaxAmount));
        store.SetBroken(broken);
        var stored = store.Inventories.StackAmount(Rare);
        world.Give(Rare, 3);

        Assert.Equal(expected, BuilderPutAllHelper.VipPutAll(world.Builder));
        // Nothing may vanish: either all 3 pieces stay in the bag and the store keeps what it had,
        // or the bag ends at 0 and the store at 3.
        Assert.Equal(full ? (3, stored) : (0, 3), (world.Bag.StackAmount(Rare), store.Inventories.StackAmount(Rare)));
    }
}
