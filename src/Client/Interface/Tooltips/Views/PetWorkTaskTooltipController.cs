/*
 * Fills the shared card with a pet's work task: the icon, then name and level, then the speed
 * coefficient as a whole percentage, so 1.25 shows as 125.
 */
using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>How well a pet does a kind of work.</summary>
public sealed class PetWorkTaskTooltipController : CardTooltipView<PetWorkTaskTooltipModel>
{
    protected override void Build(PetWorkTaskTooltipModel model) => ShowCard(
        model.WorkTask.View.Icon,
        $"{model.WorkTask.View.TooltipHeader.ToLocalized()} {"ui_tooltip_work_level_name".ToLocalized(model.WorkTaskLevel.Level)}",
        "mur_murvel_efficiency".ToLocalized((int)(model.WorkTaskLevel.WorkSpeedCoef * 100)));
}
