/*
 * Holds the shipped content to promises that code alone can't keep: old saves find their forms,
 * workers and levels, forms can be caught and hatched, and work tasks have a pet to do them. The
 * first tests only read the shared References, and many use Except so that a failure lists the
 * offending entries. The later ones build worlds and sample catches, forest maps and presets,
 * because what they check depends on random draws or on a save and reload.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Migrations.Migration77;
using Murvel.Shared.Migrations.Pets;

namespace Murvel.Model.Tests.Pets;

/// <summary>The murvels of the game's own content, against what old saves assume and what a player must be able to do.</summary>
public sealed class MurvelContentTests
{
    private readonly References _references = TestContent.References;

    [Fact]
    public void TheFormsOfOldSavesHaveTheirCreaturesAndLevels()
    {
        Assert.Empty(_references.ProtoPets.Values.Select(form => form.PetSkin).Except(_references.CodexBook.CodexPets.Keys));
        foreach (string id in PetSpecies.EvoChains.Values.SelectMany(chain => chain))
            Assert.Equal(PetSpecies.AvatarId(id), _references.ProtoPets[id].PetSkin.AvatarDescription.Id);
        // The slice drops the first threshold and ends before index Max, which leaves Max - 1
        // values to match the experience list.
        Assert.Equal(PetLevels.Thresholds[1..PetLevels.Max], _references.PetLevels["combat"].GetExperienceList());
    }

    [Fact]
    public void TheWorkersOfOldSavesCanDoTheirWorkAndFitTheirHouses()
    {
        int workplaces = 0;
        foreach ((string buildingId, string petId) in Workplaces.Workers)
        {
            var pet = _references.ProtoPets[petId];
            Assert.Equal(Workplaces.ElementOf(petId), pet.PetSkin.AvatarDescription.Element?.Id);
            // Buildings without a workbench or a work task have nothing to compare. They are
            // skipped only after the element check, which applies to them too.
            if (_references.Workbenches.GetValueOrDefault(buildingId)?.WorkTask is not { } task)
                continue;

            workplaces++;
            Assert.True(pet.ProtoWorkTasks.Exists(own => own.WorkTask == task), $"{petId} can't work at {buildingId}");
        }

        // Keeps the test from passing idly if lookups stopped matching and the loop skipped nearly
        // everything.
        Assert.True(workplaces > 100);
    }

    [Fact]
    public void EveryFormCanBeCaughtAndHatchedAndEveryTaskHasAWorker()
    {
        var wild = _references.AvatarContainers.Values
            .Where(container => container.Id.EndsWith("_wild") || container.Id.EndsWith("_rare"))
            .SelectMany(container => container.ExpandedVariantAvatars, (_, variant) => variant.Avatar);
        // Whatever remains after Except is a skin whose avatar appears in none of the _wild or
        // _rare containers.
        Assert.Empty(_references.PetsSkins.Values.Select(skin => skin.AvatarDescription).Except(wild));
        Assert.Empty(_references.ProtoPets.Values.Except(_references.PetIncubator.ProtoPetEggMap.Keys));
        // Tasks that are enabled for all need no particular pet, so they are left out.
        Assert.All(
            _references.WorkTasks.Values.Where(task => !task.EnabledForAll),
            task => Assert.NotNull(_references.PetSystem.GetFirstProtoPetByWorkTask(task)));
    }

    [Fact]
    public void AnEmptyWorkplaceAsksForTheKindThatIsMetFirst()
    {
        var works = _references.ProtoPets.Values.SelectMany(static form => form.ProtoWorkTasks, static (form, work) => (Form: form, work.WorkTask));
        // Every pair of form and task is compared with the form suggested for that task. The
        // suggestion must have the lowest rank among those able to do the work; ties are fine.
        Assert.All(works, work => Assert.True(GetRank(_references.PetSystem.GetFirstProtoPetByWorkTask(work.WorkTask)!) <= GetRank(work.Form), work.WorkTask.Id));

        int GetRank(ProtoPetDescription form) => _references.CodexBook.CodexPets[form.PetSkin].FirstZeroStepRank.Rank;
    }

    [Theory]
    [InlineData("mur_spawn_field_overgrown")]
    [InlineData("mur_spawn_forest_host")]
    [InlineData("mur_spawn_canyon_host")]
    [InlineData("mur_spawn_forest_rare")]
    public void AnOvergrownMurvelKeepsItsGoodGradeWhenItIsCaught(string container)
    {
        var test = new TestWorld();
        // Stats vary at random with each spawn, so one good grade would prove little. Twenty
        // spawns per container must all come out as B, A or S.
        for (int i = 0; i < 20; i++)
        {
            var wild = test.Location.Characters.CreateAvatar(new CharacterSettingsProvider
            {
                World = test.World,
                Location = test.Location,
                AvatarContainer = _references.AvatarContainers[container],
                RandomizeFluctsByPetRandom = true,
            }.ProduceSettings())!;
            Assert.Equal("elite", wild.AvatarRole?.Id);
            Assert.Contains(test.Pets.GenerateCaughtPetModel(wild, null, "test").GetRating().Id, (string[])["B", "A", "S"]);
        }
    }

    [Theory]
    [InlineData(17)]
    [InlineData(24)]
    public void HardlyAnyMachineOfTheForestHasTwoOthersBesideIt(int level)
    {
        int all = 0, crowded = 0;
        for (var seed = 1; seed <= 48; seed++)
        {
            var test = new TestWorld(seed: seed);
            test.Player.SetLevel(level);
            var machines = test.Travel("field_to_forest", seed).Characters.GetValues().Where(static one => one.AvatarId.Contains("_machine_")).ToList();
            all += machines.Count;
            // The inner count includes the machine itself at distance 0, so more than 2 means at
            // least two others within 12 units.
            crowded += machines.Count(one => machines.Count(other => Vector3.Distance(one.Position, other.Position) < 12) > 2);
        }

        // The total must pass 240, an average of 5 for each of the 48 seeds, so that a nearly
        // empty forest can't meet the share. Of 250 machines, at most 14 may be crowded.
        Assert.True(all > 240 && crowded < 0.06 * all, $"{crowded} of {all}");
    }

    [Fact]
    public void EveryPresetMakesAFitPetThatSurvivesASave()
    {
        var test = new TestWorld();
        foreach (string id in _references.PetsPresets.Keys)
            test.Pets.AddPetFromReward(id, topUpOffer: false, "test", "test");
        // Describe turns the pets into strings at once, so this snapshot can't change with the
        // reload. It has to be taken before it.
        var before = Describe();
        test.Reload();

        Assert.Equal(before, Describe());
        Assert.All(test.Pets.AllPets,
            pet => Assert.True(pet is { IsMaxHealth: true, IsWounded: false, HasMurvelAbility: true, Name.Length: > 0 }));

        // Derived values such as maximum health, strength and hunger are included, so a
        // fluctuation lost in the save shows up even when level and rank match. The order of the
        // pets is compared as well.
        List<string> Describe() => test.Pets.AllPetsList.ConvertAll(pet =>
            $"{pet.PetInstanceId} {pet.Name} {pet.Level} {pet.Rank} {pet.Gender} {pet.CharacterModel.Stats.Health.Maximum} "
            + $"{pet.CharacterModel.Stats.Strength.Amount} {pet.GetHungerPerDay()} {pet.WorkTasks.Values.Sum(level => level.Level)}");
    }
}
