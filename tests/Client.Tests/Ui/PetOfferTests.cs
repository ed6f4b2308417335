/*
 * Buys each kind of pet offer the way a player would and checks that the goods arrive. The offers
 * come from a design text that is completed at run time and handed to the session along with a
 * test store. Purchase starts at a window's own button and goes on to Pay, while packs created
 * directly in the shop model are shown first and go to Pay alone. The steps share one session and
 * one pet, so later ones build on what was bought before.
 */
namespace Murvel.Client.Tests.Ui;

public sealed class PetOfferTests
{
    /// <summary>
    /// Not valid JSON as it stands: PACK and ESSENCE are replaced before use. The replacement
    /// respects case, so names such as "shop_v2_packs" stay untouched.
    /// </summary>
    private const string Offers = """
        {
          "pets_common": { "pet_experience_booster_pack_id": "growth" },
          "codex_book": { "pet_rank_up_pack_id": "dna" },
          "pet_experience_booster_price_table": { "test": [{ "stack_id": "ESSENCE", "price": 0.01, "payer_quantiles": ["q0"] }] },
          "mastery_token_packs": { "few": { "shop_pack_id": "tokens", "transaction_id": "murvel_small_a", "token_common": 8 } },
          "shop_v2_transaction_groups": { "huge": { "numeric_value": 999, "approximate_price": 999, "transactions": ["huge_a"] } },
          "shop_v2_packs": {
            "growth": { "type": "offerpetexperiencebooster", PACK },
            "birth": { "type": "petupgrade", "name": "shop_murvel_name", PACK },
            "dna": { "type": "offercodexpetrankup", PACK },
            "tokens": { "type": "offermasterytokenpack", PACK }
          }
        }
        """;

    /// <summary>
    /// The fields the packs have in common. They go in as the last ones of each object, so no comma
    /// may follow them.
    /// </summary>
    private const string Pack = """
        "dialog": "offer", "slot_id": "on_demand", "select_items_on_init": true, "limit": 1, "payment": { "type": "stored_transaction" }
        """;

    [Fact]
    public void PacksAreOfferedOnlyWhereTheDesignHasThem()
    {
        using (var plain = PlaySession.InMidGame())
        {
            plain.OpenChamber(PetLevelingDialog.Id, WaterPet(plain));
            // Find throws when there is nothing by that name, so this shows that the button is
            // missing without the design.
            Assert.Throws<PlayException>(() => plain.Find("purchaseButton"));
        }

        // The design must be ready before the session starts, so the id of the water essence is
        // read from a separate world first.
        var world = new TestWorld();
        var essence = world.Player.Pets.PetLeveling.GetExperienceStack(world.References.BuiltinElements.Water)!.Id;
        var design = Offers.Replace("PACK", Pack).Replace("ESSENCE", essence);
        using var play =
            PlaySession.InMidGame(options: new() { Design = design, Settings = static all => all with { Store = new TestStoreImpl() } });
        var pet = WaterPet(play);

        Purchase(play.OpenChamber(PetLevelingDialog.Id, pet), "offer_growth", () =>
            play.Player.Pets.PetLeveling.CheckLevelCapReached(pet, 0));

        // The info dialog is opened for this species, so the codex has to know it beforehand.
        play.Player.Codex.Pets.EnsureExplored(pet.CodexPetModel.PetDescription);
        play.Game.DialogsManager.Get<CodexBookPetInfoDialog>()!.Show(pet.CodexPetModel.PetDescription);
        Purchase(play, "offer_dna", pet.CodexPetModel.CheckRankUp);

        var ability = play.References.MasteringSystem.ElementAbilities.GetAt(0).Value[0];
        play.Open(new StatsDialogContext(MasteryAbilityTreeDialog.Id)).Click(play.All<MasteryAbilityTreeAbilityItemController>()[0]);
        Purchase(play, "offer_tokens", () => play.Player.MasteryAbilities.GetAbilityLevel(ability) == 1);

        var shop = play.Player.ShopV2Model;
        // This pack isn't offered by any window here, so the test creates it, fills in its
        // contents and the transaction to pay with, and shows it itself.
        var birth = shop.TryCreateAndAddNewPack("birth")!;
        birth.InitGenerated([new ShopV2PetUpgradeItemData { PetInstanceId = pet.PetInstanceId, StrengthFluct = 40 }], "murvel_small_a");
        play.Game.ShowPack(birth, "", "");
        Pay(play, "offer_birth", () => pet.CharacterModel.Stats.Strength.Fluct == 40);

        // This pack is only looked at and never paid for, so it gets no transaction.
        var species = shop.TryCreateAndAddNewPack("pack_codex_pet")!;
        species.InitGenerated(
            ShopV2PetItemModel.Generate(pet.CodexPetModel.PetDescription.ShopDescription!.PetPreset!, 1, false, false), null);
        play.Game.ShowPack(species, "", "");
        play.Window<ShopV2OfferPackDialog>();
        Assert.Single(play.Picture("offer_species").All<ShopV2CodexPetPackController>());
        Assert.True(play.Shows(pet.Name));
    }

    /// <summary>The player has none of its essence.</summary>
    private static PetModel WaterPet(PlaySession play) =>
        play.Player.Pets.Pets.AllPets.First(pet => pet.AvatarDescription.Element == play.References.BuiltinElements.Water);

    /// <summary>
    /// Waits a little before the click, as the window has only just been opened.
    /// </summary>
    private static void Purchase(PlaySession play, string picture, Func<bool> hasArrived) =>
        Pay(play.Pass(0.4).Click("purchaseButton"), picture, hasArrived);

    private static void Pay(PlaySession play, string picture, Func<bool> hasArrived)
    {
        play.Window<ShopV2OfferPackDialog>();
        // Delivery takes a while after payment, so hasArrived is asked again and again until it
        // holds. The time after that lets the dialogs react before they are all closed, which
        // leaves a clear screen for the next purchase.
        play.Picture(picture).Click(play.All<ShopV2PayButtonController>()[0]).UntilDone(hasArrived).Pass(1);
        play.Game.DialogsManager.CloseAllDialogs();
    }
}
