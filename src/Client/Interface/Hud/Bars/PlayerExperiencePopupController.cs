using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The number that rises from the experience bar.</summary>
public sealed class ExperiencePopupView : ControllerBase
{
    [Authored] private Text _expLabel;
    [Authored] private UiAnimator _expAnimator;
    [Authored] private Color _expColor;
    [Authored] private Color _expColorBoost;

    public void Show(Player player, int diff)
    {
        if (diff <= 0)
            return;
        _expLabel.ShowNumber(diff, "+");
        _expLabel.Color = player.Vips.Global.IsActive ? _expColorBoost : _expColor;
        _expAnimator.Speed = ExperienceView.GetAnimationSpeed(player);
        _expAnimator.SetTrigger("gain");
    }
}

/// <summary>Shows each gain of experience, as far as the player keeps it, and says now and then what to do when none is kept.</summary>
public sealed class PlayerExperiencePopupController : HudPart
{
    /// <summary>Seconds between two warnings, and the loss that is worth one.</summary>
    private const double WarningPeriod = 45;
    private const int WorthWarning = 10;

    [Authored] private ExperiencePopupView _view;

    private int _lost;
    private double _nextWarning;

    private BattlepassModel Story => World.BattlepassSystem.BattlepassStory.BattlepassModel;

    /// <summary>The first page is finished within minutes, and nobody needs to hurry with it.</summary>
    private bool HasPageToFinish => Story.Level > 1 && Story.Level < Story.Levels.MaxDefinedLevel.Level;

    protected override void OnInit() => Listen(Player, nameof(Player.OnExpCounted), (int kept, int lost) =>
    {
        _view.Show(Player, kept);
        _lost = lost > 0 ? _lost + lost : 0;
        if (_lost < WorthWarning || Now < _nextWarning || !HasPageToFinish)
            return;
        var key = Manager.GamepadManager.Keys.LabelOf(ButtonName.Up, Manager.GamepadManager.GamepadType);
        var term = Story.GetNotifyCount() > 0 ? "ui_hud_level_waits_claim" : "ui_hud_level_waits";
        Manager.BattleController?.BattleUiController.ShowHudNotify(term.ToLocalized(key), BattleUiNotifyHudType.Warning);
        (_lost, _nextWarning) = (0, Now + WarningPeriod);
    });
}
