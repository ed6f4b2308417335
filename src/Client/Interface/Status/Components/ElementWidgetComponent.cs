/*
 * Draws an element from an avatar or a codex entry, both through SetElement. The two differ in the
 * background: codex entries use CodexMasteryQuestColor, others BgColor. Each of the views is
 * optional.
 */
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>An element's icon, name and colour.</summary>
public sealed class ElementWidgetComponent(
    Image? icon, Text? label, Image? background, bool useRhombusIcon, TooltipProviderController? tooltipInfo) : StatusWidgetComponent
{
    public override void OnSetAvatarOrNull(AvatarDescription? avatar) => SetElement(avatar?.Element, useCodexColors: false);

    public override void OnSetCodexPet(PetCodexRecordDescription codexPet) =>
        SetElement(codexPet.PetSkin.AvatarDescription.Element, useCodexColors: true);

    private void SetElement(ElementDescription? element, bool useCodexColors)
    {
        // Comes before the null check so that the icon is told of a missing element too; the steps
        // after it need a real one.
        icon?.ShowSprite(useRhombusIcon ? element?.IconRhombus : element?.Icon);
        if (element is null)
            return;

        label?.SetTerm(element.Name);
        background?.SetColorWithSaveAlpha((useCodexColors ? element.CodexMasteryQuestColor : element.BgColor).AsColor());
        tooltipInfo?.Setup(TooltipModel.BuildFromTermText(element.Name, element.View.TooltipDescription, World));
    }
}
