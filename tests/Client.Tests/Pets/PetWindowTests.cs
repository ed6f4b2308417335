/*
 * Drives the windows around murvels with clicks, keys and drags, and compares what they show with
 * the models under play.Player. Each test starts its own PlaySession, mostly in mid-game, and
 * usually opens a dialog, acts on its cells or buttons and lets some time or frames pass before it
 * reads the result. The private helpers at the end carry out the longer walks, such as hatching or
 * ranking up, and assert on their way. Some of them rely on the window that the one before has
 * left open, so their order matters.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Client.Places;
using Murvel.Client.Shop;
using Murvel.Client.Tests.Interface;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Pools;
using Murvel.Platform.Ui;
using Murvel.Playing.Visits;
using Murvel.Shared.Data;

namespace Murvel.Client.Tests.Pets;

public sealed class PetWindowTests
{
    /// <summary>
    /// The helpers build on each other: Unlock raises the rank that the species allows,
    /// LevelUpToTheCap brings the murvel to the cap of its present rank and leaves the levelling
    /// window open, and RankUp goes on from there.
    /// </summary>
    [Fact]
    public void AMurvelHatchesGrowsRanksUpAndWorksWhileAnotherIsReleased()
    {
        // A species of a higher rank would hatch at the cap of its first, with no level to gain.
        const string Hatchlings = """
            {
              "context_offers": { "offer_sibling": { "scenes": [] } },
              "pets_egg_rewards": {
                "mur_egg_fire_2": [
                  { "pet_preset_id": "preset_murvel_lizard_1", "weight": 1, "dna_amount_min": 5, "dna_amount_max": 9 },
                  { "pet_preset_id": "preset_murvel_cat_1", "weight": 1, "dna_amount_min": 5, "dna_amount_max": 9 }
                ]
              }
            }
            """;
        // Both species of the egg have the weight 1, so either may hatch and nothing below may
        // count on one of them. The gold has to cover skipping the timer in Hatch as well as the
        // price of the rank.
        using var play = PlaySession.InMidGame(options: new() { Design = Hatchlings }).GiveGold(500);
        var pet = Hatch(play);

        Unlock(play, pet);
        LevelUpToTheCap(play, pet);
        // Read before the rank rises, since the cost is asked for the murvel as it is now. With
        // rank 1, 400 gold and a price of 50, the check below expects rank 2 and 350 gold.
        var (rank, gold, price) = (pet.Rank, play.GoldOnServer, play.Player.Pets.PetsMerge.GetRankUpCost(pet));
        RankUp(play, pet);
        Assert.Equal((rank + 1, gold - price), (pet.Rank, play.GoldOnServer));

        var released = play.Player.Pets.Pets.AllPetsList.First(other => other != pet);
        // The yield is worked out while the murvel still exists, and is compared with the tokens
        // only after the restart.
        var tokens = play.Player.GetRecycleYield([released]);
        play.Press(Key.Escape).Pass(1).Click(play.Hud.PetConsoleHudButton).Window<PetConsoleDialog>();
        play.Click(play.CellOf(released)).Click("recycleButton").Window<PetRecycleConfirmDialog>();
        // The recycle button merely opens the question; until it is confirmed the murvel has to
        // stay in the list.
        Assert.Contains(released, play.Player.Pets.Pets.AllPets);
        play.Click("confirmButton").Press(Key.Escape);

        var worker = AssignWorker(play);
        // Plain values are kept for the comparison, because after the restart the murvels are
        // looked up again by their instance ids.
        var before = (pet.Level, pet.Rank, worker.WorkbenchInstanceId);
        var pets = play.Restart().Player.Pets.Pets;
        Assert.True(pets.TryGetPetByPetInstanceId(pet.PetInstanceId, out var loaded));
        Assert.True(pets.TryGetPetByPetInstanceId(worker.PetInstanceId, out var loadedWorker));
        Assert.Equal(before, (loaded.Level, loaded.Rank, loadedWorker.WorkbenchInstanceId));
        Assert.False(pets.TryGetPetByPetInstanceId(released.PetInstanceId, out _));
        // Kinds of which the player holds none are left out, so that zeros don't upset the
        // comparison with the yield.
        Assert.Equal(tokens.Values, play.Player.MasteryTokens.GetTokens().Values.Where(static amount => amount > 0));
    }

    /// <summary>
    /// Both murvels come from one preset, so nothing but their place in the team tells them apart.
    /// The companion is added first, so an offer in the order of arrival would put it in front and
    /// fail the test.
    /// </summary>
    [Fact]
    public void OfWorkersOfOneSpeedTheFreeOneIsOfferedBeforeTheOneOfTheTeam()
    {
        using var play = PlaySession.InMidGame();
        var (pets, building) = (play.Player.Pets, FindWorkersPlace(play));
        // The preset must know the work of this very workbench, as both murvels have to turn up
        // among the workers offered for it.
        var preset = play.References.PetsPresets.Values.First(preset =>
            preset.ProtoPet.ProtoWorkTasks.Exists(work => work.WorkTask == building.Workbench.Description.WorkTask));
        var (companion, free) = (pets.Pets.AddPetFromTutorialInitial(preset, null), pets.Pets.AddPetFromTutorialInitial(preset, null));
        // ToList makes a copy to walk through, because each removal changes the pocket itself.
        pets.PetPocket.Pocket.ToList().ForEach(pets.PetPocket.TryRemoveFromPocket);
        pets.PetPocket.TrySetInPocketAndCurrentPet(companion);

        play.Open(WorkbenchWindows.CreateContext(building, play.Battle.Location)).Click(play.All<WorkerAssignmentPanelController>()[0]).Pass(0.3);
        var offered = play.All<WorkerAssignmentTooltipItemController>().Select(static row => row.Pet);
        // The tooltip may list other workers too; the filter drops them and keeps the order of
        // these two.
        Assert.Equal([free, companion], offered.Where(pet => pet == free || pet == companion));
    }

    [Fact]
    public void AMurvelIsCalledInThePlayersLanguageUnlessThePlayerNamedIt()
    {
        using var play = PlaySession.InMidGame();
        var (named, other) = (play.Player.Pets.Pets.AllPetsList[0], play.Player.Pets.Pets.AllPetsList[1]);
        var english = other.Name;
        named.Rename("Kipper", updateCount: true);

        // The current language is static and so outlives this session. It is set back to English
        // below, which also shows that an unnamed murvel's name follows the language both ways,
        // while a given name stays.
        Translator.CurrentLanguage = Language.Find("ru")!;
        Assert.Equal(("Kipper", other.SkinDescription.SkinName.ToLocalized()), (named.Name, other.Name));
        Assert.NotEqual(english, other.Name);
        Translator.CurrentLanguage = Language.English;
        Assert.Equal(english, other.Name);
    }

    [Fact]
    public void APremiumMurvelShowsItsRarityToo()
    {
        using var play = PlaySession.InMidGame();
        var pet = play.Player.Pets.Pets.AllPetsList[0];
        // The array is filled before SetPremium is called, so it holds the rarity that the murvel
        // had until then. Rarity.Premium becomes the key "ui_rarity_premium", and the window has
        // to show the texts of both keys.
        var labels = new[] { pet.SkinDescription.GetAvatarView().Rarity, Rarity.Premium }.Select(static rarity => $"ui_rarity_{rarity}".ToLowerInvariant().ToLocalized());
        pet.CharacterModel.Customization.SetPremium();
        play.Open(new StatsDialogContext(PetConsoleDialog.Id)).Click(play.CellOf(pet)).Pass(0.5).Picture("premium_murvel");
        Assert.All(labels, label => Assert.True(play.Shows(label), label));
    }

    [Fact]
    public void EscapeClosesWhatLiesOverTheVaultBeforeTheWindow()
    {
        using var play = PlaySession.InMidGame();
        // Both local functions look at the interface anew on each call, so they can be asked
        // before and after every key.
        bool ShowsOrders() => play.All<PetVaultSortButtonPanelItemController>().Exists(static item => item.Owner.ActiveInTree);
        bool ShowsDetails() => play.Game.UiManager.TooltipsController.Shown is PetDetailsTooltipController;

        play.Open(new StatsDialogContext(PetConsoleDialog.Id)).Click("openSortPanelButton");
        Assert.True(ShowsOrders());
        play.Press(Key.Escape).Pass(0.3).Window<PetConsoleDialog>();
        Assert.False(ShowsOrders());

        play.Click(play.CellOf(play.Player.Pets.Pets.AllPetsList[0])).Pass(0.3);
        Assert.True(ShowsDetails());
        play.Press(Key.Escape).Pass(0.3).Window<PetConsoleDialog>();
        Assert.False(ShowsDetails());

        // The next time it opens without the menu.
        play.Click("openSortPanelButton").Game.DialogsManager.CloseAllDialogs();
        // CloseAllDialogs took the window away while the menu was still open, so this opening
        // would show a menu whose state had been left over.
        play.Pass(0.5).Open(new StatsDialogContext(PetConsoleDialog.Id)).Pass(0.3);
        Assert.False(ShowsOrders());
        // With nothing lying over the vault, a single Escape reaches the window itself.
        play.Press(Key.Escape).Pass(0.5);
        Assert.Null(play.TopWindow);
    }

    /// <summary>
    /// Runs once with the menu opened by its key and once by a click, as the menu must take the
    /// keys to itself either way.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void KeysWorkOnlyTheMenuOfOrdersUntilItCloses(bool byKey)
    {
        using var play = PlaySession.InMidGame();
        var (pets, pocket) = (play.Player.Pets.Pets, play.Player.Pets.PetPocket);
        var free = pets.AllPets.First(static pet => pet is { InPocket: false, IsBoundWithWorkbench: false });
        // The murvel stays selected after Escape has closed its details. Without the menu, the E
        // pressed below would therefore take it along and change the team.
        play.Open(new StatsDialogContext(PetConsoleDialog.Id)).Click(play.CellOf(free)).Pass(0.3).Press(Key.Escape).Pass(0.3);
        // A copy, because the list in the pocket would change together with the team and the
        // comparison would prove nothing.
        var team = pocket.AllPets.ToList();
        bool IsOpen() => play.All<PetVaultSortButtonPanelItemController>().Exists(static item => item.Owner.ActiveInTree);

        _ = byKey ? play.Press(Key.Y) : play.Click("openSortPanelButton");
        play.Pass(0.1).Press(Key.S).Pass(0.1).Press(Key.S).Pass(0.1).Picture("vault_orders").Press(Key.E).Pass(0.3);
        // Two presses of S lead from the entry at index 0 to the one at index 2, and E applies it.
        Assert.Equal(PetListSortExtensions.SortTypes.ElementAt(2), pets.LastSortType);
        Assert.Equal(team, pocket.AllPets);
        // These keys must do nothing while the menu is open: the same window stays on top and the
        // menu stays where it is.
        play.Press(Key.Q).Press(Key.X).Press(Key.Delete).Pass(0.3).Window<PetConsoleDialog>();
        Assert.True(IsOpen());

        // A click on a murvel closes it and opens that one's details, after which the window has its keys again.
        play.Click(play.CellOf(free)).Pass(0.3);
        Assert.False(IsOpen());
        play.Press(Key.Escape).Pass(0.3).Window<PetConsoleDialog>();
        play.Press(Key.E).Pass(0.3);
        Assert.Contains(free, pocket.AllPets);
    }

    [Fact]
    public void TheConsoleSortsAndChangesTheTeam()
    {
        using var play = PlaySession.InMidGame();
        var (pets, pocket) = (play.Player.Pets.Pets, play.Player.Pets.PetPocket);
        play.Open(new StatsDialogContext(PetConsoleDialog.Id)).Click("openSortPanelButton");
        var byName = play.All<PetVaultSortButtonPanelItemController>()[3];
        // The names are compared by character codes and not by the rules of a culture, so the
        // expected order is the same on every machine.
        var names = pets.AllPets.Select(static pet => pet.Name).Order(StringComparer.Ordinal).ToList();
        Assert.Equal(names, Shown(play.Click(byName)).Select(static pet => pet.Name));
        // A second click on the same order turns it round. AsEnumerable is needed because List has
        // a Reverse of its own, which works in place and returns nothing. Comparing names instead
        // of murvels lets namesakes stand in either order.
        Assert.Equal(names.AsEnumerable().Reverse(), Shown(play.Click(byName)).Select(static pet => pet.Name));

        // By keys: the menu closes and opens, and the ring is where the present order stands.
        Assert.Same(byName.Owner, play.Press(Key.Y).Press(Key.Y).Pass(0.1).Stage.Ui.Selected);

        var (first, second) = (pets.AllPetsList[0], pets.AllPetsList[1]);
        play.Click("openSortPanelButton").Drag(play.CellOf(first), play.CellOf(second));
        Assert.Equal([second, first], Shown(play).Take(2));
        Assert.Equal("", pets.LastSortType);

        // Without their workbenches all murvels are free, so a refusal further down can't come
        // from somebody being at work.
        pets.AllPets.ForEach(play.Player.Pets.PetWorkers.ClearBoundWorkbench);
        var leader = pocket.AllPets.Single();
        // Two murvels of one species are needed to show that the team takes just one of them.
        var twins = pets.AllPets.GroupBy(static pet => pet.ProtoPetDescription).First(static kind => kind.Count() > 1).ToList();
        var other = pets.AllPets.First(pet => pet != leader && !twins.Contains(pet));
        // The slots stand in the order of the team: slots[0] belongs to the leader and slots[1] to
        // the first companion.
        var slots = play.All<PocketPetInventoryView>().ConvertAll(static slot => slot.Owner);
        play.DoubleClick(play.CellOf(twins[0])).Pass(0.3).Drag(play.CellOf(twins[1]), slots[2]);
        // The drop on the empty slots[2] was refused, because the twin of the same species was
        // already in the team.
        Assert.Equal([leader, twins[0]], pocket.AllPets);

        // Another takes a place only when the player says so.
        play.Drag(play.CellOf(twins[1]), slots[0]).Pass(0.3).Drag(play.CellOf(twins[1]), slots[1]).Pass(0.3).Click("confirmButton").Pass(0.3);
        // The drop on the leader's slot changed nothing, as the other twin would have stayed in
        // the team. The drop on slots[1] replaces that very twin, so the species still occurs
        // once, and it takes effect after the confirmation.
        Assert.Equal([leader, twins[1]], pocket.AllPets);
        // The other murvel is of another species, so here it is Escape, as the answer to the
        // question, that leaves the leader in place.
        play.Drag(play.CellOf(other), slots[0]).Pass(0.3).Press(Key.Escape).Pass(0.3);
        Assert.Equal([leader, twins[1]], pocket.AllPets);

        play.Click(play.CellOf(twins[1])).Press(Key.E).Frames();
        // For a murvel that is already in the team, the same key that takes others along sends it
        // away.
        Assert.Equal([leader], pocket.AllPets);
    }

    /// <summary>
    /// Away from home the team can't be changed. Both ways of trying, by a drag and by a double
    /// click, must leave it alone and tell the player why.
    /// </summary>
    [Fact]
    public void InAValleyTheTeamStaysAsItIs()
    {
        using var play = PlaySession.InMidGame();
        play.Travel("home_to_field").Pass(1);
        var (pets, pocket) = (play.Player.Pets.Pets, play.Player.Pets.PetPocket);
        var leader = pocket.AllPets.Single();
        var free = pets.AllPets.First(pet => pet != leader && !pet.IsBoundWithWorkbench);
        play.Open(new StatsDialogContext(PetConsoleDialog.Id)).Pass(0.5);

        play.Drag(play.CellOf(free), play.All<PocketPetInventoryView>()[0].Owner).Pass(0.3);
        Assert.Equal([leader], pocket.AllPets);
        AssertToldWhy();

        play.DoubleClick(play.CellOf(free)).Pass(0.3);
        Assert.Equal([leader], pocket.AllPets);
        AssertToldWhy();

        void AssertToldWhy()
        {
            var notes = play.Game.UiManager.NotifyManager;
            Assert.Contains(notes.Owner.Down<Text>(), static text => text.Value == "ui_console_work_unavailable_tooltip_description".ToLocalized());
            // The note is hidden after each check, or the one from the drag could still answer for
            // the double click.
            notes.Hide();
        }
    }

    /// <summary>
    /// The reason stands in a line of the window and also in a tooltip after the key is pressed.
    /// The line gives way while the tooltip is shown and returns when it has gone.
    /// </summary>
    [Fact]
    public void TheReasonWhyNobodyIsTakenAlongIsntShownBelowItsTooltipToo()
    {
        using var play = PlaySession.InMidGame();
        play.Travel("home_to_field").Pass(1);
        var free = play.Player.Pets.Pets.AllPets.First(static pet => !pet.InPocket && !pet.IsBoundWithWorkbench);
        play.Open(new StatsDialogContext(PetConsoleDialog.Id)).Pass(0.5).Click(play.CellOf(free)).Pass(0.3);
        var line = play.Find("refusal");
        Assert.Equal((true, 1f), (line.ActiveInTree, line.Get<CanvasGroup>()!.Alpha));

        play.Press(Key.E).Pass(0.3).Picture("refusal_tooltip");
        Assert.NotNull(play.Game.UiManager.TooltipsController.Shown);
        // The line is hidden through its alpha alone, so the value is read from its CanvasGroup.
        Assert.Equal(0, line.Get<CanvasGroup>()!.Alpha);

        play.Pass(5);
        Assert.Null(play.Game.UiManager.TooltipsController.Shown);
        Assert.Equal(1, line.Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void KeysChooseTheMurvelThatTheyMoveTo()
    {
        using var play = PlaySession.InMidGame();
        var pets = play.Player.Pets.Pets.AllPetsList;
        // All are marked as new to show that choosing by key leaves the mark alone, whereas a
        // click on the cell takes it away.
        pets.ForEach(static pet => pet.SetIsNew(true));
        var window = play.Open(new StatsDialogContext(PetConsoleDialog.Id)).Pass(0.5).Window<PetConsoleDialog>();
        Assert.Null(window.SelectedPet);
        // Nothing is chosen until a key moves the choice. D leads to one murvel and A back to its
        // neighbour, so the two must differ.
        play.Press(Key.D).Frames(2);
        var second = window.SelectedPet;
        play.Press(Key.A).Frames(2).Picture("pet_chosen_by_key");
        Assert.True(second is not null && window.SelectedPet is { } first && first != second);
        Assert.All(pets, static pet => Assert.True(pet.IsNew));
    }

    /// <summary>
    /// The first press of E chooses and the second one acts. What the second does depends on who
    /// was chosen: a member of the team leaves it, anyone else joins.
    /// </summary>
    [Fact]
    public void TheMainKeyChoosesAMurvelAndThenTakesItAlong()
    {
        using var play = PlaySession.InMidGame();
        var window = play.Open(new StatsDialogContext(PetConsoleDialog.Id)).Pass(0.5).Window<PetConsoleDialog>();
        Assert.Null(window.SelectedPet);
        var chosen = play.Press(Key.E).Frames(2).Window<PetConsoleDialog>().SelectedPet;
        Assert.NotNull(chosen);
        // Remembered because the test doesn't know whom the key will choose; the check at the end
        // asks for a change in either direction.
        var came = chosen.InPocket;
        play.Press(Key.E).Pass(0.3);
        // Joining may first raise a question, for instance when somebody would lose a place, and
        // the same key then confirms it.
        if (play.TopWindow is ShowMessageNotifyDialog)
            play.Press(Key.E).Pass(0.3);
        Assert.NotEqual(came, chosen.InPocket);
    }

    /// <summary>
    /// The three chambers share the base PetVaultDialog, which is why the type is checked with
    /// IsAssignableFrom; an exact check would reject the derived dialogs.
    /// </summary>
    [Theory]
    [InlineData(PetMergeDialog.Id)]
    [InlineData(PetLevelingDialog.Id)]
    [InlineData(PetRecycleDialog.Id)]
    public void TheMainKeyChoosesWhoIsToGrowOrLeave(string id)
    {
        using var play = PlaySession.InMidGame().OpenChamber(id).Pass(0.5);
        var window = Assert.IsAssignableFrom<PetVaultDialog>(play.TopWindow);
        Assert.Null(window.SelectedPet);
        play.Picture($"{id}_chooser").Press(Key.E).Pass(0.3).Picture($"{id}_chosen");
        Assert.NotNull(window.SelectedPet);
        // The first press chooses within the window and must not yet carry out its action or lead
        // elsewhere.
        Assert.Same(window, play.TopWindow);
    }

    [Fact]
    public void TheCodexBeginsAtWhoCanRiseAndTheMainKeyOpensTheirPage()
    {
        using var play = PlaySession.InMidGame();
        play.Player.Pets.Pets.AllPetsList[^1].CodexPetModel.AddDna(1000);
        // The model names the species that comes first, since others besides the one just given
        // DNA may be able to rise too.
        var ready = play.Player.Codex.Pets.FindPriorityPet();
        Assert.NotNull(ready);
        play.Click(play.Hud.CodexHudButtonController).Pass(0.5).Picture("codex_opener").Press(Key.E);
        Assert.True(play.Window<CodexBookPetInfoDialog>().CheckCurrent(ready));
    }

    [Fact]
    public void AMurvelIsNewUntilItsCellIsPressed()
    {
        using var play = PlaySession.InMidGame();
        var pets = play.Player.Pets.Pets.AllPetsList;
        pets[^1].SetIsNew(true);
        // Opening the window and closing it again must not count as having seen the murvel.
        play.Open(new StatsDialogContext(PetConsoleDialog.Id)).Pass(0.5).Press(Key.Escape).Pass(0.5);
        Assert.True(pets[^1].IsNew);
        play.Open(new StatsDialogContext(PetConsoleDialog.Id)).Click(play.CellOf(pets[^1])).Pass(0.3);
        Assert.False(pets[^1].IsNew);
    }

    [Fact]
    public void ANewcomerTakesTheSlotAlsoWhileAnotherWaitsInALostOne()
    {
        using var play = PlaySession.InMidGame();
        var (pets, pocket) = (play.Player.Pets.Pets, play.Player.Pets.PetPocket);
        var leader = pocket.AllPets.Single();
        // Workers are left out and each species occurs once, as the team refuses a second of a
        // kind. At least four must remain: three fill the team and others[3] is the newcomer.
        var others = pets.AllPets.Where(pet => !pet.IsWorker && pet.ProtoPetDescription != leader.ProtoPetDescription)
            .DistinctBy(static pet => pet.ProtoPetDescription).ToList();
        Assert.All(others.Take(3), other => Assert.True(pocket.TryAddNewToPocket(other)));
        play.Character.Equip.Cells.Single(static cell => cell.Tag == "pocket_pet_band").Remove();
        // The leader and three others make four, but without the band there are only three slots.
        // One of them therefore waits in a slot that is lost for now and still counts in AllPets.
        Assert.Equal((3, 4), (pocket.Pocket.Count, pocket.AllPets.Count));

        play.Open(new StatsDialogContext(PetConsoleDialog.Id)).Click(play.CellOf(others[3])).Press(Key.E).Window<ShowMessageNotifyDialog>();
        play.Click("confirmButton").Frames();

        // The newcomer takes the leader's slot, and the one who waits keeps the last place instead
        // of being pushed out. As the leader has gone, others[0] becomes the current murvel.
        Assert.Equal([others[3], others[0], others[1], others[2]], pocket.AllPets);
        Assert.Same(others[0], pets.CurrentPet);
    }

    [Fact]
    public void LowGradesAreReleasedTogetherButNoFavourite()
    {
        using var play = PlaySession.InMidGame();
        var pets = play.Player.Pets.Pets;
        pets.AllPets[0].SetFavorite(true);
        // The pattern reads as a grade of A or S, so a favourite is kept whatever its grade. This
        // list is made beforehand, because it is the full set that must be left.
        var kept = pets.AllPets.FindAll(static pet => pet.Favorite || pet.GetRating().Id is "A" or "S");
        var tokens = play.Player.GetRecycleYield(pets.AllPets.Except(kept));

        // The favourite is marked by hand and unmarked again, or it would leave together with the
        // low grades that the next button adds.
        play.OpenChamber(PetRecycleDialog.Id, pets.AllPets[0]).Click("markForRecycleButton").Click("unmarkFromRecycleButton");
        play.Click("addLowRatingButton").Click("confirmationPanelOpenButton").Click("recycleMarked");
        play.Window<MasteryTokenRewardDialog>();
        Assert.Equal(kept, pets.AllPets);
        // The yield was worked out before the release, as the murvels it is based on are gone by
        // now.
        Assert.All(tokens, token => Assert.Equal(token.Value, play.Player.MasteryTokens.GetAmount(token.Key)));
        play.Click("openMasteringTreeDialogButton").Window<MasteryAbilityTreeDialog>();
    }

    [Fact]
    public void TheFeederTakesNoMoreThanFillsIt()
    {
        using var play = PlaySession.InMidGame();
        var (pets, building) = (play.Player.Pets.Pets, play.WorkbenchOf<PetFeederWorkbench>());
        var (feeder, storage) = ((PetFeederWorkbench)building.Workbench, play.Battle.Location.Builder.StorageInventories);
        Use<PetFeederPanel>(play, building);
        var food = play.References.InventoryStacks[play.All<ResearchItemsController>()[0].SelectedRecipe!.ResultId];
        var value = food.Stats["pet_hunger"].Default;
        play.Bag.Add(play.NewStack(food.Id, 10));
        // Leaves room for two and a half portions. With a maximum of 100 and portions of 10, the
        // feeder is set to 75 whatever it held before, as the present amount is subtracted.
        pets.AddPetFood(feeder.GetMaxFoodAmount() - 2.5 * value - pets.FoodAmount);
        var stock = storage.StackAmount(food.Id);

        Assert.Equal(0, GainedAlpha());
        play.Click("add20Button").Click("addButton").Pass(0.3).Picture("feeder");
        Assert.InRange(GainedAlpha(), 0.5f, 1);
        // Of the twenty asked for three are taken: after two the feeder is at 95, the third brings
        // it to 105, and then it counts as full. The click on addButton that follows must take
        // nothing more.
        Assert.Equal(stock - 3, storage.StackAmount(food.Id));
        Assert.InRange(pets.FoodAmount, feeder.GetMaxFoodAmount(), feeder.GetMaxFoodAmount() + value);

        play.Pass(3);
        // The sign of the increase fades by itself some time after the last portion.
        Assert.Equal(0, GainedAlpha());
        WindowVisit.CloseAll(play);
        var full = pets.FoodAmount;
        // Without a building and a location the panel still opens, but its button must not add
        // food; the amounts are compared to one decimal.
        play.Open(new PetDialogContext(PetFeederPanel.Id, building: null, location: null)).Window<PetFeederPanel>();
        Assert.Equal(full, play.Click("addButton").Pass(0.3).Picture("no_feeder").Player.Pets.Pets.FoodAmount, 1);

        float GainedAlpha() => play.Find("increase").Get<CanvasGroup>()!.Alpha;
    }

    [Fact]
    public void WhoeverPressesOnceMoreAfterTheLastBerryBuysNothing()
    {
        using var play = PlaySession.InMidGame();
        var (pets, building) = (play.Player.Pets.Pets, play.WorkbenchOf<PetFeederWorkbench>());
        // A negative amount empties the feeder, so that there is room for all the berries.
        pets.AddPetFood(-pets.FoodAmount);
        Use<PetFeederPanel>(play, building);
        var food = play.All<ResearchItemsController>()[0].SelectedRecipe!.ResultId;
        // The storage is cleared first, so that the three berries added next are the whole stock
        // and a single press uses them up.
        play.Storage.RemoveStackAmount(food, play.Storage.StackAmount(food), allowPayFromInbox: false);
        play.Bag.Add(play.NewStack(food, 3));

        // The spot on the screen is kept instead of the button, because after the last berry an
        // offer to buy more appears there. A click by name would go to another control than a
        // player pressing the same spot again. The frames let the layout settle before it is
        // measured.
        var place = ((Rect)play.Frames(3).Find("add20Button").Transform).ScreenArea().Center;
        play.Click(place).Pass(0.5).Picture("feeder_offer");
        Assert.Equal((0, true), (play.Storage.StackAmount(food), play.All<InAppPayButtonFeeder>()[0].Owner.ActiveInTree));
        play.Click(place).Pass(0.5);
        // The second press has landed on the offer, and if it had counted, another window would
        // lie on top.
        Assert.IsType<PetFeederPanel>(play.TopWindow);
    }

    [Fact]
    public void AWoundedMurvelIsGivenNoEssence()
    {
        using var play = PlaySession.InMidGame();
        // A murvel already at its cap would refuse essence for that reason, and the wound would
        // prove nothing.
        var pet = play.Player.Pets.Pets.AllPetsList.First(one => !play.Player.Pets.PetLeveling.CheckLevelCapReached(one, 0));
        pet.CharacterModel.States.Wounded.Activate();
        // The parts are evaluated from left to right: the level is read first, then the chamber is
        // opened, since the held amount can be read only from its panel.
        var (level, held) = (pet.Level, HeldEssence(play.GiveEssence(pet, 2).OpenChamber(PetLevelingDialog.Id, pet)));

        Assert.Equal(held, HeldEssence(play.Click("autofillButton").Click("levelUpButton")));
        Assert.Equal(level, pet.Level);
    }

    [Fact]
    public void ACatchFillsOrEmptiesItsRingAndTheMurvelLeadsToTheConsole()
    {
        using var play = PlaySession.InMidGame().InTheOpen();
        var (pets, catching) = (play.Player.Pets.Pets, play.Player.Pets.CatchSystem);
        var (wild, count) = (play.Spawn("mur_avatar_murvel_01_lizard_1", 2 * Vector3.UnitX, 1), pets.AllPets.Count);
        // A catch may fail by chance, so it is tried up to twelve times. If all fail there is no
        // card afterwards, and Single below ends the test.
        for (var tries = 0; tries < 12 && pets.AllPets.Count == count; tries++)
        {
            // Leaves one point of health: of 250 it takes 249. It is repeated on each try, as the
            // health may have changed since the last.
            wild.Model.Hurt((int)wild.Model.Stats.Health.Amount - 1);
            play.Pass(0.5).Battle.BattleUiController.ShowHudNotify("careful", BattleUiNotifyHudType.Warning);
            play.Frames(2);
            // The height of the message before the throw; once the ring is there, the message must
            // stand elsewhere and still be the only one.
            var lowered = ((Rect)play.Hud.NotifyHud.Transform).ScreenArea().Max.Y;
            play.Press(Key.V).Until(() => catching.IsCatchProcessing);
            play.Pass(0.3).Picture("catch_ring");
            Assert.Equal(["careful"], play.Hud.NotifyHud.ShownMessages);
            Assert.True(((Rect)play.Hud.NotifyHud.Transform).ScreenArea().Max.Y > lowered);

            // It goes with the HUD, and comes back with it while the catch lasts.
            var ring = play.BattleUi.CatchProcessWidget.Get<CanvasGroup>()!;
            play.Battle.BattleUiController.SetCutsceneEnabledUi(false);
            Assert.Equal(0, ring.Alpha);
            play.Battle.BattleUiController.SetCutsceneEnabledUi(true);
            Assert.Equal(1, ring.Alpha);
            List<string> shown = [];
            play.Until(() =>
            {
                // A chance is noted when it differs from the last one noted, so "10%", "10%",
                // "12%" gives two entries. On the empty list LastOrDefault gives null, and the
                // first chance is taken.
                if (ChanceIn(play.BattleUi.CatchProcessWidget) is { } chance && chance != shown.LastOrDefault())
                    shown.Add(chance);
                // The catch ends before its ring does, so the wait goes on until the texts are
                // gone too. Otherwise the last percentage, which is checked below, could be
                // missed.
                return !catching.IsCatchProcessing && !play.BattleUi.CatchProcessWidget.Owner.Down<Text>().Any();
            });
            Assert.True(shown.Count > 5);
            Assert.Equal(pets.AllPets.Count > count ? "100%" : "0%", shown[^1]);
        }

        var card = play.Pass(0.6).Picture("caught").All<CatchPetNotificationController>().Single();
        play.Click(card);
        Assert.Same(pets.AllPets[^1], play.Window<PetConsoleDialog>().SelectedPet);
        Assert.Empty(play.BattleUi.CatchProcessWidget.Owner.Down<Text>());
        // The time of the card doesn't run out beneath the window: after five more it is still
        // there when the dialogs are closed, and goes after another five in the open.
        Assert.Single(play.Pass(5).Press(Key.Escape).Until(() => !play.Game.DialogsManager.HasDialogs).Frames(1).All<CatchPetNotificationController>());
        Assert.Empty(play.Pass(5).All<CatchPetNotificationController>());
    }

    [Fact]
    public void ARaiderIsShownAsProtectedAndWithoutAChance()
    {
        using var play = PlaySession.InMidGame().InTheOpen();
        var wild = play.Spawn("mur_avatar_murvel_01_lizard_1", 4 * Vector3.UnitX).Model;
        wild.SetCatchImmune(true);
        // One point of health is left, so that the missing chance can't be put down to a murvel
        // that is still too healthy.
        wild.Hurt((int)wild.Stats.Health.Amount - 1);
        var shown = Assert.Single(play.Pass(0.5).All<CatchChanceView>(), static view => view.Owner.ActiveInTree);
        // There must be exactly one visible text, which rules out a percentage beside the word of
        // protection.
        var text = Assert.Single(shown.Owner.Down<Text>(), static text => text.Owner.ActiveInTree);
        Assert.Equal("ui_hud_murvel_catch_status_protected_error".ToLocalized(), text.Value);
    }

    [Fact]
    public void AMurvelFitsIntoItsPictureTheFirstTimeToo()
    {
        using var play = PlaySession.AtHome();
        play.Player.Pets.Pets.AddPetFromReward("preset_murvel_lizard_1", topUpOffer: false, "", "");
        // Look leaves the window at its end, so the second call opens it afresh, and the camera
        // must stand as far away as it did the first time.
        var first = Look();
        Assert.Equal(first.Z, Look().Z, 0.01f);

        Vector3 Look()
        {
            play.Pass(0.5).OpenChamber(PetLevelingDialog.Id, play.Player.Pets.Pets.AllPets[0]).Pass(0.5).Picture("pet_first");
            // Several of these controllers may exist at once, so the one inside the top window is
            // picked.
            var camera = play.All<Pet3dController>().First(one => one.Owner.IsWithin(play.TopWindow!.Owner)).UI3DSceneController.Camera;
            var place = camera.Transform.LocalPosition;
            play.Press(Key.Escape).UntilPlaying();
            return place;
        }
    }

    [Fact]
    public void ACompanionIsNamedOnce()
    {
        using var play = PlaySession.InMidGame();
        var pet = play.Player.Pets.PetPocket.AllPets[0];
        pet.Rename("Nimbus", updateCount: false);
        for (var presses = 0; presses < 3; presses++)
        {
            play.Click(play.All<PocketPetHudButtonController>()[0]).Pass(3);
            // Each press calls the companion or sends it away. Its name stands once while it is
            // there and not at all while it is away, so a label left behind or doubled is noticed.
            Assert.Equal(pet.IsSpawnedPet ? 1 : 0, play.All<Text>().Count(static text => text.Value == "Nimbus"));
        }

        // After the restart the companion may be out or not, so either count will do, but not two.
        Assert.InRange(play.Restart().Pass(3).All<Text>().Count(static text => text.Value == "Nimbus"), 0, 1);
    }

    /// <summary>
    /// Gives the first text that ends in a percent sign, such as "45%", or null when the view has
    /// none at the moment.
    /// </summary>
    private static string? ChanceIn(Component view) => view.Owner.Down<Text>().Find(static text => text.Value.EndsWith('%'))?.Value;

    /// <summary>
    /// Lists the murvels in the order of their cells. OfType drops cells without a model, and the
    /// query runs when it is enumerated, after any click passed in as the argument.
    /// </summary>
    private static IEnumerable<PetModel> Shown(PlaySession play) =>
        play.All<PetVaultCellController>().Select(static cell => cell.Model).OfType<PetModel>();

    /// <summary>
    /// Needs the levelling window to be open, because the amount is read from its first panel. A
    /// click passed in as the argument is done before the reading.
    /// </summary>
    private static int HeldEssence(PlaySession play) => play.All<PetLevelUpPanelStackItemPanelController>()[0].HeldAmount;

    /// <summary>
    /// Walks up to the building and presses the main key, as a player would, and then expects the
    /// window T.
    /// </summary>
    private static void Use<T>(PlaySession play, BuildingModel building) where T : DialogController =>
        play.StandAt(play.Battle.BuilderController.GetBuildingController(building)!).Press(Key.E).Window<T>();

    /// <summary>
    /// Puts the egg of the incubator's first recipe into the bag, hatches it with a paid skip and
    /// follows the opening to its end. The session needs enough gold beforehand, and it ends
    /// outside the windows.
    /// </summary>
    private static PetModel Hatch(PlaySession play)
    {
        var (building, pets) = (play.WorkbenchOf<IncubatorWorkbench>(), play.Player.Pets.Pets);
        // A new murvel is added at the end of the list, so the former count is its index: with
        // five murvels before, it is AllPets[5].
        var (count, gold) = (pets.AllPets.Count, play.GoldOnServer);
        var egg = play.References.InventoryStacks[building.Workbench.Description.Recipes[0].ResultId];
        play.Bag.Add(play.NewStack(egg.Id, 1));
        Use<IncubatorDialog>(play, building);
        // D moves to another recipe, and A has to bring the choice back before V is pressed, as
        // the bag was given the egg of the first one.
        Assert.NotEqual(building.Workbench.Description.Recipes[0].Id, play.Press(Key.D).Frames(2).Window<IncubatorDialog>().GetSelectedRecipeId());
        play.Press(Key.A).Frames(2).Press(Key.V).Pass(1).Press(Key.V).Pass(0.3);
        Assert.True(play.Shows("ui_incubator_hint_proccess_active".ToLocalized()));
        play.Click("skipTimerButton").Until(building.Workbench.HasOutput).Pass(0.5);
        Assert.Equal(gold - ((ShopV2CoinPaymentDescription)play.References.ShopV2Packs["pack_hatch_skip_short"].Payment).Coins, play.GoldOnServer);

        play.Press(Key.E).Window<GachaOpenDialog>();
        // The murvel is already in the player's list while the opening still plays, so the strip
        // can be checked against it.
        var pet = pets.AllPets[count];
        Assert.Same(play.Stage.Assets.GetSprite(egg.PetEggDescription!.GachaPackRewardSprite), play.Find("packImage").Get<Image>()!.Sprite);
        play.Pass(2);
        // The strip needs this time to come to rest; what stands in its middle must then be the
        // skin of the murvel that the player really got.
        Assert.Same(pet.SkinDescription, play.All<GachaStrip>()[0].Centered!.Skin);
        Assert.True(play.Pass(1).Picture("hatched").Pass(1).Shows(pet.Name));
        Assert.Equal(building.Workbench.Description.Recipes[0].Id, play.Press(Key.E).Window<IncubatorDialog>().GetSelectedRecipeId());
        play.Press(Key.Escape).Pass(1);
        return pet;
    }

    /// <summary>The book opens at the species that can rise.</summary>
    private static void Unlock(PlaySession play, PetModel pet)
    {
        var record = pet.CodexPetModel;
        record.AddDna(1000);
        play.Click(play.Hud.CodexHudButtonController).Window<CodexBookDialog>();
        play.Click(play.All<CodexBookItemController>().Single(card => card.CodexRecord == record.PetDescription))
            .Window<CodexBookPetInfoDialog>();
        // RankUp later needs a species that allows more than the present rank. For a murvel of
        // rank 1 and a capacity of 0, the first press unlocks to 1 and the second raises it to 2,
        // which ends the loop. The second condition ends it also when the species can rise no
        // further, instead of pressing for ever.
        while (record.RankCapacity <= pet.Rank && (record.CheckUnlock() || record.CheckRankUp()))
            play.Press(Key.E).Pass(0.4).Picture("codex_rank");
        play.Press(Key.Escape).Window<CodexBookDialog>();
        play.Press(Key.Escape).Pass(1);
    }

    private static void LevelUpToTheCap(PlaySession play, PetModel pet)
    {
        var leveling = play.Player.Pets.PetLeveling;
        var perItem = leveling.GetExperienceStackExperienceAmount(pet.AvatarDescription.Element);
        // Rounded up, because a part of an item can't be spent: 250 experience at 100 an item
        // needs three. Two more are given on top, to show that filling up stops at the cap.
        var needed = (int)Math.Ceiling(leveling.GetExperienceToLevelCapacity(pet) / perItem);
        Use<PetMergeDialog>(play.GiveEssence(pet, needed + 2), play.Battle.Location.Buildings.Get("merger")[0]);
        play.Press(Key.X).Window<PetLevelingDialog>();
        var held = HeldEssence(play.Click(play.CellOf(pet)));
        // One item is added by hand first, so autofill has to count it in and add just the rest;
        // the sum spent is checked against needed.
        play.Click("addEssence").Click("autofillButton").Press(Key.E).Pass(0.3).Picture("levelled");
        Assert.Equal(leveling.GetMaxLevelForCurrentRank(pet), pet.Level);
        Assert.Equal(held - needed, HeldEssence(play));
    }

    /// <summary>
    /// Begins in the levelling window that LevelUpToTheCap leaves open. The chosen murvel has to
    /// stay the same on the way to the merge window and after the purchase.
    /// </summary>
    private static void RankUp(PlaySession play, PetModel pet)
    {
        Assert.Same(pet, play.Click("toRankUpDialog").Window<PetMergeDialog>().SelectedPet);
        Assert.Contains(play.All<PetDetailsView>().SelectMany(card => card.Owner.Down<Image>()), mark => mark.Owner.Name == "upgradePanel");
        play.BuyRank().Window<PetMergeCompleteDialog>();
        Assert.Same(pet, play.Pass(2).Press(Key.E).Window<PetMergeDialog>().SelectedPet);
    }

    /// <summary>
    /// Finds a workbench that shows the panel for workers, has no dialog of its own besides the
    /// crafting one, and has a worker bound to it. First throws when the place has none.
    /// </summary>
    private static WorkbenchBuildingModel FindWorkersPlace(PlaySession play) =>
        play.Battle.Location.Buildings.Get<WorkbenchBuildingModel>().First(building =>
            building is { Description.HideWorkerAssignmentPanel: false, Workbench.DialogId: null or CraftDialog.Id }
                && play.Player.Pets.PetWorkers.GetBoundPet(building) is not null);

    private static PetModel AssignWorker(PlaySession play)
    {
        var workers = play.Player.Pets.PetWorkers;
        var building = FindWorkersPlace(play);
        // The place is emptied first, so that the worker found at the end can have come only
        // through the tooltip.
        workers.ClearBoundWorkbench(workers.GetBoundPet(building)!);
        play.Open(WorkbenchWindows.CreateContext(building, play.Battle.Location)).Click(play.All<WorkerAssignmentPanelController>()[0])
            .Pass(0.3).Picture("workers");
        // If the workbench filled itself on opening, the click below would seem to work without
        // doing anything, so the walk stops here.
        if (workers.GetBoundPet(building) is not null)
            throw new PlayException("The workbench has taken a worker by itself.");
        // The last button of the first row is the one that assigns its murvel.
        play.Click(play.All<WorkerAssignmentTooltipItemController>()[0].Owner.Down<Button>()[^1]).Frames(2);
        return workers.GetBoundPet(building)!;
    }
}
