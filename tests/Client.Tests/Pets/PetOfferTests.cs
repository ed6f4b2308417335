/*
 * Buys the packs that the shop offers when a pet or an ability lacks something, and checks that
 * the goods arrive. Each purchase runs through Pay, which expects the offer dialog to be open,
 * pays, waits for the goods and closes all dialogs; Purchase first clicks the button that opens
 * the offer. The sessions use a test store, and the first test keeps one pet through several
 * purchases, so their order matters.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Client.Shop;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Worlds;

namespace Murvel.Client.Tests.Pets;

public sealed class PetOfferTests
{
    /// <summary>
    /// Adds a pack in the on-demand slot, which the test creates and shows itself under the key
    /// "birth".
    /// </summary>
    private const string Birth = """
        {
          "shop_v2_packs": {
            "birth": {
              "type": "petupgrade", "name": "shop_murvel_name", "dialog": "offer", "slot_id": "on_demand", "select_items_on_init": true,
              "limit": 1, "payment": { "type": "stored_transaction" }
            }
          }
        }
        """;

    [Fact]
    public void PacksBringWhatAMurvelLacks()
    {
        using var play =
            PlaySession.InMidGame(options: new() { Design = Birth, Settings = static all => all with { Store = new TestStoreImpl() } });
        var pet = WaterPet(play);
        play.GiveDonuts(300);

        // Waits for both the model and the screen: the level cap is reached, and the label shows
        // the level twice, such as "7/7".
        Purchase(play.OpenChamber(PetLevelingDialog.Id, pet), "offer_growth", () =>
            play.Player.Pets.PetLeveling.CheckLevelCapReached(pet, 0)
            && play.Shows("ui_pet_level".ToLocalized($"{pet.Level}/{pet.Level}")));

        play.Player.Codex.Pets.EnsureExplored(pet.CodexPetModel.PetDescription);
        play.Game.DialogsManager.Get<CodexBookPetInfoDialog>()!.Show(pet.CodexPetModel.PetDescription);
        // Find throws when the button isn't there, which proves that the rank can't be raised
        // before the purchase.
        Assert.Throws<PlayException>(() => play.Pass(0.4).Find("rankUpButton"));
        Purchase(play, "offer_dna", pet.CodexPetModel.CheckRankUp, () =>
        {
            play.Picture("bought_dna").Window<ShopV2PurchaseCompleteDialog>();
            Assert.True(play.Shows("ui_gacha_result_hint_codex".ToLocalized()));
        });

        var abilities = play.Player.MasteryAbilities;
        var ability = play.References.MasteringSystem.ElementAbilities.GetAt(0).Value[0];
        play.Open(new StatsDialogContext(MasteryAbilityTreeDialog.Id)).Click(play.All<MasteryAbilityTreeAbilityItemController>()[0]);
        play.World.ServerWallets.CallSyncStateRequired();
        // Arrival means only that the ability can be levelled up. The level itself is checked in
        // the callback, after the wallets have been synced.
        Purchase(play, "offer_tokens", () => abilities.CanLevelUpAbility(ability), () =>
        {
            // The level comes once what was paid is confirmed, and no later purchase brings another.
            play.Game.TransactionSyncStateListener.SyncWallets();
            play.UntilDone(() => abilities.GetAbilityLevel(ability) == 1);
            // Hands over the full price of the next level, tokens and gold, so that a level-up
            // still pending could be paid for. The level must stay at 1 all the same.
            var cost = new MasteryAbilityLevelUpCost();
            abilities.PopulateAbilityLevelUpCost(ability, cost);
            foreach (var (token, amount) in cost.Tokens)
                play.Player.MasteryTokens.Add(token, amount);
            play.GiveGold(cost.GoldCost).Game.TransactionSyncStateListener.SyncWallets();
            play.Pass(1);
            Assert.Equal(1, abilities.GetAbilityLevel(ability));
        });

        var shop = play.Player.ShopV2Model;
        var birth = shop.TryCreateAndAddNewPack("birth")!;
        // The value 40 is set in the pack and looked for on the pet below, so the pack's data must
        // reach that very pet, found by its instance id.
        birth.InitGenerated([new ShopV2PetUpgradeItemData { PetInstanceId = pet.PetInstanceId, StrengthFluct = 40 }], "murvel_small_a");
        play.Game.ShowPack(birth, "", "");
        Pay(play, "offer_birth", () => pet.CharacterModel.Stats.Strength.Fluct == 40);

        play.Game.DialogsManager.Get<CodexBookPetInfoDialog>()!.Show(pet.CodexPetModel.PetDescription);
        play.Pass(0.4).Click("purchaseShinyButton").Window<ShopV2OfferPackDialog>();
        Assert.Single(play.All<ShopV2CodexPetPackController>());
        Assert.True(play.Shows(pet.Name));
        Pay(play, "offer_species", () => pet.CodexPetModel.ShinySelected);
        // The species pack also brings a pet of its own, which is the last in the list and must be
        // shiny.
        Assert.True(play.Player.Pets.Pets.AllPets[^1].CharacterModel.Customization.IsShiny);
    }

    [Fact]
    public void TokensForALaterLevelBringItsGold()
    {
        using var play = PlaySession.InMidGame(
            options: new() { Design = BackroomDesign.Tables, Settings = static all => all with { Store = new TestStoreImpl() } });
        var ability = play.References.MasteringSystem.ElementAbilities.GetAt(0).Value[0];
        // Starts at level 4, so that the tokens bought are for level 5. The test gives no gold, so
        // reaching 5 shows that the pack brought it.
        play.Player.MasteryAbilities.SetAbilityLevel(ability, 4);

        play.Open(new StatsDialogContext(MasteryAbilityTreeDialog.Id)).Click(play.All<MasteryAbilityTreeAbilityItemController>()[0]);
        Purchase(play, "offer_tokens_gold", () => play.Player.MasteryAbilities.GetAbilityLevel(ability) == 5);
    }

    /// <summary>The player has none of its essence. The shop has a price for all that it lacks, as it belongs to a kind that doesn't grow far yet.</summary>
    private static PetModel WaterPet(PlaySession play) => play.Player.Pets.Pets.AllPets.First(pet =>
        pet.Level == 1 && pet.AvatarDescription.Element == play.References.BuiltinElements.Water);

    /// <summary>
    /// The short wait lets the dialog opened by the caller settle before its purchase button is
    /// clicked.
    /// </summary>
    private static void Purchase(PlaySession play, string picture, Func<bool> hasArrived, Action? whileOpen = null) =>
        Pay(play.Pass(0.4).Click("purchaseButton"), picture, hasArrived, whileOpen);

    /// <summary>
    /// The callback runs after the goods have arrived but before the dialogs close, so it can still
    /// look at the windows the purchase opened.
    /// </summary>
    private static void Pay(PlaySession play, string picture, Func<bool> hasArrived, Action? whileOpen = null)
    {
        play.Window<ShopV2OfferPackDialog>();
        play.Picture(picture).Click(play.All<ShopV2PayButtonController>()[0]).UntilDone(hasArrived).Pass(1);
        whileOpen?.Invoke();
        play.Game.DialogsManager.CloseAllDialogs();
    }
}
