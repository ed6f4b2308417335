/*
 * One place in the showcase, which is filled, free or locked. Init stores the manager for the
 * tooltip and hooks the button; after that SetModel or SetLocked puts the cell into its state. The
 * active state of the inactive object doubles as the record that the cell is locked.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

public sealed class AchievementSharedCell : ControllerBase, ITooltipInfoProvider
{
    [Authored] private Button _button;
    [Authored] private AchievementIconController _icon;
    [Authored] private SceneObject _inactive;
    [Authored] private Text _lockLevel;

    private GameManager _manager = null!;
    private Achievement? _achievement;

    public void Init(GameManager manager, Action<string> onSelected)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), () =>
        {
            // Read at the click, so a refilled cell reports its present achievement and an empty
            // one does nothing.
            if (_achievement is not null)
                onSelected(_achievement.Description.Id);
        });
    }

    /// <summary>None for a free place.</summary>
    public void SetModel(Achievement? achievement)
    {
        _achievement = achievement;
        _inactive.SetActive(false);
        _icon.Owner.SetActive(achievement is not null);
        if (achievement is not null)
            _icon.SetIcon(achievement.GetCurrentStage().Icon, isLocked: false);
    }

    /// <param name="level">Of the building that opens it, if any does.</param>
    public void SetLocked(int? level)
    {
        // Must come first: SetModel switches the inactive object off again.
        SetModel(null);
        _inactive.SetActive(true);
        _lockLevel.SetLocalizedText(level is null ? "" : "ui_workbench_lvl".ToLocalized(level));
    }

    /// <summary>
    /// Only a locked place explains itself; a filled or free one has no tooltip.
    /// </summary>
    public ITooltipModel? GetTooltipModel() => _inactive.ActiveSelf
        ? TooltipModel.BuildFromTermText(
            "ui_achievements_show_info_tooltip_name", "ui_achievements_show_info_tooltip_description", _manager.RunningWorld)
        : null;
}
