/*
 * Checks which companion pets may join the pocket, who makes way for whom, and what the pocket
 * does with the pet that is out. xUnit builds a new instance of the class for each test, so no
 * test sees the pets or the clock of another. The world starts with a single pocket slot, and a
 * test that needs more room calls WearBand before it hands out companions. Pets are then moved
 * through the pocket model, and Advance lets throws and call-backs run to their end.
 */
using Murvel.Model.Items;
using Murvel.Model.Pets;

namespace Murvel.Model.Tests.Pets;

public sealed class PetPocketTests
{
    private readonly TestWorld _test = new("""
        { "pets_common": { "initial_pocket_slots": 1 }, "pets_presets": { "preset_murvel_sturdy": {
          "proto_pet_id": "murvel_cat_1", "skin_id": "murvel_cat_1", "perks": ["perk_team_aura_health_common"] } } }
        """);

    /// <summary>
    /// Read through _test at each use, so that a test works with whatever pocket the world holds at
    /// that moment.
    /// </summary>
    private PetPocketModel Pocket => _test.Pocket;

    [Fact]
    public void ThePocketSaysWhyItRefuses()
    {
        // Each step adds a cause for refusal and leaves the earlier ones standing, so the asserts
        // also fix which cause is named first. The twin is a duplicate from the start, yet the
        // full single slot is reported until the band makes room.
        var (first, twin) = (_test.GiveCompanion("cat_1"), _test.GivePet("cat_1"));
        Assert.Equal(AvailableSetToPocketResult.AlreadyInPocket, Pocket.CanAddNewToPocket(first));
        Assert.Equal(AvailableSetToPocketResult.PocketLimitReached, Pocket.CanAddNewToPocket(twin));
        WearBand();
        Assert.Equal(AvailableSetToPocketResult.DuplicatedProtoPet, Pocket.CanAddNewToPocket(twin));
        _test.World.GlobalMapMovement.SetLocation(_test.References.GlobalMapLocations["mur_loc_farm_region_1_field"], 0, null);
        Assert.Equal(AvailableSetToPocketResult.UnavailableOutHome, Pocket.CanAddNewToPocket(twin));
        _test.Player.CanyonChallengeModel.Activate(_test.Clock.Now);
        Assert.Equal(AvailableSetToPocketResult.CanyonChallengeActive, Pocket.CanAddNewToPocket(twin));
    }

    [Fact]
    public void WhoIsCaughtFarFromHomeStaysOutOfThePocket()
    {
        _test.World.GlobalMapMovement.SetLocation(_test.References.GlobalMapLocations["mur_loc_farm_region_1_field"], 0, null);
        // The only slot is still empty here, so the refusal comes from the place and not from a
        // lack of room.
        var caught = _test.Pets.GenerateCaughtPetModel(_test.Spawn("mur_avatar_murvel_01_lizard_1"), null, "");
        Assert.Equal((null, false), (_test.Pets.CurrentPet, caught.InPocket));
        Assert.False(Pocket.TryAddNewToPocket(caught));
    }

    [Fact]
    public void ATwinOnlyTakesThePlaceOfItsTwinAndOthersThatOfTheFirst()
    {
        WearBand();
        var (first, second) = (_test.GiveCompanion("cat_1"), _test.GiveCompanion("lynx_1"));
        var twin = _test.GivePet("lynx_1");
        // The owl has no twin in the pocket, so the first pet would go; the second lynx can only
        // push out the lynx already there.
        Assert.Same(first, Pocket.GetLeaving(_test.GivePet("owl_1")));
        Assert.Same(second, Pocket.GetLeaving(twin));

        // The band leaves a third slot free, so this fails only because of the duplicate. Taking
        // the place of the cat would also leave two lynxes side by side.
        Assert.False(Pocket.TryAddNewToPocket(twin));
        Assert.False(Pocket.TryTakeSlot(twin, first));
        Assert.True(Pocket.TryTakeSlot(twin, second));
        Assert.Equal([first, twin], Pocket.Pocket);
    }

    [Fact]
    public void ABrokenBandLocksItsSlotsAndGapsClose()
    {
        var band = WearBand();
        var (a, b, c) = (_test.GiveCompanion("cat_1"), _test.GiveCompanion("lynx_1"), _test.GiveCompanion("owl_1"));
        band.Durability = 0;
        _test.Character.PocketPetBandModel.ApplyDurability(band);
        // One slot is the world's own and two come from the band, so only the first pet stays
        // usable.
        Assert.Equal((1, 2), (Pocket.AvailablePocketSlots, Pocket.BrokenPocketSlots));
        Assert.Equal([a], Pocket.Pocket);
        Assert.Equal((a, null), (_test.Pets.CurrentPet, _test.Pets.SpawnedPet));

        Pocket.Replace(b, c);
        Pocket.TryRemoveFromPocket(a);
        // Slots count from 1, and 0 means not in the pocket. The pets start as a=1, b=2, c=3; the
        // swap gives c=2, b=3, and once a leaves both move down by one.
        Assert.Equal((0, 2, 1, c), (a.PocketSlot, b.PocketSlot, c.PocketSlot, _test.Pets.CurrentPet));
    }

    [Fact]
    public void AWoundedCompanionIsCalledBackAndTheNextFitOneSentOut()
    {
        WearBand();
        var (substitute, pet) = (_test.GiveCompanion("cat_1"), _test.GiveCompanion("lynx_1"));
        // A wound takes effect at once, but the call-back takes time: the pet stays out, immortal,
        // until the effect has run.
        pet.CharacterModel.Stats.Health.Set(1);
        Assert.True(pet.IsWounded && pet.CharacterModel.Immortal.IsImmortal && Pocket.FxInProcess);
        Assert.Same(pet, _test.Pets.SpawnedPet);

        _test.Advance(2);
        Assert.Same(substitute, _test.Pets.SpawnedPet);
    }

    [Fact]
    public void AThrowMustEndBeforeTheNext()
    {
        Pocket.TryAddNewToPocket(_test.GivePet("cat_1"));
        Pocket.SpawnPet();
        // This call comes while the throw is still under way and has no effect, which is why the
        // pet is out two seconds later.
        Pocket.DespawnPet();
        _test.Advance(2);
        Assert.NotNull(_test.Pets.SpawnedPet);
        Pocket.DespawnPet();
        _test.Advance(1);
        Assert.Null(_test.Pets.SpawnedPet);
        // Two seconds until the second call and one after it make the three seconds counted.
        Assert.Equal(3, _test.CodexOf("cat_1").Statistics.PocketTime);
    }

    [Fact]
    public void AnAuraStrengthensThePlayerWhileItsPetIsOut()
    {
        int plain = _test.Character.Stats.Health.Maximum;
        _test.GiveCompanion("sturdy");
        int strengthened = _test.Character.Stats.Health.Maximum;
        Assert.True(strengthened > plain);

        _test.Reload();
        Assert.Equal(strengthened, _test.Character.Stats.Health.Maximum);
        _test.Pets.TrySpawnCurrentPet(false);
        Assert.Equal(plain, _test.Character.Stats.Health.Maximum);
    }

    [Fact]
    public void ARestartKeepsTheHealthThatAnAuraGave()
    {
        var pet = _test.GiveCompanion("sturdy");
        _test.Character.Stats.Health.FullHeal(true);
        pet.CharacterModel.Stats.Health.FullHeal(true);
        _test.Reload();
        // The full amount lies above the maximum without the aura, so it survives a load only if
        // it isn't cut down to that lower maximum.
        Assert.Equal(_test.Character.Stats.Health.Maximum, _test.Character.Stats.Health.Amount);
        Assert.True(_test.Pets.SpawnedPet?.IsMaxHealth);
    }

    private DurabilityInventoryStack WearBand()
    {
        var band = _test.NewWorn("mur_armband_2_common");
        _test.Character.PocketPetBandModel.AddBand(band);
        return band;
    }
}
