using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>A use target that takes a carried box, or gives one out.</summary>
public interface IDragboxSlotHandler
{
    string PickupAnimationProfile { get; }

    string DropAnimationProfile { get; }

    bool CanHandle(DragboxObjectModel box);

    void Put(DragboxObjectModel box);

    DragboxObjectModel? Pickup();
}
