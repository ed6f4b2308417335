/*
 * Picks a tooltip group for the pet's activity and fills the badge's name, icon and tooltip from
 * it, or hides the badge if there is none.
 */
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The badge of a pet that is in the pocket or at work.</summary>
public sealed class PetActivityStatusWidgetComponent(
    SceneObject root, Image icon, Text? label, bool showInPocket, TooltipProviderController? tooltipInfo) : StatusWidgetComponent
{
    public override void OnPetActivityChanged(PetModel? pet)
    {
        // The pocket is tested first and wins over work. With showInPocket off, a pocketed pet can
        // still match as a worker.
        var id = pet switch
        {
            { InPocket: true } when showInPocket => "pocket_group",
            { IsWorker: true } => "worker_group",
            _ => null,
        };
        root.SetActive(id is not null);
        if (id is null)
            return;

        var group = World.References.TooltipProperties[id];
        label?.SetTerm(group.Name);
        icon.SetSprite(group.Sprite);
        tooltipInfo?.Setup(group.GetTooltipModel(World));
    }
}
