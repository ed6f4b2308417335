/*
 * Plays the game's scenes and checks how workers, guards and a satellite appear in the place
 * itself rather than in windows. Each test builds its own PlaySession, changes a model or the
 * equipment, lets play time pass where the scene needs it, and then asks the battle or the scene
 * who is active and where. Travelling puts another battle behind play.Battle, so it matters
 * whether a test reads it anew or keeps what it held before.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Pets;

public sealed class PetSceneTests
{
    [Fact]
    public void WorkersAreAtHomeOnlyVanishWhileWoundedAndChangeTreesWithTheirJob()
    {
        using var play = PlaySession.InMidGame().Pass(1);
        var (pets, battle) = (play.Player.Pets, play.Battle);
        Assert.All(pets.PetWorkers.WorkersList, pet => Assert.True(battle.CheckCharacterIsActiveInBattle(pet.CharacterModel)));
        Assert.Contains(pets.PetWorkers.WorkersList, pet => pet.Worker.CurrentWorkBuilding?.InstanceId == pet.WorkbenchInstanceId);

        var worker = pets.PetWorkers.WorkersList[0];
        var character = worker.CharacterModel;
        character.States.Wounded.Set(true);
        play.Until(() => !battle.CheckCharacterIsActiveInBattle(character), 1.5);
        character.States.Wounded.Set(false);
        play.Until(() => battle.CheckCharacterIsActiveInBattle(character) && worker.Worker.IsEnabledForMasterMind, 3);

        // The workbench is looked up while the worker still holds its id, because it is needed
        // again after the worker has been in the pocket.
        pets.PetWorkers.TryFindWorkbenchBuilding(worker.WorkbenchInstanceId, out var workbench);
        pets.PetPocket.TryRemoveFromPocket(pets.PetPocket.Pocket[0]);
        pets.PetPocket.TryAddNewToPocket(worker, 1);
        Assert.Equal(("mur_pet_battle_behavior", true), (battle.Characters[character].BehaviorTrees!.BehaviourId, worker.InPocket));
        pets.PetWorkers.SetWorkerBoundWorkbench(worker, workbench);
        play.Pass(2);
        Assert.Equal("mur_pet_worker_behavior", battle.Characters[character].BehaviorTrees!.BehaviourId);
        Assert.True(battle.CheckCharacterIsActiveInBattle(character) && !character.Immortal.IsImmortal);

        play.Travel("home_to_field");
        // play.Battle is read anew here, as battle still names the one at home.
        Assert.DoesNotContain(character, play.Battle.Characters.Keys);
    }

    [Fact]
    public void ACursedNexusLetsItsGuardsOutStageByStage()
    {
        using var play = PlaySession.InMidGame().Travel("forest_to_lake");
        play.Character.Immortal.SetImmortalBehavior(true);
        var nexus = play.Battle.LocationController.ControllersOfType<LocationResourceController>()
            .Select(view => view.ResourceModel).Single(resource => resource.Description.CursedNexus);
        var guards = play.Battle.Location.Characters.GetValues().Where(character => character.CursedNexusPooledEnemy).ToList();
        // Guards of every stage exist from the start and wait inactive: stages with 1, 2 and 3
        // containers would give 1 + 2 + 3 = 6 guards.
        Assert.Equal(play.References.CursedNexus.Stages.Values.Sum(static stage => stage.AvatarContainers.Count), guards.Count);
        Assert.DoesNotContain(guards, play.Battle.CheckCharacterIsActiveInBattle);

        play.PutAt(nexus.Position + new Vector3(4, 0, 0)).Pass(1);
        // An amount of 100 loses 100 * 3 / 10 = 30, which must let out exactly one guard.
        nexus.ApplyGathering(nexus.Amount * 3 / 10);
        var guard = Assert.Single(guards, play.Battle.CheckCharacterIsActiveInBattle);
        Assert.True(guard.Position.IsInRangeXZ(nexus.Position, 5));
        play.Character.Immortal.SetImmortalBehavior(false);
        play.Until(() => guard.States.Agro.Activated && !guard.Immortal.IsImmortal, 8).Picture("cursed-nexus");

        // Kept from before the journey, so that the check looks into the place that was left.
        var location = play.Battle.Location;
        play.Travel("lake_to_forest");
        Assert.DoesNotContain(location.Characters.GetValues(), character => character.CursedNexusPooledEnemy);
    }

    [Fact]
    public void ASatelliteFliesBesideThePlayerWhileItIsWorn()
    {
        using var play = PlaySession.AtHome(test => test.Wear("mur_armor_murvel_satellite_2_common")).InTheOpen().Pass(2);
        var satellite = Assert.Single(play.All<SatelliteController>());
        Assert.True(satellite.IsShowing && satellite.Transform.Position.IsInRangeXZ(play.Character.Position, 3));

        // No time passes before the check, so taking the satellite off has to hide it at once.
        play.Character.EquipCells.SatelliteCell!.Remove();
        Assert.False(satellite.IsShowing);
    }
}
