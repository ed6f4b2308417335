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
    private const string Slip = "slip";

    [Fact]
    public void EveryAbilityCanBeCastAndLeavesThePlayerAsBefore()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var (pets, player, abilities) = (play.Player.Pets, play.Character, play.Battle.PetController.Abilities);
        var presets =
            play.References.PetsPresets.Keys.Select(id => pets.Pets.AddPetFromTutorialInitial(play.References.PetsPresets[id], null));
        var striking = presets.Where(static pet => pet is { HasMurvelAbility: true, MurvelAbility.Description.Id: not Slip });
        foreach (var pet in striking.DistinctBy(static pet => pet.MurvelAbility!.Description).ToList())
        {
            var (ability, id) = (pet.MurvelAbility!, pet.MurvelAbility!.Description.Id);
            BringOut(play, pet);
            var enemy = play.Spawn("mur_avatar_machine_crawler", 1.8f * (pet.CharacterModel.Position - player.Position));
            enemy.BehaviorTrees!.RemoveIntegration();
            player.Stats.Health.Set(10);
            Assert.False(abilities.TryCast(ability), id);

            ability.AddEnergy(ability.MaxEnergy);
            play.Frames(2).Press(Key.LeftControl);
            if (ability.Description is HealMurvelAbilityDescription)
                play.Until(() => player.Stats.Health.Amount > 25, 3, id);
            else if (ability.Description is ChargeAttackMurvelAbilityDescription)
                play.Until(() => enemy.Model.Stats.Health.Percent < 1, 3, id);
            else
            {
                play.Until(() => player.FormCombatStats is not null, 2, id).Pass(1).Picture(id);
                Assert.False(play.Battle.CheckCharacterIsActiveInBattle(pet.CharacterModel), id);

                // Tasks that ask for a murvel's blows count these.
                var counted = 0;
                play.World.WorldEventBus.OnPetDealDamage += (_, damage) => counted += damage;
                play.HoldUntil(Key.F, () => counted > 0);
                ability.DrainEnergy(ability.MaxEnergy);
                play.Until(() => !ability.IsBusy, 3, id);
            }

            play.Pass(1);
            Assert.True(player.FormCombatStats is null && play.Battle.CheckCharacterIsActiveInBattle(pet.CharacterModel), id);
            Assert.False(abilities.CanCast(ability), id);
            player.StatusEffects.ClearStatusEffects();
            play.Battle.Location.RemoveLocationObject(enemy.Model);
        }
    }

    /// <summary>With the attack key held it leads off marked ground, and where the player walks otherwise.</summary>
    [Fact]
    public void TheSlipIsAlwaysAtHandAndCarriesThePlayerOutOfHarmsWay()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var (player, abilities) = (play.Character, play.Battle.PetController.Abilities);
        BringOutWhoSlips(play);

        var start = player.Position;
        play.Pass(0.5).Down(Key.D).Press(Key.LeftShift).Pass(0.4).Up(Key.D);
        Assert.True(Vector3.Distance(start, player.Position) > 3);
        Assert.False(abilities.CanCast(abilities.Slip));
        // It needs no fight to be ready again, and nobody is told so.
        Assert.Empty(play.Press(Key.LeftShift).Frames(3).Hud.NotifyHud.ShownMessages);

        play.Spawn("mur_avatar_machine_tripod", new Vector3(2, 0, 0), level: 3);
        play.Down(Key.F).Until(() => abilities.IsOnMark && abilities.CanCast(abilities.Slip), 30).Press(Key.LeftShift).Pass(0.4);
        Assert.False(abilities.IsOnMark);

        // Off marked ground, others do so as well, and their own ability has its own key.
        BringOut(play, play.References.PetsPresets.Values.Select(preset => play.Player.Pets.Pets.AddPetFromTutorialInitial(preset, null))
            .First(static pet => pet.MurvelAbility?.Description is HealMurvelAbilityDescription));
        var heal = play.Player.Pets.Pets.SpawnedPet!.MurvelAbility!;
        play.Until(() => abilities.IsOnMark && abilities.CanCast(abilities.Slip), 30);
        heal.AddEnergy(heal.MaxEnergy);
        play.Frames(2).Press(Key.LeftControl);
        Assert.False(heal.IsReady());
        play.Press(Key.LeftShift).Pass(0.4);
        Assert.False(abilities.IsOnMark);
    }

    [Fact]
    public void AWoundedMurvelStillBlowsThePlayerOffABossesMark()
    {
        using var play = PlaySession.InMidGame().InTheOpen();
        var (abilities, button) = (play.Battle.PetController.Abilities, play.Hud.DodgeButton);
        BringOutWhoSlips(play);
        play.Player.Pets.Pets.SpawnedPet!.CharacterModel.Stats.Health.Kill();
        play.Until(() => play.Player.Pets.Pets.SpawnedPet is null, 9);

        play.Spawn("mur_avatar_boss_1", new Vector3(3, 0, 0), level: 1);
        play.Until(() => abilities.IsOnMark && abilities.CanCast(abilities.Slip), 30).Frames(2).Picture("slip_wounded");
        Assert.True(button.Owner.ActiveInTree);
        play.Press(Key.LeftShift).Pass(0.4);
        Assert.False(abilities.IsOnMark);
    }

    [Fact]
    public void WhoeverFacesATreeSlipsPastIt()
    {
        using var play = PlaySession.AtHome();
        BringOutWhoSlips(play);
        var tree = play.Resource("object_tree_1");
        play.StandAt(tree).Character.SetDirectionTo(tree.ResourceModel.Position);

        var start = play.Pass(0.5).Character.Position;
        Assert.True(Vector3.Distance(start, play.Press(Key.LeftShift).Pass(0.4).Character.Position) > 3);
    }

    [Fact]
    public void AMurvelThatIsFarBehindStrikesThePeacefulOneThatThePlayerHasAsTarget()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var pets = play.Player.Pets;
        var pet = play.References.PetsPresets.Values.Select(preset => pets.Pets.AddPetFromTutorialInitial(preset, null))
            .First(pet => pet.MurvelAbility?.Description is ChargeAttackMurvelAbilityDescription { CastSource: not "player" });
        BringOut(play, pet);
        var murvel = play.Spawn("mur_avatar_murvel_01_lizard_1", new Vector3(1.5f, 0, -1), level: 5);
        murvel.BehaviorTrees!.RemoveIntegration();
        pet.MurvelAbility!.AddEnergy(pet.MurvelAbility.MaxEnergy);
        Assert.Equal(murvel, play.Pass(0.5).Targets.EnemyTarget);

        pet.CharacterModel.SetPosition(play.Character.Position + new Vector3(-4, 0, 3));
        play.Press(Key.LeftControl).Until(() => murvel.Model.Stats.Health.Percent < 1, 3);
    }

    [Theory]
    [InlineData("dogodeer")]
    [InlineData("lynx")]
    [InlineData("snake")]
    [InlineData("winged_cat")]
    public void AStrikeMakesAnOpeningForThePlayerAndIsNoKill(string species)
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var avatar = play.References.Avatars.Values.First(avatar => avatar.Id.Contains($"_{species}_", StringComparison.Ordinal));
        var wild = play.Spawn(avatar.Id, new Vector3(-3, 0, 0), level: 4);
        var pet = play.Player.Pets.Pets.GenerateCaughtPetModel(wild.Model, null, "");
        play.Battle.Location.Characters.RemoveCharacterFromLocation(wild.Model);
        BringOut(play, pet);
        var enemy = play.Spawn("mur_avatar_machine_tripod", new Vector3(2, 0, 0), level: 4).Model;
        pet.MurvelAbility!.AddEnergy(pet.MurvelAbility.MaxEnergy);
        play.Frames(2).Press(Key.LeftControl).Until(() => enemy.Stats.Vulnerability.Amount > 0, 3);
        Assert.True(enemy.States.Stun.Activated);
        Assert.InRange(enemy.Stats.Health.Percent, 0.75, 0.97);
    }

    [Fact]
    public void AStrikeCutsNoOpeningShortNorStunsABoss()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var pet = play.References.PetsPresets.Values.Select(preset => play.Player.Pets.Pets.AddPetFromTutorialInitial(preset, null))
            .First(static pet => pet is { Level: 1, MurvelAbility.Description: ChargeAttackMurvelAbilityDescription });
        BringOut(play, pet);
        var boss = play.SpawnStill("mur_avatar_boss_1", new Vector3(2.5f, 0, 0)).Model;
        var opening = boss.StatusEffects.ApplyStatusEffect(
            new StatusEffectSettings { TypeDescription = play.References.StatusEffectTypes["off_guard"], Duration = 6, Modifier = 2 });
        pet.MurvelAbility!.AddEnergy(pet.MurvelAbility.MaxEnergy);

        play.Frames(2).Press(Key.LeftControl).Until(() => boss.Stats.Health.Percent < 1, 3);
        Assert.False(boss.States.Stun.Activated);
        Assert.Contains(opening, boss.StatusEffects.Effects);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void HoweverAFormEndsThePlayerHasItsOwnBodyAgain(bool isKilled)
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var (pets, body, looks) = (play.Player.Pets, play.Battle.PlayerCharacter, play.Character.Customization);
        looks.ApplyV2(Gender.Female, looks.SkinColor, looks.HairColor, [.. looks.Bodyparts]);
        var pet = play.References.PetsPresets.Values.Select(preset => pets.Pets.AddPetFromTutorialInitial(preset, null))
            .First(pet => pet.MurvelAbility?.Description is TransformMurvelAbilityDescription { ModelScale: > 1 });
        BringOut(play, pet);
        var (ability, own) = (pet.MurvelAbility!, body.ActiveSkeleton);
        var size = own.Transform.LocalScale;
        play.Spawn("mur_avatar_machine_crawler", 2 * Vector3.UnitX).BehaviorTrees!.RemoveIntegration();
        ability.AddEnergy(ability.MaxEnergy);
        play.Frames(2).Press(Key.LeftControl).Until(() => body.ActiveSkeleton != own && !ability.IsTransitioning, 3).Pass(1);

        play.Character.Equip.Add(play.NewStack("mur_tools_murdice_1", 1));
        Assert.NotSame(own, body.ActiveSkeleton);
        if (isKilled)
            play.Character.Stats.Health.Kill();
        else
            ability.DrainEnergy(ability.MaxEnergy);
        play.Until(() => !ability.IsBusy, 3);

        Assert.Same(own, body.ActiveSkeleton);
        Assert.Equal(size, own.Transform.LocalScale);
    }

    [Fact]
    public void InAMurvelsFormThePlayerCanStillDodge()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var abilities = play.Battle.PetController.Abilities;
        var pet = play.References.PetsPresets.Values.Select(preset => play.Player.Pets.Pets.AddPetFromTutorialInitial(preset, null))
            .First(static pet => pet.MurvelAbility?.Description is TransformMurvelAbilityDescription);
        BringOut(play, pet);
        pet.MurvelAbility!.AddEnergy(pet.MurvelAbility.MaxEnergy);
        play.Spawn("mur_avatar_machine_tripod", new Vector3(2, 0, 0), level: 3);
        play.Frames(2).Press(Key.LeftControl).Until(() => play.Character.FormCombatStats is not null, 3);

        // The ring that marks the murvel on the ground goes with it.
        var ring = play.Battle.CompanionMarker.Owner.Down<MeshRenderer>(inactive: true).Single().Owner;
        play.Pass(0.5).Until(() => ring.ActiveInTree || abilities.IsOnMark, 30);
        Assert.False(ring.ActiveInTree);

        play.Picture("form_dodge").Press(Key.LeftShift).Pass(0.4);

        Assert.False(abilities.IsOnMark);
        Assert.True(pet.MurvelAbility.IsBusy);
    }

    [Fact]
    public void WhatAFormDoesIsToldWhenTheFightIsOver()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var pet = play.References.PetsPresets.Values.Select(preset => play.Player.Pets.Pets.AddPetFromTutorialInitial(preset, null))
            .First(static pet => pet.MurvelAbility?.Description is TransformMurvelAbilityDescription);
        BringOut(play, pet);
        var enemy = play.Spawn("mur_avatar_machine_crawler", 2 * Vector3.UnitX);
        enemy.BehaviorTrees!.RemoveIntegration();
        var news = "ui_hud_ability_form".ToLocalized(pet.CharacterModel.LocalizedName);
        bool IsTold() => play.All<Text>().Any(text => text.Value == news);

        pet.MurvelAbility!.AddEnergy(pet.MurvelAbility.MaxEnergy);
        enemy.Model.States.Agro.Activate();
        play.Until(play.Player.IsCombatState).Press(Key.LeftControl).Until(() => pet.MurvelAbility.IsBusy, 3).Pass(1);
        Assert.False(IsTold());

        play.Battle.Location.RemoveLocationObject(enemy.Model);
        play.Until(IsTold, 5).Picture("form_told");
    }

    private static void BringOutWhoSlips(PlaySession play) =>
        BringOut(play, play.References.PetsPresets.Values.Select(preset => play.Player.Pets.Pets.AddPetFromTutorialInitial(preset, null))
            .First(static pet => pet.MurvelAbility?.Description.Id == Slip));

    private static void BringOut(PlaySession play, PetModel pet)
    {
        var pets = play.Player.Pets;
        pets.PetPocket.Pocket.ToList().ForEach(pets.PetPocket.TryRemoveFromPocket);
        pets.PetPocket.TrySetInPocketAndCurrentPet(pet);
        pets.Pets.SpawnPet(pet);
    }
}
