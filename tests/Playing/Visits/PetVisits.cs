namespace Murvel.Playing.Visits;

/// <summary>The windows about murvels.</summary>
internal static class PetVisits
{
    private static PetsModel Pets(this PlaySession play) => play.Player.Pets.Pets;

    /// <summary>Gives the player more, if random clicks have recycled them.</summary>
    private static PetModel Pet(this PlaySession play)
    {
        foreach (var preset in play.References.PetsPresets.Values.Take(5 - play.Pets().AllPets.Count))
            play.Pets().AddPetFromReward(preset.Id, topUpOffer: false, "", "");
        return play.Pets().AllPetsList[1];
    }

    [Visit("pet_console")]
    private static void Console(PlaySession play)
    {
        var pet = play.Pet();
        play.Open(new StatsDialogContext(PetConsoleDialog.Id)).Window<PetConsoleDialog>().SelectPet(pet);
    }

    [Visit("pet_console.sorting")]
    private static void Sorting(PlaySession play) =>
        play.Open(new StatsDialogContext(PetConsoleDialog.Id)).Click("openSortPanelButton");

    [Visit("pet_recycle_confirm")]
    private static void RecycleOne(PlaySession play) => play.Game.DialogsManager.Get<PetRecycleConfirmDialog>()!.Show(play.Pet());

    [Visit("gacha_open")]
    private static void Box(PlaySession play)
    {
        var item = play.References.InventoryStacks.Values.First(static item => item.UseBehaviour is LootBoxInventoryItemBehaviourDescription);
        var cell = play.Bag.Cells.FirstOrDefault(cell => cell.Stack?.Id == item.Id) ?? play.Bag.Cells.First(static cell => cell.IsEmpty());
        if (cell.IsEmpty())
            cell.Add(play.NewStack(item.Id, 3));
        item.TryGetLootboxDescription(out var box);
        play.Game.DialogsManager.Get<GachaOpenDialog>()!.Show(new Lootbox(box!, cell, play.World));
    }

    [Visit("gacha_open.rewards")]
    private static void BoxOpened(PlaySession play)
    {
        Box(play);
        play.Pass(0.3).Click("openButton").Pass(4);
    }

    [Visit("gacha_open.egg")]
    private static void Egg(PlaySession play)
    {
        var (pet, egg) = (play.Pet(), play.Player.Pets.PetIncubator.Description.Eggs.Values.First());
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
        play.Pass(3);
    }
}
