/*
 * Plays small decisions in windows from start to end, within a session that begins in the middle
 * of a game. A test opens a window or panel, clicks through the session's helpers, lets time pass
 * where windows need it, and then checks the model behind the window and not only what is shown.
 * Each test makes its own session and disposes it, so changes to pets, bags and mounts don't carry
 * over.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Pets;
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

/// <summary>Small choices within windows.</summary>
public sealed class ChoiceTests
{
    [Fact]
    public void AnItemsTargetIsThePlayerOrAPocketPet()
    {
        using var play = PlaySession.InMidGame();
        var (backpack, pocket) = (play.OpenBackpack().Game.DialogsManager.FullscreenDialogHost!.BackpackPanel, play.Player.Pets.PetPocket);
        List<CharacterModel> chosen = [];

        backpack.SwitchUsePetCellsPanel(chosen.Add);
        play.Frames(2).Click(play.All<UsePocketPetItemView>()[0]).Click(play.All<UsePlayerItemView>().Single());
        // The pet was clicked first and the player second, and the same callback receives both in
        // that order.
        Assert.Equal([pocket.AllPets[0].CharacterModel, play.Character], chosen);

        // Selecting another cell has to take the open chooser away without a choice being made.
        play.Game.UiManager.InventoryViewModel.SetSelected(play.Bag.Cells.Last(static cell => !cell.IsEmpty()));
        Assert.Empty(play.Frames().All<UseTargetChooser>());

        // The list is copied first because removing pets changes the collection that is being
        // walked.
        pocket.AllPets.ToList().ForEach(pocket.TryRemoveFromPocket);
        backpack.SwitchUsePetCellsPanel(chosen.Add);
        // With an empty pocket there is nothing to choose, so the player is reported at once and
        // no chooser appears.
        Assert.Equal((3, play.Character), (chosen.Count, chosen[^1]));
        Assert.Empty(play.All<UseTargetChooser>());
    }

    [Fact]
    public void AResidentIsTakenOffItsWorkPutBackAndTakenAlong()
    {
        using var play = PlaySession.InMidGame();
        var workers = play.Player.Pets.PetWorkers;
        var pet = workers.WorkersList.First(static worker => worker.IsBoundWithWorkbench);
        // The bench is remembered here because the pet is about to lose its link to it, and must
        // later get back to the same one.
        var bench = pet.WorkbenchInstanceId;
        play.Open(new MurvelHouseDialogContext(MurvelHouseDialog.Id, workers.GetWorkerHouseBuilding(pet), play.Battle.Location));

        // One button does both: the first click releases the pet from its bench, the second puts
        // it back.
        play.Click(play.All<PetConsoleWorkerCell>().Single(cell => cell.Model == pet)).Pass(0.4).Picture("resident").Click("workerButton");
        Assert.False(pet.IsBoundWithWorkbench);
        play.Pass(0.4).Picture("resident_off").Click("workerButton");
        Assert.Equal(bench, pet.WorkbenchInstanceId);

        // Taking the pet along asks first. Enter accepts, and only then is the pet in the pocket
        // and free of its bench.
        play.Click("takeButton").Window<ShowMessageNotifyDialog>();
        play.Press(Key.Enter).Pass(0.4);
        Assert.Equal((true, false), (pet.InPocket, pet.IsBoundWithWorkbench));

        // A second pet with the same prototype is added and shown, so that the take button has a
        // reason to refuse it.
        var twin = play.Player.Pets.Pets.AddPetFromTutorialInitial(
            play.References.PetsPresets.Values.First(preset => preset.ProtoPet == pet.ProtoPetDescription), null);
        play.All<ResidentPanel>().Single().Show(twin);
        Assert.Equal("One is with you already", Assert.IsType<TooltipModel>(play.All<TakePetButtonController>().Single().GetTooltipModel()).Caption);
    }

    [Fact]
    public void APricedQuestionIsAnsweredOnce()
    {
        using var play = PlaySession.InMidGame();
        List<bool> answers = [];
        // Each way out is tried on a freshly shown question. Only the confirm button gives true,
        // while cancel and Escape both give false.
        foreach (var answer in (Action[])[() => play.Click("confirmButton"), () => play.Click("cancelButton"), () => play.Press(Key.Escape)])
        {
            play.Game.DialogsManager.Get<ConfirmResetDialog>()!.Show("ui_buy_energy_dialog_question", 20, answers.Add);
            play.Window<ConfirmResetDialog>();
            answer();
            Assert.Null(play.Pass(0.4).TopWindow);
        }

        // Three questions must give exactly three answers. A callback that ran again on closing
        // would add a fourth.
        Assert.Equal([true, false, false], answers);
    }

    [Fact]
    public void ADoubleClickLoadsAMount()
    {
        using var play = PlaySession.InMidGame();
        var mount = play.Player.Transport;
        // The mount gets an inventory first, so that it has somewhere to put the stack.
        mount.Inventories.AddInventory(null, play.Bag.InventoryParts[0].Description);
        var cell = play.Bag.Cells.First(static cell => cell.Stack is { } stack && !stack.GetDescription().IsQuestItem);
        // Id and amount are read before the double click, which empties the cell and so loses
        // both.
        var (id, amount) = (cell.Stack!.Id, cell.Stack.GetAmount());

        // The house's window shows the backpack and has no rules of its own for it.
        play.Open(new MurvelHouseDialogContext(MurvelHouseDialog.Id, play.Player.Pets.PetWorkers.GetHomeHouses().First(), play.Place));
        // The handler must exist while the click happens, and is disposed straight after it.
        var handler = new TransportDragDropHandler(play.Game, mount);
        play.DoubleClick(play.ViewOf(cell));
        handler.Dispose();

        Assert.Equal((true, amount), (cell.IsEmpty(), mount.Inventories.StackAmount(id)));
    }

    [Fact]
    public void AnUpgradeListsOnlyWhatItChanges()
    {
        using var play = PlaySession.InMidGame();
        // The real dialog is opened only to get at its list, which is then filled with made-up
        // rows.
        UpgradeBuildingButtonController.OpenUpgradeDialog(play.Game, play.Provide("mur_building_workshop_healworkbench_2"), play.Place);
        var list = play.Window<CollectionUpgradeDialog>().Owner.Down<BonusDescriptionsListController>(inactive: true).Single();

        // The new values come first and the old ones second. Health is 10 in both and drops out,
        // so only power is listed, from 3 to 5.
        list.Setup(Rows(health: 10, power: 5), Rows(health: 10, power: 3), isUpgrade: true);
        Assert.Equal(["3", "→", "5"], Values());
        // A bonus that is missing from the old values counts as having been 0.
        list.Setup(Rows(health: 10, power: 5), [], isUpgrade: true);
        Assert.Equal(["0", "→", "10", "0", "→", "5"], Values());
        // When nothing differs, the whole list is hidden instead of being left empty.
        list.Setup(Rows(health: 10, power: 5), Rows(health: 10, power: 5), isUpgrade: true);
        Assert.False(list.Owner.ActiveSelf);

        // The first text of each row is skipped, which leaves the old value, the arrow and the new
        // value.
        IEnumerable<string> Values() =>
            list.Owner.Down<BonusDescriptionItemController>().SelectMany(static row => row.Owner.Down<Text>().Skip(1))
                .Select(static text => text.Value);

        List<ITooltipProperty> Rows(int health, int power)
        {
            var rows = new TooltipPropertyList(play.World);
            rows.Add("pet_stats_health", health);
            rows.Add("power", power);
            return rows.Values;
        }
    }
}
