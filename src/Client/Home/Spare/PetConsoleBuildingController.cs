namespace Murvel.Client.Home;

/// <summary>A desk at which the player manages the pets.</summary>
public sealed class PetConsoleBuildingController : BuildingController
{
    public override string ControllerTag => "pet_console";
}
