/*
 * Shows which element a codex pet's own element is effective against, with a tooltip if there is
 * one to fill.
 */
namespace Murvel.Client.Ui.Status.Components;

/// <summary>The element against which a species is strong.</summary>
public sealed class ElementEffectivenessWidgetComponent(SceneObject panel, Image icon, TooltipProviderController? tooltipInfo)
    : StatusWidgetComponent
{
    public override void OnSetCodexPet(PetCodexRecordDescription codexPet)
    {
        var target = codexPet.PetSkin.AvatarDescription.Element?.EffectiveVs;
        // Without an element, or without an EffectiveVs, the panel is hidden and nothing else is
        // touched.
        panel.SetActive(target is not null);
        if (target is null)
            return;

        icon.SetSprite(target.IconRhombus);
        tooltipInfo?.Setup(TooltipModel.BuildFromTermText(target.Name, target.View.TooltipDescription, World));
    }
}
