/*
 * Shows or hides the badge for the rating that the base class works out from a pet or a range of
 * stats.
 */
using Murvel.Model.Interface;
using Murvel.Model.Pets;

namespace Murvel.Client.Interface;

/// <summary>The rating as a badge with a tooltip.</summary>
public sealed class PetRatingStatusWidgetComponent(PetRatingController controller, TooltipProviderController? tooltipProvider)
    : PetRatingWidgetComponent
{
    protected override void Show(PetRatingDescription? rating)
    {
        controller.SetActiveState(rating is not null);
        // A hidden badge keeps its last icon, width and tooltip.
        if (rating is null)
            return;
        controller.SetIcon(rating.Icon);
        controller.SetWidth(rating.Width);
        tooltipProvider?.Setup(TooltipModel.BuildFromTermText("ui_tooltip_mur_rating", "ui_tooltip_tooltip_mur_rating", World));
    }
}
