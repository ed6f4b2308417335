using Murvel.Client.Places;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>The scaffold between two tiers.</summary>
public sealed class ConstructionBuildingController : BuildingController, IUseTargetDetectionUpdatable
{
    /// <summary>Marks the site while the player is near.</summary>
    [Authored] private TargetController? _useTargetController;

    public override string ControllerTag => "construction";

    public bool ProcessUseContact(bool start, bool detach)
    {
        if (!IsAttached || _useTargetController is null)
            return false;
        if (detach)
            _useTargetController.Hide();
        else if (start)
            _useTargetController.Show(Transform, Container.EntryPointContainer.SelectionDecalRadius, regularSorting: false);
        return !detach;
    }

    protected override void OnAttach() => _useTargetController?.Init(Manager, rotationSyncEnabled: false);

    protected override void OnDispose() => _useTargetController?.Dispose();
}
