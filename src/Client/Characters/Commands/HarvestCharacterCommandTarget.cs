using Murvel.Client.Places;
using Murvel.Model.Places;

namespace Murvel.Client.Characters;

/// <summary>Gathers from a resource, once or for as long as it gives something and the character has the tool and the room.</summary>
public sealed class HarvestCharacterCommandTarget : UseEntryCharacterCommandTarget
{
    public bool OneHit { get; set; }

    public ResourceObjectModel? ResourceModel => (Target as LocationResourceController)?.ResourceModel;

    public override bool IsFinished(GameCharacterController owner) =>
        (OneHit && IsUsed) || ResourceModel is not { Amount: > 0 } resource || resource.CheckLivePoolDetached()
        || !resource.CheckWholeTool(owner.Model) || !resource.CheckInventoryRequirement(owner.Model);

    protected override void Use(GameCharacterController owner)
    {
        if (ResourceModel is { } resource)
            StartedAction = owner.Model.HarvestAction(owner.BattleController.Location, resource);
    }
}
