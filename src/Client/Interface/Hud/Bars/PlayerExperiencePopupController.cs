/*
 * Turns a gain of experience into a rising number. The controller listens to the player and passes
 * the difference of the two totals to the view, which sets text, colour and speed before it starts
 * the animation.
 */
using Murvel.Client.Core;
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
        // From 120 to 150 shows +30; an unchanged or lower total shows nothing.
        if (diff <= 0)
            return;
        _expLabel.ShowNumber(diff, "+");
        _expLabel.Color = player.Vips.Global.IsActive ? _expColorBoost : _expColor;
        // The same speed as the experience bar's, which keeps both in step in auto mode.
        _expAnimator.Speed = ExperienceView.GetAnimationSpeed(player);
        _expAnimator.SetTrigger("gain");
    }
}

/// <summary>Shows each gain of experience.</summary>
public sealed class PlayerExperiencePopupController : HudPart
{
    [Authored] private ExperiencePopupView _view;

    protected override void OnInit() =>
        Listen(Player, nameof(Player.OnExpGained), (int before, int after) => _view.Show(Player, after - before));
}
