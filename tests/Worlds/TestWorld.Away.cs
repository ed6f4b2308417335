using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Worlds;

/// <content>What the client does with the time away when it switches scenes.</content>
public sealed partial class TestWorld
{
    public AfkSimulation Away => Player.Afk.Simulation;

    /// <summary>Runs the away simulation, if the player is at home and has been away for long enough. Its state stays.</summary>
    /// <param name="maxSteps">After so many the game is taken to have been killed: the run is left as it is.</param>
    /// <returns>The number of steps.</returns>
    public int SimulateAway(int maxSteps = int.MaxValue)
    {
        Away.SimulationPeriod.SetNexusSimulationPeriod(World.NexusTree.AfkSimulationPeriod);
        Away.SimulationPeriod.SetVipSimulationPeriod(Player.Vips.Bonuses.GetAfkSimulationPeriod());
        Away.UpdateOfflineState(Player.Pets, World.GlobalMapMovement);
        if (!Away.HasSimulationState)
            return 0;

        Away.PrepareSimulation();
        var home = Home;
        int steps = 1;
        for (; Away.EvaluateSimulationStep(home); steps++)
        {
            if (steps == maxSteps)
                return steps;
        }

        Away.ApplyPostSimulation();
        return steps;
    }

    /// <summary>A home late in the story: 15 fed workers at 30 workbenches, of which the refineries repeat their recipes.</summary>
    public void PopulateBusyHome()
    {
        (string Building, string Pet)[] jobs =
        [
            ("idle_wood_3", "lizard_1"), ("idle_stone_3", "licker_1"), ("idle_fiber_3", "snake_1"), ("idle_scrap_3", "lynx_1"),
            ("idle_berry_3", "salamander_1"), ("idle_hardwood_3", "stone_1"), ("idle_abrasive_3", "rabbit_2"), ("idle_wax_3", "dog_1"),
            ("idle_iron_3", "owlbear_1"), ("production_woodworkbench_1", "cat_1"), ("production_stoneworkbench_1", "jelly_1"),
            ("production_clothworkbench_1", "cloud_fawn_1"), ("production_furnace_1", "deer_1"), ("production_furnace_2", "owl_1"),
            ("production_clothworkbench_2", "fish_1"),
        ];
        SetStoryLevel(80);
        var nexus = Home.Buildings.Get<NexusBuildingModel>().Single();
        Home.BuilderWriter.ReplaceBuilding(nexus, nexus.Description.UpgradeList[^1]);
        foreach (string element in References.Buildings.Values.OfType<MurvelHouseBuildingDescription>().Select(house => house.Element.Id)
            .Distinct())
            Place($"mur_building_house_{element}_5");
        foreach (string store in (string[])["wood_3", "wood_3", "stone_3", "stone_3", "cloth_3", "cloth_3", "scrap_3", "scrap_3", "food_4"])
            Place("mur_building_storage_" + store);
        Place("mur_building_workshop_feeder_4");
        Pets.AddPetFood(1_000_000);

        foreach ((string building, string pet) in jobs)
        {
            Place("mur_building_" + building);
            var workbench = Employ(pet, "mur_building_" + building);
            if (!workbench.Description.IdleBehaviour)
                Repeat(workbench);
        }
    }

    /// <summary>Three more workers: at a generator, at a mill that it powers, and at the mill's raw material.</summary>
    public void PopulatePoweredMill()
    {
        Place("mur_building_house_electro_5");
        Place("mur_building_storage_scrap_3");
        Employ("licker_2", "mur_building_idle_rod_4");
        Employ("lampbug_1", "mur_building_functional_generator_4", new(40, 40));
        Repeat(Employ("licker_2", "mur_building_production_rod_4", new(42, 40)));
    }

    /// <summary>Places a workbench and binds a new pet to it. There has to be a free bed for the pet.</summary>
    public BaseWorkbench Employ(string petKind, string buildingId, BuilderGridPosition? at = null)
    {
        var building = Place<WorkbenchBuildingModel>(buildingId, at);
        Player.Pets.PetWorkers.SetWorkerBoundWorkbench(GivePet(petKind), building);
        return building.Workbench;
    }

    /// <summary>Lets a workbench repeat its first recipe, starting with a unit for nothing.</summary>
    public static void Repeat(BaseWorkbench workbench)
    {
        var regular = (RegularWorkbench)workbench;
        regular.AddToCraftQueueAfterPay(workbench.Description.RecipeIds[0], 0);
        regular.SetAutoRepeat(true);
    }
}
