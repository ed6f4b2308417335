using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;

namespace Murvel.Worlds;

public sealed partial class TestWorld
{
    public PetWorkersModel Workers => Player.Pets.PetWorkers;

    public MasterMindV2LocationIntegrationObject Planner => Home.MasterMind ?? throw new InvalidOperationException("The home has no planner");

    /// <summary>Gives the player a pet and puts it to work, ready for the planner. It gets a new house if its element has no free bed.</summary>
    /// <param name="kind">Such as "lizard_1".</param>
    public PetModel Employ(string kind, WorkbenchBuildingModel workbench)
    {
        var pet = GivePet(kind);
        if (!Workers.HasFreeHomeSlotForElement(pet.AvatarDescription.Element))
            Place($"mur_building_house_{pet.AvatarDescription.Element?.Id}_1");
        Workers.SetWorkerBoundWorkbench(pet, workbench);
        pet.Worker.SetEnabledForMasterMind(true);
        return pet;
    }

    /// <summary>Runs the planner as the home's scene does.</summary>
    public void Plan()
    {
        Planner.CalculateDecisionMaking(0, interruptMagnetic: false);
        Planner.DispatchAdvices();
    }
}
