/*
 * Awards pet rules to a test world and checks the pets, codex entries, food and preview that
 * result. Award returns a result whose type depends on the rule, so the tests cast it to reach the
 * PetModel. The story test also walks the real content, pairing its pet rewards with the DNA that
 * quests give.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Core;

public class PetRewardTests
{
    private const string GiveOwl = """{ "type": "pet", "pet_id": "preset_murvel_owl_1" }""";
    private const string TakeOwl = """{ "type": "remove_pet", "pet_id": "preset_murvel_owl_1" }""";

    private readonly TestWorld _test = new();

    /// <summary>
    /// Looked up through the player on each use, so it still fits after a reload.
    /// </summary>
    private PetsModel Pets => _test.Player.Pets.Pets;

    [Fact]
    public void APetIsGivenAndTakenByItsPreset()
    {
        var owl = ((PetRewardResult)_test.Award(GiveOwl)).PetModel;
        Assert.Contains(owl, Pets.AllPets);
        _test.Reload();
        Assert.NotNull(((RemovePetRewardResult)_test.Award(TakeOwl)).PetModel);
        // The pet left with the removal before, so the same rule now finds none and its result
        // carries a null PetModel.
        Assert.Null(((RemovePetRewardResult)_test.Award(TakeOwl)).PetModel);
        Assert.IsType<EmptyRewardResult>(_test.Award("""{ "type": "pet" }"""));
        Assert.Empty(Pets.AllPets);
    }

    [Fact]
    public void TheQuestOfWhoeverComesAlongBringsTheFirstDnaOfTheirSpecies()
    {
        var dna = _test.References.QuestRewards.Values.SelectMany(static quest => quest.Rewards).Where(static reward => reward.CodexPet is not null).ToList();
        foreach (var reward in _test.References.Rewards.Values.Select(static each => each.Reward).OfType<PetReward>().Where(static reward => reward.Via == "story"))
        {
            // The pet comes first, because its codex entry names the species whose DNA is looked
            // for.
            var pet = ((PetRewardResult)reward.Award(_test.Player, _test.World)).PetModel;
            // Single throws unless exactly one quest reward has DNA for this species, so both a
            // missing and a doubled one fail the test.
            dna.Single(each => each.CodexPet == pet.CodexPetModel.PetDescription)
                .Award(_test.World, toPlayerInventory: true, ShopV2InboxItemType.Quest_reward, "", "");
            Assert.True(pet.CodexPetModel.RankCapacity >= pet.Rank, reward.PetPresetId);
        }
    }

    [Fact]
    public void APetsPreviewHasANameAndNoAmount()
    {
        var entry = Assert.Single(RewardInfo.Create(_test.Rule<IReward>(GiveOwl), _test.World).GetInfo());
        Assert.Equal(("preset_murvel_owl_1", false), (entry.Id, entry.ShowAmount));
        Assert.NotEmpty(_test.World.Providers.Localization.GetTranslation(entry.Name));
    }

    [Fact]
    public void PetFoodNeverFallsBelowZero()
    {
        var before = Pets.FoodAmount;
        _test.Award("""{ "type": "pet_food", "amount": 4 }""");
        Assert.Equal(before + 4, Pets.FoodAmount);
        // The stock would be before + 4 - 100000; it stops at 0.
        _test.Award("""{ "type": "pet_food", "amount": -100000 }""");
        Assert.Equal(0, Pets.FoodAmount);
    }

    /// <summary>
    /// Level 1 holds and level 0 doesn't, so the rule compares for equality and isn't a minimum,
    /// which 0 would pass too.
    /// </summary>
    [Theory]
    [InlineData("""{ "type": "spirit_cave_level", "level": 1 }""", true)]
    [InlineData("""{ "type": "spirit_cave_level", "level": 0 }""", false)]
    [InlineData("""{ "type": "spirit_cave_division", "division": 1 }""", true)]
    [InlineData("""{ "type": "spirit_cave_cooldown" }""", false)]
    public void ANewPlayerStandsAtTheStartOfTheSpiritCave(string json, bool holds) => Assert.Equal(holds, _test.Holds(json));
}
