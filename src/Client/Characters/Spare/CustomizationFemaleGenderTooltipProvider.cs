/*
 * Builds the same tooltip at each request, and gives null while there is no game manager or no
 * world to build the text with.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;

namespace Murvel.Client.Characters;

/// <summary>Tells why a choice offers no women.</summary>
public sealed class CustomizationFemaleGenderTooltipProvider : ControllerBase, ITooltipInfoProvider
{
    public ITooltipModel? GetTooltipModel() => GameManager.Instance is { World: { } world }
        ? TooltipModel.BuildFromTermText("mur_ui_customization_female_unv_title", "mur_ui_customization_female_unv_text", world)
        : null;
}
