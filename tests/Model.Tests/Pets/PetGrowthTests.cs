/*
 * Follows pets from catch, shop or gift through experience, ranks, wounds, abilities and
 * recycling. A pet's level is capped by its rank, and its rank depends on what the codex has
 * unlocked with DNA, so the tests move between pet, codex and pocket models. Several reload the
 * world midway to show that progress is saved, and then fetch the pet again from the new models.
 * Pets that should earn the full experience must be spawned first.
 */
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Model.Support;
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Pets;

public sealed class PetGrowthTests
{
    private readonly TestWorld _test = new();

    [Fact]
    public void ACaughtMurvelIsCarriedSummonedRaisedToItsCapAndRankedUp()
    {
        var wild = _test.Spawn("mur_avatar_murvel_01_lizard_1", level: 3);
        wild.Stats.Health.Set(40);
        var pet = _test.Pets.GenerateCaughtPetModel(wild, AnalyticsMurvelGainedContext.FromCatch(), "test");
        Assert.Equal(("Loamlick", 3, 40, 1), (pet.Name, pet.Level, pet.CharacterModel.Stats.Health.Amount, pet.PocketSlot));

        _test.Pocket.SpawnPet();
        var levels = new List<int>();
        _test.World.WorldEventBus.OnPetLevelUp += (_, level) => levels.Add(level);
        // Far more experience than needed: the pet stops at level 10, the cap of rank 1, and the
        // surplus isn't kept, so Exp ends at 1100. Each level is announced separately, from 4 on
        // since it was caught at 3.
        _test.Pets.GainExperience(100_000);
        Assert.Equal([4, 5, 6, 7, 8, 9, 10], levels);
        Assert.Equal(1100, pet.Exp);
        Assert.False(pet.CanRankUp());

        // Tops the record up to exactly 45 points, whatever the catch itself gave. Ranking up
        // leaves 5, so this step costs 40.
        _test.Player.Codex.Pets.AddDna(pet.CodexPetModel.PetDescription, 45 - pet.CodexPetModel.DnaPoints);
        Assert.True(pet.CodexPetModel.CheckRankUp());
        pet.CodexPetModel.RankUp();
        Assert.Equal((5, 45), (pet.CodexPetModel.DnaPoints, _test.Player.Pets.PetsMerge.CalculateCostToMaxRank(pet)));

        // The preview must be taken before SetRank, as it describes the rank after the current
        // one. The real stats are then held against it.
        var promised = PetCreationArgsBuilder.CreateRankUpStats(pet);
        pet.SetRank(2);
        var stats = pet.CharacterModel.Stats;
        Assert.Equal((promised.Health.Maximum, promised.Strength.Amount), (stats.Health.Maximum, stats.Strength.Amount));

        _test.Reload();
        _test.Pets.GainExperience(100_000);
        // The new cap shows only once experience is gained again, and the pet must still be
        // spawned after the reload to receive it.
        Assert.Equal((2, promised.LevelCapacity), (_test.Pets.SpawnedPet?.Rank, _test.Pets.SpawnedPet?.Level));
    }

    /// <summary>
    /// Without a purchase, the codex capacity cuts the preset's rank, but never below 1: capacity 0
    /// gives rank 1 and its level cap of 10. A bought pet keeps the preset's rank 8 and level 43
    /// even at capacity 0.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 1, 10)]
    [InlineData(false, 5, 5, 40)]
    [InlineData(true, 0, 8, 43)]
    public void OnlyABoughtPetMayExceedWhatTheCodexHasUnlocked(bool fromShop, int capacity, int rank, int level)
    {
        _test.CodexOf("cat_2").SetRankCapacity(capacity);
        var pet = _test.Pets.CreatePetModelFromPetPreset(
            _test.References.PetsPresets["preset_murvel_cat_2"], "", "", fromShop, false, null);
        Assert.Equal((rank, level), (pet.Rank, pet.Level));
    }

    [Fact]
    public void APetMadeAtTheLastLevelHasThatLevelsExperience()
    {
        var shopPet = new ShopV2PetData
        {
            ProtoPetId = "murvel_cat_1",
            SkinId = "murvel_cat_1",
            Level = 80,
            Rank = 10,
            HpFluct = 20,
            StrengthFluct = 5,
        };
        Assert.True(_test.Pets.TryAddPetFromCompensation(shopPet, "", ""));
        var pet = _test.Pets.AllPets[0];
        // The level is worked out from experience here, so creation must have stored enough for
        // level 80. With no level left to climb to, the bar shows full.
        Assert.Equal((80, 1f, "B"), (pet.GetCurrentLevelByExp(), pet.GetExpViewPercent(), pet.GetRating().Id));

        // An unknown form is answered with false, not with an exception.
        Assert.False(_test.Pets.TryAddPetFromCompensation(new ShopV2PetData { ProtoPetId = "gone", SkinId = "murvel_cat_1" }, "", ""));
    }

    [Fact]
    public void TheSpawnedPetGetsMoreOfTheExperienceThanOthersInThePocket()
    {
        // A second pocket slot is needed so that one pet can be carried beside the spawned one.
        var test = new TestWorld("""{ "pets_common": { "initial_pocket_slots": 2 } }""");
        var (spawned, carried, left) = (test.GiveCompanion("cat_1"), test.GivePet("lynx_1"), test.GivePet("owl_1"));
        test.Pocket.TryAddNewToPocket(carried);
        spawned.Exp = carried.Exp = 0;
        test.Pets.GainExperience(50);
        // The spawned pet gets the full 50, the carried one 60 percent of it, and the pet left in
        // the vault nothing.
        Assert.Equal((50, 30, 0), (spawned.Exp, carried.Exp, left.Exp));
        // 50 points fill half the bar, so the first level takes 100.
        Assert.Equal(0.5f, spawned.GetExpViewPercent());
    }

    [Fact]
    public void GendersEvenOutWithinOneBag() =>
        Assert.InRange(Enumerable.Range(0, 8).Count(_ => _test.GivePet("cat_1").Gender == Gender.Male), 3, 5);

    [Fact]
    public void ASavedPetComesBackAliveOrNotAtAll()
    {
        var (gone, fallen) = (_test.GiveCompanion("cat_1"), _test.GivePet("lynx_1"));
        var saved = _test.Profile.Player.PetsData.OwnedPets;
        // The save is edited directly: one pet gets a skin that the content doesn't know, the
        // other is marked dead with no health. The first is dropped on loading, and the second
        // returns alive but wounded, with 1 health.
        saved[gone.PetInstanceId].PetSkinId = "withdrawn";
        saved[fallen.PetInstanceId].CharacterData!.IsDead = true;
        saved[fallen.PetInstanceId].CharacterData!.Stats.Health.Amount = 0;
        _test.Reload();

        var pet = Assert.Single(_test.Pets.AllPets);
        Assert.Equal((false, 1, true), (pet.CharacterModel.IsDead, pet.CharacterModel.Stats.Health.Amount, pet.IsWounded));
        // The dropped pet was the companion, so no current pet may remain.
        Assert.Null(_test.Pets.CurrentPet);
        Assert.Equal("-13", _test.GivePet("cat_1").PetInstanceId);
    }

    [Fact]
    public void TheViewsOfAPetHearOfItsHealthOnceItsWoundIsOpenOrHealed()
    {
        var character = _test.GivePet("cat_1").CharacterModel;
        var view = new WoundView(character);
        character.EventDispatcher.Register(view);
        // Damage equal to the maximum opens the wound. The state must change before views are
        // told, because the view reads it during the call; the same holds for healing below.
        character.Hit(new HitParams { Damage = character.Stats.Health.Maximum });
        Assert.True(view.SawWound);
        character.Stats.Health.FullHeal(notify: true);
        Assert.False(view.SawWound);
    }

    [Fact]
    public void APetIsRecycledOnceForTokensThatBuyMastery()
    {
        var ability = _test.References.MasteryAbilities["earth_catch_chance"];
        var (tokens, mastery) = (_test.Player.MasteryTokens, _test.Player.MasteryAbilities);
        Assert.False(mastery.CanLevelUpAbility(ability));

        var pet = _test.GiveCompanion("cat_1");
        _test.Pets.Recycle(pet);
        // The second call must change nothing: there are still 7 tokens, and one pet is counted as
        // freed.
        _test.Pets.Recycle(pet);
        var token = Assert.Single(tokens.GetTokens());
        Assert.Equal(("mur_token_earth_common", 7), (token.Key.Id, token.Value));
        Assert.Equal(
            (1, 1), (_test.Pets.GetPetStatistics(pet.SkinDescription)?.Total, _test.Pets.GetPetStatistics(pet.SkinDescription)?.Freed));
        Assert.Null(_test.Pets.SpawnedPet);

        Assert.True(mastery.CanLevelUpAbility(ability));
        // The 7 tokens pay for the first level but not for two at once.
        Assert.False(tokens.IsEnoughCurrencyForLevel(ability, 0, 2));
        mastery.SetAbilityLevel(ability, 99);
        var cost = new MasteryAbilityLevelUpCost();
        mastery.PopulateAbilityLevelUpCost(ability, cost);
        // At level 99 nothing is left to buy, so the cost is empty. The displayed +20% must agree
        // with the modifier of 0.2 used for catching, which applies to earth and leaves fire at 0.
        Assert.Equal((0, 0, "+20%"), (cost.GoldCost, cost.Tokens.Count, mastery.GetAbilityNextLevelDisplayValue(ability)));
        Assert.Equal(0.2, mastery.GetCatchChanceModifier(pet.AvatarDescription.Element), 9);
        Assert.Equal(0, mastery.GetCatchChanceModifier(_test.References.Elements["fire"]));
    }

    [Fact]
    public void AnInstantAbilityCoolsDownAcrossARestartAndAFormDrains()
    {
        var heal = _test.GivePet("fish_1").MurvelAbility!;
        heal.AddEnergy(500);
        Assert.True(heal.IsReady());
        heal.Use();
        _test.Reload(15);
        // The reload builds new pets, so the ability is fetched again. Energy is refilled to show
        // that the cooldown, half over after Reload(15), is what still blocks it.
        heal = _test.Pets.AllPets[0].MurvelAbility!;
        heal.AddEnergy(500);
        Assert.Equal((false, 0.5), (heal.IsReady(), heal.CooldownNormalized));

        var form = MurvelAbilitiesFactory.Create(_test.References.MurvelAbilities["fire_form"], _test.World);
        form.BeginActiveDrain();
        form.DrainEnergy(30);
        Assert.Equal(70, form.Energy);
        form.EndActive();
        // Ending the form empties its energy, and what is added while it reverts is refused. It
        // stays busy until CompleteRevert is called.
        form.AddEnergy(100);
        Assert.Equal((0, true), (form.Energy, form.IsBusy));
        form.CompleteRevert();
        Assert.False(form.IsBusy);
    }

    private sealed class WoundView(CharacterModel character) : ICharacterEventSpecStatusWidget
    {
        public bool SawWound { get; private set; }

        /// <summary>
        /// Stores the wounded state as it is at the moment of the notice, so a notice sent too
        /// early would leave the old value here.
        /// </summary>
        public void ReceiveHealthChanged() => SawWound = character.States.Wounded.Activated;

        public void ReceiveRegenEffectAdded()
        {
        }

        public void ReceiveUpdateCharacterWorkState()
        {
        }
    }
}
