/*
 * Mirrors a DragboxObjectModel in the scene: SetModel subscribes UpdateState to the model and runs
 * it once, and each later change switches the icon, obstacle and collider, or ends in Remove once
 * the model is removed.
 */
using Murvel.Model.Places;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Shows something that a character can pick up, carry and put down.</summary>
public class LocationDragboxController : LocationDecorController, IUseTargetController
{
    [NotAuthored] public DragboxObjectModel? DragboxModel { get; private set; }

    public string ControllerTag => "dragbox";

    public EntryPointContainer? EntryPointContainer => Container.EntryPointContainer;

    public string PickupAnimationProfile => DragboxModel?.Description.PickupDragboxAnimationProfile ?? "";

    public string DropAnimationProfile => DragboxModel?.Description.DropDragboxAnimationProfile ?? "";

    public bool CheckUse() => DragboxModel is { IsTaken: false, IsRemoved: false };

    public void SetModel(DragboxObjectModel model)
    {
        // Lets go of an earlier model first, or its changes would still drive this view.
        DragboxModel?.Changed -= UpdateState;
        DragboxModel = model;
        model.Changed += UpdateState;
        UpdateState();
    }

    public void Remove()
    {
        Dispose();
        Owner.Destroy();
    }

    public override void Dispose()
    {
        DragboxModel?.Changed -= UpdateState;
        base.Dispose();
    }

    protected virtual void UpdateState()
    {
        // Carried, it neither shows on the map nor blocks the way. A missing model counts as not
        // standing.
        var stands = DragboxModel is { IsTaken: false };
        Container.MiniMapIconLive?.SetActive(stands);
        if (Container is LocationDragboxContainer box)
        {
            box.Obstacle.Enabled = stands;
            box.DragCollider?.Enabled = stands;
        }
        if (DragboxModel is { IsRemoved: true })
            Remove();
    }
}
