/*
 * Lets the player move one safe between their hands and the wagon at home. The wagon's model keeps
 * only the id of the safe, so Put trades the carried box for its id, and Pickup creates a new box
 * from that id beside the player's character.
 */
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>The wagon's place at home. An empty wagon takes one safe.</summary>
public sealed class WagonBuildingController : ContainerBuildingController, IDragboxSlotHandler
{
    [Authored] private SceneObject _wagon;

    public override string ControllerTag => "wagon";

    public string PickupAnimationProfile => Wagon.Description.PickupDragboxAnimationProfile;

    public string DropAnimationProfile => Wagon.Description.DropDragboxAnimationProfile;

    private WagonModel Wagon => World.Player.Wagon;

    public override bool CheckUse() => base.CheckUse() && (Wagon.IsAtHome || !BattleController.IsHome);

    /// <summary>
    /// Loot that is null doesn't equal true, so without it the safe is refused, just as with a
    /// loaded wagon.
    /// </summary>
    public bool CanHandle(DragboxObjectModel box) => !Wagon.HasSafe && Loot?.IsEmpty() == true;

    public void Put(DragboxObjectModel box)
    {
        Wagon.SafeId = box.Description.Id;
        Location.DragboxObjects.RemoveDragboxObject(box);
    }

    public DragboxObjectModel? Pickup()
    {
        if (Wagon.SafeId is not { Length: > 0 } id)
            return null;
        var player = World.Player.Character;
        // The local id outlives this reset and still serves the lookup below.
        Wagon.SafeId = null;
        return Location.DragboxObjects.CreateDragboxObject(World.References.DragboxObjects[id], player.Position, player.Rotation);
    }

    protected override void OnInitView() => _wagon.SetActive(Wagon.IsAtHome);
}
