/*
 * Follows a codex entry's element to the one it is effective against, then shows that one's icon
 * and tooltip.
 */
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The element against which a species is strong.</summary>
public sealed class ElementEffectivenessWidgetComponent(SceneObject panel, Image icon, TooltipProviderController? tooltipInfo)
    : StatusWidgetComponent
{
    public override void OnSetCodexPet(PetCodexRecordDescription codexPet)
    {
        var target = codexPet.PetSkin.AvatarDescription.Element?.EffectiveVs;
        // Set before the return, so that a species without an element, or with one that has no
        // such target, hides the panel.
        panel.SetActive(target is not null);
        if (target is null)
            return;

        icon.SetSprite(target.IconRhombus);
        tooltipInfo?.Setup(TooltipModel.BuildFromTermText(target.Name, target.View.TooltipDescription, World));
    }
}
