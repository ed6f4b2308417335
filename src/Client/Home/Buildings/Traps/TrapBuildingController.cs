/*
 * Starts the trap's authored damage controller when the building is attached and disposes it along
 * with the building. The model has to be a TrapBuildingModel, or the cast throws.
 */
using Murvel.Model.Home;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A building that hurts the enemies who walk into it.</summary>
public sealed class TrapBuildingController : BuildingController
{
    [Authored] private AbstractTrapDamageController _trapDamageController;

    public override string ControllerTag => "repair";

    protected override bool IsOnlyRepaired => true;

    protected override void OnAttach() => _trapDamageController.Init(this, (TrapBuildingModel)Building);

    protected override void OnDispose() => _trapDamageController.Dispose();
}
