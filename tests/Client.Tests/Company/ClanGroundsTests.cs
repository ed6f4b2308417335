/*
 * These tests cover the clan's grounds: placing and raising buildings, their modules and defence
 * posts, and the clans' monument at the fair. Some go the player's way, with keys, clicks and
 * drags, and then wait until the server has accepted the requests. Others hand a ready
 * BuildingState to ClanBuilderMerger before travelling, so that the views are made from it on
 * arrival. Place and Arm hold the longer sequences, and LeaveWhileDragging checks a drag that is
 * cut short.
 */
using System.Numerics;
using Murvel.Client.Company;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Company;
using Murvel.Model.Home;
using Murvel.Platform.Input;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;
using Murvel.Shared.Network.Clans.Building;

namespace Murvel.Client.Tests.Company;

public sealed class ClanGroundsTests
{
    [Fact]
    public void MembersBuildFromWhatTheyBringAndHoldThePosts()
    {
        using var play = PlaySession.InMidGame();
        play.FoundClan().Travel("home_to_clan").Picture("clan-grounds");
        var price = play.ClanBuilding("hq").Description.UpgradeRecipe!.Ingredients;
        play.Give(price);
        // Read after the price was given. The same amounts must be there once the hall stands, so
        // raising it takes nothing from the storage at home.
        var kept = price.Keys.ToDictionary(static id => id, play.Storage.StackAmount);
        play.RaiseClanBuilding("hq");
        Assert.Equal(kept, price.Keys.ToDictionary(static id => id, play.Storage.StackAmount));
        play.StandAt(play.Nearest<BuildingModuleController>()).Press(Key.E).Window<BuildingModuleDialogPanel>();
        play.Picture("clan-module").Game.DialogsManager.CloseAllDialogs();

        Place(play, "watchtower", new BuilderGridPosition(31, 23));
        play.RaiseClanBuilding("watchtower");
        play.StandAt(play.Nearest<DefenceSlotController>()).Press(Key.E).Window<DefenceSlotDialog>();
        play.Picture("clan-post").Click("assignButton");

        // The slot belongs to the model, so it can be watched while the window that assigns the
        // defender is open.
        var slot = play.ClanBuilding("watchtower").DefenceSlots["post_1"];
        play.UntilDone(() => slot.HasCharacter).Pass(1);
        Arm(play, slot);
        // This also closes the window, which the steps after it rely on.
        LeaveWhileDragging(play.Picture("clan-post-held"));
        play.Pass(2).Picture("clan-tower");
        // The defender stands on the grounds as a character of its own, known by the uid of the
        // member who posted it.
        Assert.Contains(play.Battle.Characters.Keys, character => character.MemberUid == play.Game.ClanManager.MyClan!.PlayerUid);
        play.Press(Key.Digit9).Pass(0.5).Picture("clan-list");
        Assert.True(play.Shows("Watchtower"));
        play.Game.DialogsManager.CloseAllDialogs();
    }

    [Fact]
    public void DynamiteSpeedsUpTheMine()
    {
        using var play = PlaySession.InMidGame();
        play.FoundClan().Travel("home_to_clan").RaiseClanBuilding("hq");
        Place(play, "gold_mine", new BuilderGridPosition(31, 23));
        play.RaiseClanBuilding("gold_mine");
        play.Bag.Add(play.NewStack("mur_tools_dynamite_1"));
        // A mine may have several modules, so the one whose bonus raises the gold income is
        // picked.
        play.StandAt(play.Nearest<BuildingModuleController>(static view => view.Module!.ActiveBonus is BoostGoldIncomeBuildingActiveBonusModel));
        play.Press(Key.E).Window<BuildingModuleDialogPanel>();
        // The dynamite has to be accepted by the server before the bonus can be taken for it.
        play.Pass(1).Click("putAllButton").UntilDone(() => !play.Player.RequestStashSystem.IsAnyNotAcceptedRequestStash()).Pass(1);
        play.Click("takeBuffButton").Pass(1).Picture("clan-dynamite").HearClans();

        // Reading the boost after a restart shows that it does not live only in the memory of the
        // running game. Anything above 1 is a gain.
        Assert.True(play.Restart().FoundClan().ClanBuilding("gold_mine").GetGoldBoost() > 1);
    }

    [Fact]
    public void OnlyTheLeaderPlacesBuildingsAndOnlyOnTheGrounds()
    {
        using var play = PlaySession.InMidGame();
        // The ingredients are given first, so that a missing button cannot be put down to an empty
        // bag.
        play.FoundClan().Give(play.References.Buildings["clan_canteen_0"].BuildRecipe!.Ingredients);
        Assert.False(IsOffered());

        play.Travel("home_to_clan");
        Assert.True(IsOffered());

        // Only the role changes here. The player is still on the grounds and still has the
        // ingredients.
        play.World.Player.Clan.PlayerRole = Shared.Data.ClanRole.Member;
        Assert.False(IsOffered());

        bool IsOffered()
        {
            // The list is opened afresh, so it shows the current role and place.
            play.Game.DialogsManager.CloseAllDialogs();
            var rows = play.Open(new DialogContext(ClanBuildingsListDialogController.Id)).Pass(0.5).All<ClanBuildingsListPanelController>();
            // An empty list would have no button either, and would pass for a refusal.
            Assert.NotEmpty(rows);
            return rows.Exists(static row => row.Owner.Down<Button>().Exists(static button => button.Owner.Name == "buildButton"));
        }
    }

    [Fact]
    public void TheBestClansFlyTheirFlagsAtTheFair()
    {
        using var play = PlaySession.InMidGame();
        play.FoundClan("Tea at Four").Travel("home_to_fair");
        var monument = play.Nearest<TopClansMonumentController>();
        // The ladder comes from the server, so the flag can only be looked for once its single
        // record is there.
        play.UntilDone(() => play.Game.LadderManager.TopClansLadderModel is { Records.Count: 1 }).StandAt(monument).Pass(1).Picture("clan-monument");
        // One clan on the ladder, one flag drawn.
        Assert.Equal(1, play.Battle.SpriteRenderController.TextureCount);

        play.Press(Key.E).Window<LadderTopClansDialog>();
        Assert.True(play.Picture("clan-best").Shows("Tea at Four"));
    }

    [Fact]
    public void WhoLosesTheLeadWhileBuildingGetsTheWholeScreenBack()
    {
        using var play = PlaySession.InMidGame();
        play.FoundClan().Travel("home_to_clan").Press(Key.B).Pass(1);
        Assert.Equal(BattleUiState.Builder, play.Battle.BattleUiController.State);

        // No frame passes between this and the checks, so the builder has to close in answer to
        // the change itself.
        play.World.Player.Clan.PlayerRole = Shared.Data.ClanRole.Member;

        Assert.Equal(BattleUiState.Default, play.Battle.BattleUiController.State);
        Assert.False(play.Battle.BuilderController.BuilderMode);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void EveryBuildingHasAViewWithWhatBelongsToIt(int tier)
    {
        using var play = PlaySession.InMidGame();
        play.FoundClan();
        string[] kinds = ["hq", "gold_mine", "watchtower", "power_plant", "canteen"];
        // Three to a row, 7 cells apart, with rows 6 apart, so that they do not overlap: the
        // fifth, at 4, lands on X = 14 + 7 = 21 and Y = 12 + 6 = 18.
        var states = kinds.Select((kind, at) => new BuildingState { Index = $"b{at}", Id = $"clan_{kind}_{tier}", X = 14 + 7 * (at % 3), Y = 12 + 6 * (at / 3) });
        new ClanBuilderMerger(play.ClanGrounds!, play.World).MergeServerState(new() { Buildings = states.ToDictionary(state => state.Index!) });

        play.Travel("home_to_clan").StandAt(play.Nearest<ClanBuildingController>(view => view.ClanBuilding!.Description.SubType == "watchtower"));
        // The second B leaves the builder again, before the mine is visited.
        play.Pass(1).Picture($"clan-buildings-{tier}").Press(Key.B).Pass(1).Picture($"clan-plan-{tier}").Press(Key.B);
        play.StandAt(play.Nearest<ClanBuildingController>(view => view.ClanBuilding!.Description.SubType == "gold_mine")).Pass(1).Picture($"clan-mine-{tier}");

        // Buildings of another tier that stand on the grounds are not counted.
        var views = play.All<ClanBuildingController>().Where(view => view.ClanBuilding!.Description.Tier == tier).ToList();
        Assert.Equal(kinds.Length, views.Count);
        Assert.All(views, view =>
        {
            // A module or post in the description without a place in the view, or the other way
            // round, would make these counts differ.
            Assert.Equal(view.ClanBuilding!.Modules.Count, view.Owner.Down<BuildingModuleController>().Count);
            Assert.Equal(view.ClanBuilding.DefenceSlots.Count, view.Owner.Down<DefenceSlotController>().Count);
        });
    }

    [Fact]
    public void TheWeathercockShowsTheClansDivision()
    {
        using var play = PlaySession.InMidGame();
        play.FoundClan();
        // The building is merged as if the server had sent it, which spares the test the way
        // through placing and raising.
        var cock = new BuildingState { Index = "b", Id = "clan_weathercock_1", X = 31, Y = 23 };
        new ClanBuilderMerger(play.ClanGrounds!, play.World).MergeServerState(new() { Buildings = [new("b", cock)] });
        play.Travel("home_to_clan");

        var view = play.All<DecorationClanDivisionBuildingController>().Single();
        play.PutAt(view.Transform.Position + new Vector3(0, 0, -2)).Pass(1).Picture("clan-weathercock");
        // The names of the active parts come out in the order of the list. Silver, Gold and One
        // have to be hidden, for the cock shows one division and one step within it.
        Assert.Equal(["Bronze", "Two"], ((string[])["Bronze", "Silver", "Gold", "One", "Two"]).Where(part => view.Owner.Find(part)!.ActiveSelf));
    }

    [Fact]
    public void LampsBurnAtNightWhileThePowerHouseIsGuarded()
    {
        using var play = PlaySession.InMidGame();
        play.FoundClan();
        // Dated now, so the guard's fuel has not been used up when the lamps are checked.
        var fuel = new CharacterFuelData { AssignTs = play.Game.TsNow.Now };
        var guard = new CharacterData { MemberUid = play.Game.ClanManager.MyClan!.PlayerUid, Name = "Ann", Fuel = fuel };
        var house = new BuildingState
        {
            Index = "b", Id = "clan_power_plant_1", X = 31, Y = 23, DefenceSlots = { ["post_1"] = new() { Id = "clan_melee", Character = guard } },
        };
        new ClanBuilderMerger(play.ClanGrounds!, play.World).MergeServerState(new() { Buildings = [new("b", house)] });
        play.Travel("home_to_clan").StandAt(play.Nearest<ClanBuildingController>(view => view.ClanBuilding!.Description.SubType == "power_plant"));
        // The hours are visited in turn: noon, night, and noon again to see the lamps go out. Only
        // lights under a DefenceSpotlight count, as others may burn by day.
        Assert.Equal([false, true, false], Array.ConvertAll([12f, 23, 12], hour => play.AtHour(hour).Pass(2).Picture($"clan-lamps-{hour}").All<PointLight>()
            .Exists(light => light.Enabled && light.Owner.Up<DefenceSpotlight>() is not null)));
    }

    /// <summary>By the button in the list of buildings.</summary>
    private static void Place(PlaySession play, string kind, BuilderGridPosition cell)
    {
        // The site is the building with the ending 0: "gold_mine" gives "clan_gold_mine_0". It
        // still has to be raised afterwards, which is left to the caller.
        var site = play.References.Buildings[$"clan_{kind}_0"];
        play.Give(site.BuildRecipe!.Ingredients);
        play.Press(Key.Digit9).Pass(0.5);
        // The rows are told apart by the name they show, so the site's name must be on the screen
        // just as GetName gives it.
        var row = play.All<ClanBuildingsListPanelController>().Find(row => row.Owner.Down<Text>().Exists(text => text.Value == site.GetName()))!;
        play.Click(row.Owner.Down<Button>().Find(static button => button.Owner.Name == "buildButton")!).Pass(1).Press(Key.E).Pass(1);
        // The click moves the draft to the cell, E sets it down, and B leaves the builder so that
        // the player can walk again.
        play.ClickCell(cell).Pass(0.5).Picture($"clan-draft-{kind}").Press(Key.E).Press(Key.B).Pass(1);
    }

    /// <summary>Nothing comes back from a post, so a drag that the closing window ends must give nothing away.</summary>
    private static void LeaveWhileDragging(PlaySession play)
    {
        var armour = play.References.InventoryStacks.Values.First(static item => item.IsArmor).Id;
        play.Bag.Add(play.NewStack(armour));
        // Counted after the armour was added, so the same number must be there when the drag has
        // ended.
        var had = play.Carried(armour);
        // The button stays down, so it is the closing of the dialogs that ends the drag, while the
        // armour hangs over the defender.
        play.Frames(5).Drag(play.CellWith(armour, play.Bag), play.Find("renderTextureImage"), release: false).Game.DialogsManager.CloseAllDialogs();
        // Lets go of the button, or it would still be held in the steps that follow.
        play.Set(MouseButton.Left, down: false);
        Assert.Equal(had, play.Carried(armour));
        Assert.Null(play.TopWindow);
    }

    /// <summary>Drops a weapon on the defender and a meal on the plate, and agrees each time.</summary>
    private static void Arm(PlaySession play, DefenceSlot slot)
    {
        // Armour is passed over, and the slot's own rule decides what fits, so the test does not
        // depend on one weapon.
        var weapon = play.References.InventoryStacks.Values.First(item => !item.IsArmor && DefenceSlotEquipHelper.IsEquipmentValid(slot.Description, item));
        play.Bag.Add(play.NewStack(weapon.Id));
        // The bag must already hold something the slot takes as fuel. First throws if it does not.
        var food = play.Bag.GetAllStacks().First(slot.Fuel.CheckFuel).Id;
        var (weapons, meals) = (play.Carried(weapon.Id), play.Carried(food));
        play.Frames(5).Drag(play.CellWith(weapon.Id, play.Bag), play.Find("renderTextureImage")).Pass(0.5).Click("confirmButton").Pass(0.5);
        play.Drag(play.CellWith(food, play.Bag), play.Find("defenceSlotFuel")).Pass(0.5).Click("confirmButton").Pass(0.5);
        // One weapon has left. Of the meals, those carried and those on the plate must add up to
        // the old number; fuel burns meanwhile, so it is rounded up: from 5, with 3 left and 1.98
        // on the plate, 3 + 2 is 5.
        Assert.Equal((weapons - 1, meals), (play.Carried(weapon.Id), play.Carried(food) + (int)Math.Ceiling(slot.Fuel.GetFuelAmount(play.Game.TsNow.Now))));

        // The server has them too.
        play.UntilDone(() => !play.Player.RequestStashSystem.IsAnyNotAcceptedRequestStash());
        // Looked up by tag in the slot itself, so the weapon has to be in its proper cell and not
        // just gone from the bag.
        Assert.Equal(weapon.Id, slot.EquipInventories.GetStackFromCellWithTag("weapon")?.Id);
    }
}
