/*
 * Shows one kind of work in a tooltip row: the worker's portrait, the icon of the work, its level
 * and its speed as a percentage. The portrait is optional, but the property must carry a work
 * task.
 */
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A row that tells how well a kind of work is done, with the portrait of who does it.</summary>
public sealed class WorkTaskTooltipPropertyController : TooltipPropertyController
{
    [Authored] private Image _petIcon;
    [Authored] private Image _workTaskIcon;
    [Authored] private Text _workTaskLevel;
    [Authored] private Text _workTaskDescription;

    public override string PropertyType => WorkTaskTooltipProperty.RowType;

    public override void Setup(ITooltipProperty property)
    {
        // A var pattern also matches null, so a missing pet passes, while a missing WorkTask ends
        // here with the view unchanged.
        if (property is not WorkTaskTooltipProperty { WorkTask.View: var task, WorkTaskLevel: var level, Pet: var pet })
            return;

        _petIcon.ShowSprite(pet?.SkinDescription.GetIcon(pet.CharacterModel.Customization is { IsShiny: true } or { IsPremium: true }));
        _workTaskIcon.ShowSprite(task.Icon);
        // Level 0 is shown as 1.
        _workTaskLevel.SetLocalizedText("ui_tooltip_work_level_name".ToLocalized(Math.Max(1, level.Level)));
        // A coefficient of 1.25 reads 125%; the cast drops fractions, so 0.999 reads 99%.
        _workTaskDescription.SetLocalizedText($"{task.TooltipHeader.ToLocalized()} <b>{(int)(level.WorkSpeedCoef * 100)}%</b>");
    }
}
