using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Core;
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

/// <summary>Shows each gain of experience, as far as the player keeps it, and says now and then how much is being lost.</summary>
public sealed class PlayerExperiencePopupController : HudPart
{
    /// <summary>Seconds between two warnings, and the loss that is worth one.</summary>
    private const double WarningPeriod = 45;
    private const int WorthWarning = 10;

    [Authored] private ExperiencePopupView _view;

    private int _lost;
    private double _nextWarning;

    /// <summary>The first page is finished within minutes, and nobody needs to hurry with it.</summary>
    private bool HasPageToFinish =>
        World.BattlepassSystem.BattlepassStory.BattlepassModel is var story && story.Level > 1 && story.Level < story.Levels.MaxDefinedLevel.Level;

    protected override void OnInit() => Listen(Player, nameof(Player.OnExpCounted), (int kept, int lost) =>
    {
        _view.Show(Player, kept);
        _lost = lost > 0 ? _lost + lost : 0;
        if (_lost < WorthWarning || Now < _nextWarning || !HasPageToFinish)
            return;
        Manager.BattleController?.BattleUiController.ShowHudNotify("ui_hud_experience_lost".ToLocalized(_lost), BattleUiNotifyHudType.Warning);
        (_lost, _nextWarning) = (0, Now + WarningPeriod);
    });
}
