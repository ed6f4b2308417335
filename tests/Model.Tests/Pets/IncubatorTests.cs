/*
 * Checks that eggs are drawn from a saved bag: each reward is present as often as its weight says,
 * and the bag is used up before it repeats. Tests peek at the next reward, open an egg through
 * Open, and compare the two, with reloads in between to show that the bag is part of the save.
 */
using Murvel.Model.Pets;
using Murvel.Model.Support;

namespace Murvel.Model.Tests.Pets;

public sealed class IncubatorTests
{
    private const string Egg = "mur_egg_fire_2";

    private readonly TestWorld _test = new();

    /// <summary>
    /// Looked up on each use, because a reload may put another model behind the player.
    /// </summary>
    private PetIncubatorModel Incubator => _test.Player.Pets.PetIncubator;

    private PetEggDescription Description => _test.References.PetEggs[Egg];

    [Fact]
    public void AWholeBagMatchesItsWeightsAcrossRestartsAndWhatWasShownHatches()
    {
        var expected = Description.Reward.Items.SelectMany(item => Enumerable.Repeat(item.PetPreset.ProtoPet.Id, item.WeightTableCount))
            .ToList();
        var hatched = new List<string>();
        for (int i = 0; i < expected.Count; i++)
        {
            var shown = Incubator.PeekRewardItem(Description)!;
            // Every third round reloads between peek and opening, so the promised reward has to
            // come from the save.
            if (i % 3 == 0)
                _test.Reload();

            var result = Open()!;
            Assert.Same(shown.PetPreset.ProtoPet, result.Pet.ProtoPetDescription);
            Assert.InRange(result.DnaAmount, shown.DnaAmountMin, shown.DnaAmountMax);
            Assert.Equal(hatched.Contains(result.CodexPet.Id), result.RewardWasExplored);
            hatched.Add(result.Pet.ProtoPetDescription.Id);
            // Removing the pet keeps the vault from filling up, since a full vault would refuse
            // the next egg.
            _test.Pets.RemovePet(result.Pet, null);
        }

        Assert.Equal(expected.Order(), hatched.Order());
    }

    [Fact]
    public void AFullVaultRefusesAnEggButTakesAGift()
    {
        while (!_test.Pets.IsVaultFull)
            _test.GivePet("cat_1");
        var next = Incubator.PeekRewardItem(Description);
        int count = _test.Pets.AllPets.Count;
        Assert.Null(Open());
        _test.GivePet("lynx_1");
        _test.Reload();
        Assert.Equal(count + 1, _test.Pets.AllPets.Count);

        _test.Player.Pets.PetVault.LevelUpSlots();
        // The refused attempt must not have used up the reward: what was shown before it hatches
        // once there is room.
        Assert.Same(next?.PetPreset.ProtoPet, Open()?.Pet.ProtoPetDescription);
    }

    [Fact]
    public void ABagFromOlderContentIsFilledAnew()
    {
        // An entry that the current content doesn't have must cause a new bag, not a failed
        // opening.
        _test.Profile.Player.PetsData.Incubator.EggKarmicDices[Egg].Table.Add(99);
        Assert.NotNull(Open());
        Assert.False(Incubator.OpenEgg(_test.NewStack("mur_resourse_primary_wood_1"), "", "", out _, null));
    }

    private IncubatorRewardContext? Open()
    {
        IncubatorRewardContext? result = null;
        // The result arrives only through the event, so the handler is added before the egg is
        // opened. Null means that the egg was refused.
        Incubator.EggOpened += context => result = context;
        Incubator.OpenEgg(_test.NewStack(Egg), "test", "test", out _, AnalyticsMurvelGainedContext.FromIncubation());
        return result;
    }
}
