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

/// <summary>Shows each gain of experience, as far as the player keeps it, and says once a page what to do when none is kept.</summary>
public sealed class PlayerExperiencePopupController : HudPart
{
    [Authored] private ExperiencePopupView _view;

    private int _toldPage;

    private BattlepassModel Story => World.BattlepassSystem.BattlepassStory.BattlepassModel;

    /// <summary>The story fills the first chapter's pages by itself, and nobody needs to hurry with them.</summary>
    private bool HasPageToFinish => !Player.IsInFirstChapter && Story.Level < Story.Levels.MaxDefinedLevel.Level;

    protected override void OnInit() => Listen(Player, nameof(Player.OnExpCounted), (int kept, int lost) =>
    {
        _view.Show(Player, kept);
        // What is done on the page is claimed by itself in a quiet moment, and that may be all it lacks.
        if (lost == 0 || Story.Level == _toldPage || !HasPageToFinish || Story.GetNotifyCount() > 0)
            return;
        _toldPage = Story.Level;
        var key = Manager.GamepadManager.Keys.LabelOf(ButtonName.Up, Manager.GamepadManager.GamepadType);
        Manager.BattleController?.BattleUiController.ShowHudNotify("ui_hud_level_waits".ToLocalized(key), BattleUiNotifyHudType.Warning);
    });
}
