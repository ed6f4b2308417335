/*
 * Shows a target mark at a construction site while it is the player's use target.
 * ProcessUseContact compares the current target with _isMarked and calls Show or Hide when the two
 * differ, so repeated contacts do not restart the mark. OnAttach must have prepared the target
 * controller first.
 */
using Murvel.Client.Places;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>The scaffold between two tiers.</summary>
public sealed class ConstructionBuildingController : BuildingController, IUseTargetDetectionUpdatable
{
    /// <summary>Marks the site while it is what the player would use.</summary>
    [Authored] private TargetController? _useTargetController;

    private bool _isMarked;

    public override string ControllerTag => "construction";

    public bool ProcessUseContact(bool start, bool detach)
    {
        // Before attaching, or without a target controller, the contact is refused and _isMarked
        // stays as it was.
        if (!IsAttached || _useTargetController is null)
            return false;
        // A detach counts as no longer being the target, even if target detection still names this
        // site.
        var isTarget = !detach && BattleController.PlayerController.TargetDetection.UseTarget == this;
        if (isTarget == _isMarked)
            return !detach;

        _isMarked = isTarget;
        if (isTarget)
            _useTargetController.Show(Transform, Container.EntryPointContainer.SelectionDecalRadius, regularSorting: false);
        else
            _useTargetController.Hide();
        return !detach;
    }

    protected override void OnAttach() => _useTargetController?.Init(Manager, rotationSyncEnabled: false);

    protected override void OnDispose()
    {
        _useTargetController?.Dispose();
        _isMarked = false;
    }
}
