/*
 * Checks that gold and goods stay in step when the connection fails during a purchase. The main
 * test sets up a rank or a mastery level to buy, gives the player exactly its price, disturbs the
 * network in the way Line names, and compares the server's gold and the goods afterwards. The
 * other test does the same for skipping an egg's timer. The Prepare methods must run before the
 * goods are counted, because they change levels and limits.
 */
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Platform.Input;

namespace Murvel.Client.Tests.Pets;

public sealed class PetPurchaseTests
{
    public enum Line
    {
        Good,
        /// <summary>
        /// The request never gets through, so the gold must stay and no goods may come.
        /// </summary>
        Away,
        /// <summary>
        /// Only the first reply about spending is lost, so a repeated request gets its answer.
        /// </summary>
        LosesOneReply,
        /// <summary>
        /// The server takes the gold but the game never hears of it, until the network is mended
        /// and the purchase tried again.
        /// </summary>
        LosesAllReplies,
    }

    /// <summary>The player has exactly the price, so nothing is left for a second look at the gold.</summary>
    [Theory]
    [InlineData(Line.Good, false)]
    [InlineData(Line.Away, false)]
    [InlineData(Line.LosesAllReplies, false)]
    [InlineData(Line.LosesOneReply, true)]
    [InlineData(Line.LosesAllReplies, true)]
    public void ThePlayerEndsWithTheGoldOrTheGoods(Line line, bool isMastery)
    {
        using var play = PlaySession.InMidGame();
        var price = isMastery ? PrepareMastery(play) : PrepareRank(play);
        var (before, lost) = (Goods(play, isMastery), 0);
        // Sets the balance to the price from either side: with a price of 100 and 250 on the
        // server, it gives -150.
        play.GiveGold(price - play.GoldOnServer);
        foreach (var error in (string[])["The reply was lost", "The network is down", "/save failed"])
            play.ExpectError(error);
        play.Network.IsDown = line == Line.Away;
        // Only spending requests are touched. The counter rises only in the one-reply case, so the
        // first such request loses its reply and the second, seeing 1, does not.
        play.Network.LosesReply = request =>
            request.Contains("spend_money") && (line == Line.LosesAllReplies || (line == Line.LosesOneReply && lost++ == 0));

        Buy(play, isMastery);
        (play.Network.IsDown, play.Network.LosesReply) = (false, null);
        if (line == Line.LosesAllReplies)
        {
            Assert.True(play.Shows("ui_payment_unconfirmed_title".ToLocalized()));
            // The gold is already gone on the server after the restart, so the second purchase
            // must deliver without a new payment.
            Assert.Equal(0, play.Restart().Pass(1).World.ServerWallets.GoldAmount);
            Buy(play, isMastery);
        }

        // Either both sides are untouched or the price is gone and the goods are up by exactly
        // one. Nothing in between passes.
        Assert.Equal(line == Line.Away ? (price, before) : (0, before + 1), (play.GoldOnServer, Goods(play, isMastery)));
    }

    [Fact]
    public void ASkipThatTookTheLastGoldStillHatchesTheEgg()
    {
        using var play = PlaySession.InMidGame();
        var building = play.WorkbenchOf<IncubatorWorkbench>();
        // Leaves exactly 2 gold, all of which the skip below uses up.
        play.GiveGold(2 - play.GoldOnServer).Open(WorkbenchWindows.CreateContext(building, play.Place)).Pass(0.4);
        // The smaller eggs hatch before the game has given up on the reply.
        play.Click(play.All<EggCellController>().Single(static cell => cell.RecipeDescription.ResultId == "mur_egg_water_3")).Press(Key.V).Pass(1);
        play.ExpectError("The reply was lost");
        play.Network.LosesReply = static request => request.Contains("spend_money");
        play.Click("skipTimerButton").Until(() => !play.Game.IngameMaintenance.IsAnyActionInProgress, seconds: 60);
        play.Network.LosesReply = null;
        play.GiveGold(0).Game.DialogsManager.CloseAllModalDialogs();
        // The state in doubt: the gold is spent, yet the egg hasn't hatched.
        Assert.Equal((0, false), (play.World.ServerWallets.GoldAmount, building.Workbench.HasOutput()));

        // No gold is left, so this skip can only succeed if the earlier payment counts. The short
        // limit rules out an egg that hatches by waiting.
        play.Pass(0.4).Click("skipTimerButton").Until(building.Workbench.HasOutput, seconds: 2);
    }

    private static MasteryAbilityDescription Ability(PlaySession play) =>
        play.References.MasteringSystem.ElementAbilities.GetAt(0).Value[0];

    /// <summary>
    /// The lowest instance id finds the same pet on each call, whatever the order of the list, so
    /// the goods are compared for one pet.
    /// </summary>
    private static PetModel Pet(PlaySession play) => play.Player.Pets.Pets.AllPets.MinBy(static pet => pet.PetInstanceId)!;

    private static int Goods(PlaySession play, bool isMastery) =>
        isMastery ? play.Player.MasteryAbilities.GetAbilityLevel(Ability(play)) : Pet(play).Rank;

    private static int PrepareRank(PlaySession play)
    {
        Pet(play).CodexPetModel.SetRankCapacity(Pet(play).Rank + 1);
        return play.Player.Pets.PetsMerge.GetRankUpCost(Pet(play));
    }

    /// <summary>
    /// Gives the tokens for going from level 4 to 5 but only returns the gold price, which leaves
    /// gold as the one thing the purchase lacks.
    /// </summary>
    private static int PrepareMastery(PlaySession play)
    {
        var cost = new MasteryAbilityLevelUpCost();
        play.Player.MasteryAbilities.SetAbilityLevel(Ability(play), 4);
        play.Player.MasteryAbilities.PopulateAbilityLevelUpCost(Ability(play), cost);
        foreach (var (token, amount) in cost.Tokens)
            play.Player.MasteryTokens.Add(token, amount);
        return cost.GoldCost;
    }

    private static MasteryAbilityDescription OpenAbility(PlaySession play)
    {
        play.Open(new StatsDialogContext(MasteryAbilityTreeDialog.Id)).Click(play.All<MasteryAbilityTreeAbilityItemController>()[0]);
        return Ability(play);
    }

    private static void Buy(PlaySession play, bool isMastery)
    {
        if (isMastery)
        {
            OpenAbility(play);
            play.Click("upgradeButton");
        }
        else
            play.OpenChamber(PetMergeDialog.Id, Pet(play)).BuyRank();
        // Retries can take long on a bad line, so it waits up to 90 seconds for the payment to be
        // settled or given up.
        play.Until(() => !play.Game.IngameMaintenance.IsAnyActionInProgress, seconds: 90).Frames();
    }
}
