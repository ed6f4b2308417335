/*
 * Shows the dialogs about pets: console, leveling, merging, recycling, incubator, codex, mastery
 * and gacha. Pet tops up the collection and hands out a pet by index, and the visits change that
 * pet, then open a window on it. Several visits build on another, calling it first and then
 * clicking or letting more time pass, so a change to Merge, Ascending, Recycling, Incubator, Box
 * or Egg also reaches its followers. Pets, ranks and benches persist in the session.
 */
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Client.Shop;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Pools;

namespace Murvel.Playing.Visits;

/// <summary>The windows about murvels.</summary>
internal static class PetVisits
{
    /// <summary>
    /// Shared so that the ready visit asks for the same kind of bench that Incubator has just
    /// prepared.
    /// </summary>
    private const string Incubator2 = "functional_incubator_2";

    /// <summary>Puts up another, if random clicks have begun to upgrade it.</summary>
    private static WorkbenchBuildingModel Bench(this PlaySession play, string id) =>
        (WorkbenchBuildingModel)play.Provide("mur_building_" + id);

    private static PetsModel Pets(this PlaySession play) => play.Player.Pets.Pets;

    /// <summary>Gives the player more, if random clicks have recycled them.</summary>
    private static PetModel Pet(this PlaySession play, int index = 1)
    {
        // Tops up to five pets if there are enough presets: with 3 owned it adds 2, and with 5 or
        // more Take gets zero or less and yields nothing. Indexes 0 to 4 are therefore the ones to
        // rely on.
        foreach (var preset in play.References.PetsPresets.Values.Take(5 - play.Pets().AllPets.Count))
            play.Pets().AddPetFromReward(preset.Id, topUpOffer: false, "", "");
        return play.Pets().AllPetsList[index];
    }

    [Visit("pet_console")]
    private static void Console(PlaySession play)
    {
        // Fetched before the window opens, so that any pets added are already there when it lists
        // them.
        var pet = play.Pet();
        play.Open(new StatsDialogContext(PetConsoleDialog.Id)).Window<PetConsoleDialog>().SelectPet(pet);
    }

    [Visit("pet_merge.attack")]
    private static void Attack(PlaySession play)
    {
        Merge(play);
        // Takes the last attack icon on display, so Merge has to have opened its window.
        play.Click(play.All<PetAttackIconController>()[^1]);
    }

    [Visit("pet_console.sorting")]
    private static void Sorting(PlaySession play) =>
        play.Open(new StatsDialogContext(PetConsoleDialog.Id)).Click("openSortPanelButton");

    [Visit("pet_recycle_confirm")]
    private static void RecycleOne(PlaySession play) => play.Game.DialogsManager.Get<PetRecycleConfirmDialog>()!.Show(play.Pet());

    [Visit("pet_leveling")]
    private static void Leveling(PlaySession play)
    {
        var pet = play.Pet();
        play.GiveEssence(pet, 9).OpenChamber(PetLevelingDialog.Id, pet);
        // A pet at its level cap is left as it is; the button is clicked only while there is room
        // to level.
        if (!play.Player.Pets.PetLeveling.CheckLevelCapReached(pet, 0))
            play.Click("addEssence");
    }

    [Visit("pet_leveling.capped")]
    private static void Capped(PlaySession play)
    {
        // Uses pet 2, so that the default pet 1 of the leveling visit is not driven to its cap.
        var pet = play.Pet(2);
        // Grants exactly the experience that is missing up to the level capacity.
        pet.GainExperience(play.Player.Pets.PetLeveling.GetExperienceToLevelCapacity(pet));
        play.OpenChamber(PetLevelingDialog.Id, pet);
    }

    [Visit("pet_merge")]
    private static void Merge(PlaySession play)
    {
        var pet = play.Pet(3);
        // Raises the capacity one above the rank, but not past the maximum: rank 3 of 5 gives 4,
        // rank 5 stays 5. The limit visit opens the same window without this step.
        pet.CodexPetModel.SetRankCapacity(Math.Min(pet.Rank + 1, pet.RankMax));
        play.OpenChamber(PetMergeDialog.Id, pet);
    }

    [Visit("pet_merge.limit")]
    private static void MergeLimit(PlaySession play) => play.OpenChamber(PetMergeDialog.Id, play.Pet());

    [Visit("pet_merge_complete")]
    private static void Ascending(PlaySession play)
    {
        var pet = play.Pet(4);
        // Made while the pet still has its old rank; created after SetRank, it would have no
        // earlier rank to start from.
        var change = new PetMergeCompleteDialogContext(pet, null, null);
        // Capacity goes up before the rank that is read from it. The rise is three ranks, or fewer
        // near the maximum.
        pet.CodexPetModel.SetRankCapacity(Math.Min(pet.Rank + 3, pet.RankMax));
        pet.SetRank(pet.CodexPetModel.RankCapacity);
        play.Open(change).Pass(0.6);
    }

    [Visit("pet_merge_complete.revealed")]
    private static void Ascended(PlaySession play)
    {
        Ascending(play);
        // Adds to the 0.6 already passed, so the window is seen 2.0 into its course.
        play.Pass(1.4);
    }

    [Visit("pet_recycling")]
    private static void Recycling(PlaySession play) => play.OpenChamber(PetRecycleDialog.Id, play.Pet()).Click("markForRecycleButton");

    [Visit("pet_recycling.summary")]
    private static void RecyclingSummary(PlaySession play)
    {
        Recycling(play);
        // Both buttons belong to the window that Recycling opened; the clicks go in this order.
        play.Click("addLowRatingButton").Click("confirmationPanelOpenButton");
    }

    [Visit("pet_enclosure_leave")]
    private static void Leave(PlaySession play) => play.Game.DialogsManager.Get<PetEnclosureLeaveDialog>()!.Show(play.Pet());

    /// <summary>
    /// Picks the home house with the most occupants, so the window has pets to show if any live
    /// there.
    /// </summary>
    [Visit("murvel_house")]
    private static void House(PlaySession play) => play.Open(new MurvelHouseDialogContext(
        MurvelHouseDialog.Id,
        play.Player.Pets.PetWorkers.GetHomeHouses().MaxBy(house => play.Player.Pets.PetWorkers.CountOccupants(house.InstanceId)),
        play.Battle.Location));

    [Visit("incubator")]
    private static void Incubator(PlaySession play)
    {
        var building = play.Bench(Incubator2);
        WindowVisit.CloseAll(play.Pass(2)); // A new bench brings an offer.
        var recipe = building.Workbench.Description.Recipes[0];
        // Adds one when fewer than two are carried; it does not fill up to two.
        if (play.Carried(recipe.ResultId) < 2)
            play.Bag.Add(play.NewStack(recipe.ResultId, 1));
        // An egg already in the queue is kept, so a repeated visit does not add another.
        if (building.Workbench.CraftQueue.Count == 0)
            building.Workbench.AddToCraftQueue(play.Battle.Location.Builder.StorageInventories, recipe.Id);
        // Skips a third of the item's time before opening: of 900, 300 pass and 600 remain, so the
        // progress is visibly under way.
        play.Skip(building.Workbench.GetFirstItemRecipeTime() / 3).Open(WorkbenchWindows.CreateContext(building, play.Battle.Location));
    }

    [Visit("incubator.hatchlings")]
    private static void Hatchlings(PlaySession play)
    {
        Incubator(play);
        play.Click("murvelRewardTooltipController");
    }

    [Visit("incubator.ready")]
    private static void EggReady(PlaySession play)
    {
        // The hatch is skipped after Incubator has opened the window, so the window has to follow
        // the change.
        Incubator(play);
        ((IncubatorWorkbench)play.Bench(Incubator2).Workbench)
            .SkipHatch(play.Player, play.Battle.Location.Builder.StorageInventories);
    }

    [Visit("pet_feeder")]
    private static void Feeder(PlaySession play) =>
        play.Open(WorkbenchWindows.CreateContext(play.Bench("workshop_feeder_3"), play.Battle.Location));

    [Visit("avatar_fight_class_info")]
    private static void FightClass(PlaySession play) => play.Game.DialogsManager.Get<AvatarFightClassInfoDialog>()!.Show();

    [Visit("codex_book")]
    private static void Codex(PlaySession play)
    {
        // The first pet is passed over, so this visit does not itself mark its species as
        // explored.
        foreach (var pet in play.Pets().AllPets.Skip(1))
            play.Player.Codex.Pets.EnsureExplored(pet.CodexPetModel.PetDescription);
        play.Game.DialogsManager.Get<CodexBookDialog>()!.Show();
    }

    [Visit("codex_book_info")]
    private static void Species(PlaySession play)
    {
        var record = play.Pet(0).CodexPetModel;
        play.Player.Codex.Pets.EnsureExplored(record.PetDescription);
        // Adds the amount the record names for its next rank, so the species is shown with enough
        // DNA to rank up.
        record.AddDna(record.GetDnaPointsToRankUp());
        play.Game.DialogsManager.Get<CodexBookPetInfoDialog>()!.ShowFromMergeDialog(record.PetDescription);
    }

    /// <summary>
    /// Takes the last species of the codex and, unlike the visit above, does not mark it explored.
    /// </summary>
    [Visit("codex_book_info.unexplored")]
    private static void UnexploredSpecies(PlaySession play) =>
        play.Game.DialogsManager.Get<CodexBookPetInfoDialog>()!.ShowFromMergeDialog(play.References.CodexBook.CodexPets.Values.Last());

    [Visit("mastery_ability_tree")]
    private static void Mastery(PlaySession play) => play.Open(new StatsDialogContext(MasteryAbilityTreeDialog.Id));

    [Visit("mastery_ability_tree.ability")]
    private static void Ability(PlaySession play)
    {
        var (element, abilities) = play.References.MasteringSystem.ElementAbilities.GetAt(0);
        // Level and tokens are set before the tree opens, so that it is built with them. The 40
        // tokens are the common ones of the same element as the ability.
        play.Player.MasteryAbilities.SetAbilityLevel(abilities[0], 4);
        play.Player.MasteryTokens.Add(play.References.MasteringSystem.GetCommonToken(element)!, 40);
        Mastery(play);
        play.Click(play.All<MasteryAbilityTreeAbilityItemController>()[0]);
    }

    /// <summary>
    /// The yield is worked out over all the player's pets, which gives the window several kinds of
    /// reward to list.
    /// </summary>
    [Visit("mastery_token_reward")]
    private static void Tokens(PlaySession play) =>
        play.Game.DialogsManager.Get<MasteryTokenRewardDialog>()!.Show(play.Player.GetRecycleYield(play.Pets().AllPets));

    [Visit("gacha_open")]
    private static void Box(PlaySession play)
    {
        var item =
            play.References.InventoryStacks.Values.First(static item => item.UseBehaviour is LootBoxInventoryItemBehaviourDescription);
        // Prefers a cell that already holds this box, then an empty one; a full bag without the
        // box makes First throw.
        var cell = play.Bag.Cells.FirstOrDefault(cell => cell.Stack?.Id == item.Id) ?? play.Bag.Cells.First(static cell => cell.IsEmpty());
        // Three boxes go in only if the cell is empty; a stack already there is not topped up.
        if (cell.IsEmpty())
            cell.Add(play.NewStack(item.Id, 3));
        item.TryGetLootboxDescription(out var box);
        play.Game.DialogsManager.Get<GachaOpenDialog>()!.Show(new Lootbox(box!, cell, play.World));
    }

    [Visit("gacha_open.rewards")]
    private static void BoxOpened(PlaySession play)
    {
        Box(play);
        // A short time passes before the click so the window can get ready, and a longer one after
        // it for the rewards to appear.
        play.Pass(0.3).Click("openButton").Pass(4);
    }

    [Visit("gacha_open.egg")]
    private static void Egg(PlaySession play)
    {
        var (pet, egg) = (play.Pet(), play.Player.Pets.PetIncubator.Description.Eggs.Values.First());
        // The context is put together by hand, without a box from the bag: one pet, 12 DNA of that
        // pet's species, and the egg's presets.
        play.Game.DialogsManager.Get<GachaOpenDialog>()!.Show(new GachaOpenContext
        {
            PackId = GachaOpenDialog.EggPackId,
            EggSprite = egg.GachaPackRewardSprite,
            Rewards = [GachaOpenRewardItem.SpawnPet(pet), GachaOpenRewardItem.SpawnDna(pet.CodexPetModel.PetDescription, 12)],
            EggPresets = egg.Reward.Items.ConvertAll(static item => item.PetPreset),
        });
        play.Pass(1);
    }

    [Visit("gacha_open.hatched")]
    private static void Hatched(PlaySession play)
    {
        Egg(play);
        // With the 1 that Egg has let pass, this makes 4 in all, late enough to be past the egg.
        play.Pass(3);
    }
}
