namespace Murvel.Client.Home;

/// <summary>A building that is there to be seen.</summary>
public class DecorationBuildingController : BuildingController
{
    public override string ControllerTag => "decoration";

    protected override bool IsOnlyRepaired => true;
}
