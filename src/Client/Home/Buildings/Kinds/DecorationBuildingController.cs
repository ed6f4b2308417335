namespace Murvel.Client.Home;

/// <summary>
/// A building without a view of its own. It is there to be seen, and opens the window that has the id of its type, if there is one.
/// </summary>
public class DecorationBuildingController : BuildingController
{
    public override string ControllerTag => "decoration";

    protected override bool IsOnlyRepaired => !Manager.DialogsManager.Exists(BuildingDescriptionView.Type);
}
