/*
 * Plays the abilities of pets in a live session: casting, what a strike does, how a player's
 * changed form begins and ends, and how the ability button looks. Each test clears a plot at home,
 * obtains a pet, puts it in the pocket and the world through BringOut, fills its energy and, where
 * it casts, presses left Control. Results are awaited with a time limit, because abilities run
 * over several frames. Enemies that should not act have their behavior tree integration removed
 * first.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Tests.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Input;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Pets;

public sealed class PetAbilityTests
{
    [Fact]
    public void EveryAbilityCanBeCastAndLeavesThePlayerAsBefore()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var (pets, player, abilities) = (play.Player.Pets, play.Character, play.Battle.PetController.Abilities);
        // Lazy, and each pass over it adds the pets to the player again. The ToList in the loop
        // header below runs it just once and has all pets added before the first cast.
        var presets =
            play.References.PetsPresets.Keys.Select(id => pets.Pets.AddPetFromTutorialInitial(play.References.PetsPresets[id], null));
        var striking = presets.Where(static pet => pet is { HasMurvelAbility: true });
        // One pet for each ability description is enough, as pets that share one would repeat the
        // same cast.
        foreach (var pet in striking.DistinctBy(static pet => pet.MurvelAbility!.Description).ToList())
        {
            var (ability, id) = (pet.MurvelAbility!, pet.MurvelAbility!.Description.Id);
            BringOut(play, pet);
            // Scales the offset from player to pet by 1.8, so the enemy lies in the pet's
            // direction: an offset of (1, 0, 0) becomes (1.8, 0, 0).
            var enemy = play.Spawn("mur_avatar_machine_crawler", 1.8f * (pet.CharacterModel.Position - player.Position));
            enemy.BehaviorTrees!.RemoveIntegration();
            // Low health leaves room for the healing check below, which waits for more than 25 and
            // so needs a gain of over 15.
            player.Stats.Health.Set(10);
            // No energy has been added yet, so the cast has to be refused.
            Assert.False(abilities.TryCast(ability), id);

            ability.AddEnergy(ability.MaxEnergy);
            // A heal is cast while the player is stunned, so it must work in spite of that.
            if (ability.Description is HealMurvelAbilityDescription)
                Characters.Bodies.Afflict(play.Battle.PlayerCharacter, "stun", 1);
            play.Frames(2).Press(Key.LeftControl);
            if (ability.Description is HealMurvelAbilityDescription)
                play.Until(() => player.Stats.Health.Amount > 25, 3, id);
            else if (ability.Description is ChargeAttackMurvelAbilityDescription)
                play.Until(() => enemy.Model.Stats.Health.Percent < 1, 3, id);
            else
            {
                // What is neither a heal nor a charge attack must give the player a form. While it
                // lasts, FormCombatStats is set and the pet is not active in battle.
                play.Until(() => player.FormCombatStats is not null, 2, id).Pass(1).Picture(id);
                Assert.False(play.Battle.CheckCharacterIsActiveInBattle(pet.CharacterModel), id);

                // Emptying the energy ends the form early, and IsBusy turns false once the change
                // back is over.
                ability.DrainEnergy(ability.MaxEnergy);
                play.Until(() => !ability.IsBusy, 3, id);
            }

            play.Pass(1);
            Assert.True(player.FormCombatStats is null && play.Battle.CheckCharacterIsActiveInBattle(pet.CharacterModel), id);
            // The cast or the drain has used up the energy, so a second cast without a refill must
            // be impossible.
            Assert.False(abilities.CanCast(ability), id);
            // The player and the plot are shared by all rounds, so leftover effects or enemies
            // would leak into the next ability's checks.
            player.StatusEffects.ClearStatusEffects();
            play.Battle.Location.RemoveLocationObject(enemy.Model);
        }
    }

    [Theory]
    [InlineData("dogodeer", "stun")]
    [InlineData("lynx", "burn_damage_over_time")]
    [InlineData("snake", "slowdown")]
    [InlineData("winged_cat", "silence")]
    public void AStrikeBringsWhatItsElementBitesWithAndIsNoKill(string species, string bite)
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        // The underscores on both sides make the species match as a whole part of the id, not as a
        // piece of a longer word.
        var avatar = play.References.Avatars.Values.First(avatar => avatar.Id.Contains($"_{species}_", StringComparison.Ordinal));
        var wild = play.Spawn(avatar.Id, new Vector3(-3, 0, 0), level: 4);
        var pet = play.Player.Pets.Pets.GenerateCaughtPetModel(wild.Model, null, "");
        // The pet is generated from the wild model while that is still in the location. The wild
        // one then leaves, so that it takes no part in the fight.
        play.Battle.Location.Characters.RemoveCharacterFromLocation(wild.Model);
        BringOut(play, pet);
        var enemy = play.Spawn("mur_avatar_machine_tripod", new Vector3(2, 0, 0), level: 4).Model;
        pet.MurvelAbility!.AddEnergy(pet.MurvelAbility.MaxEnergy);
        play.Frames(2).Press(Key.LeftControl).Until(() => enemy.StatusEffects.Effects.Any(effect => effect.TypeDescription.Id == bite), 3);
        // The strike must cost between 3 and 25 percent of the health: it hurts, but stays far
        // from a kill.
        Assert.InRange(enemy.Stats.Health.Percent, 0.75, 0.97);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void HoweverAFormEndsThePlayerHasItsOwnBodyAgain(bool isKilled)
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var (pets, body, looks) = (play.Player.Pets, play.Battle.PlayerCharacter, play.Character.Customization);
        looks.ApplyV2(Gender.Female, looks.SkinColor, looks.HairColor, [.. looks.Bodyparts]);
        // Demands a form larger than normal, so that a scale left behind after the change back
        // would show. First stops the lazy sequence, so presets after the match are not added.
        var pet = play.References.PetsPresets.Values.Select(preset => pets.Pets.AddPetFromTutorialInitial(preset, null))
            .First(pet => pet.MurvelAbility?.Description is TransformMurvelAbilityDescription { ModelScale: > 1 });
        BringOut(play, pet);
        // Recorded after the looks were applied and before the cast, as this very skeleton object
        // must be back at the end.
        var (ability, own) = (pet.MurvelAbility!, body.ActiveSkeleton);
        var size = own.Transform.LocalScale;
        pet.CharacterModel.Customization.SetShiny(1);
        play.Spawn("mur_avatar_machine_crawler", 2 * Vector3.UnitX).BehaviorTrees!.RemoveIntegration();
        ability.AddEnergy(ability.MaxEnergy);
        play.Frames(2).Press(Key.LeftControl).Until(() => body.ActiveSkeleton != own && !ability.IsTransitioning, 3).Pass(1);

        // Equipping something in mid-form must not bring the player's own skeleton back early.
        play.Character.Equip.Add(play.NewStack("mur_tools_murdice_1", 1));
        Assert.NotSame(own, body.ActiveSkeleton);
        // The pet was set shiny with 1 before the cast, and its form has to be drawn with the
        // material at index 1.
        Assert.Same(body.ActiveSkeleton.Materials[1], body.ActiveSkeleton.MeshRenderer.Material);
        // Death and lack of energy are two ways out of a form, and both must pass the same checks
        // below.
        if (isKilled)
            play.Character.Stats.Health.Kill();
        else
            ability.DrainEnergy(ability.MaxEnergy);
        play.Until(() => !ability.IsBusy, 3);

        Assert.Same(own, body.ActiveSkeleton);
        Assert.Equal(size, own.Transform.LocalScale);
    }

    /// <summary>Its blows can't be broken off, which the player is told.</summary>
    [Fact]
    public void AFormThrowsItsDiceBetweenBlows()
    {
        const string Die = "mur_tools_murdice_1";
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var (pets, player) = (play.Player.Pets, play.Character);
        var pet = play.References.PetsPresets.Values.Select(preset => pets.Pets.AddPetFromTutorialInitial(preset, null))
            .First(static pet => pet.MurvelAbility?.Description is TransformMurvelAbilityDescription);
        BringOut(play, pet);
        play.Spawn("mur_avatar_murvel_01_lizard_1", 2 * Vector3.UnitX, level: 12).BehaviorTrees!.RemoveIntegration();
        player.Equip.Add(play.NewStack(Die, 2));
        // Counted after the two were added, so dice the player already had do not upset the
        // comparisons.
        var dice = player.Equip.StackAmount(Die);
        pet.MurvelAbility!.AddEnergy(pet.MurvelAbility.MaxEnergy);
        play.Frames(2).Press(Key.LeftControl).Until(() => player.FormCombatStats is not null && !pet.MurvelAbility.IsTransitioning, 3).Pass(1);

        // F stays down, so V is pressed while a blow is under way. The throw must be refused with
        // a message and cost no die.
        play.Down(Key.F).Until(() => player.Actions.Peek() is WeaponAttackAction, 3).Press(Key.V).Frames(2);
        Assert.True(play.Picture("throw_in_mid_blow").Shows("This blow can't be broken off"));
        Assert.Equal(dice, player.Equip.StackAmount(Die));
        // With F released the last blow runs out, and only then does V have to use up a die.
        play.Up(Key.F).Until(() => player.Actions.Peek() is not WeaponAttackAction, 3).Press(Key.V).Until(() => player.Equip.StackAmount(Die) < dice, 3);
    }

    [Fact]
    public void AChargedButtonIsDarkWhileItsMurvelCannotAct()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var pet = play.References.PetsPresets.Values.Select(preset => play.Player.Pets.Pets.AddPetFromTutorialInitial(preset, null))
            .First(static pet => pet.MurvelAbility?.Description is HealMurvelAbilityDescription);
        BringOut(play, pet);
        pet.MurvelAbility!.AddEnergy(pet.MurvelAbility.MaxEnergy);
        play.Frames(2);
        var face = play.All<PetAbilityButtonController>()[0].Owner.Down<CanvasGroup>()[0];
        Assert.Equal(1, face.Alpha);

        // Afflict takes the controller of the body, not the pet's model, so it is looked up first.
        Assert.True(play.Battle.TryGetCharacterController(pet.CharacterModel, out var body));
        Characters.Bodies.Afflict(body, "stun", 1);
        play.Frames(2).Picture("charged_but_stunned");
        Assert.InRange(face.Alpha, 0, 0.6f);
        // Outlasts the stun, which was given a length of 1, so the button must be fully bright
        // again without a new charge.
        play.Pass(1.5);
        Assert.Equal(1, face.Alpha);
    }

    /// <summary>
    /// Makes the pet the only one in the pocket, then the current one, then spawns it. The pocket
    /// is copied before it is emptied, because removing from a collection while walking it is not
    /// allowed.
    /// </summary>
    private static void BringOut(PlaySession play, PetModel pet)
    {
        var pets = play.Player.Pets;
        pets.PetPocket.Pocket.ToList().ForEach(pets.PetPocket.TryRemoveFromPocket);
        pets.PetPocket.TrySetInPocketAndCurrentPet(pet);
        pets.Pets.SpawnPet(pet);
    }
}
