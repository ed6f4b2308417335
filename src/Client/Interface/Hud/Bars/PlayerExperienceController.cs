/*
 * Shows the player's level against the level the story allows, with the experience bar and a lock
 * panel. Changes of level, progression and story all end in UpdateView, which redraws everything
 * from the current models. Just the progression event animates the bar. The optional experience
 * view is initialised and disposed here, along with this controller.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The player's level and experience, and a lock when the story holds the level back.</summary>
public sealed class PlayerExperienceController : HudPart
{
    [Authored] private Text? _levelTextLabel;
    [Authored] private Text _levelLabel;
    [Authored] private Text _levelCapacityLabel;
    [Authored] private Text _delimiterLabel;
    [Authored] private SceneObject _lockPanel;
    [Authored] private Image _lockIcon;
    [Authored] private Image _lockIconBackgroundOuter;
    [Authored] private Image _lockIconBackgroundInner;
    [Authored] private ExperienceView? _view;
    [Authored] private UiAnimator? _levelUpAnimator;
    [Authored] private TooltipProviderController _lockPanelTooltipProvider;
    [Authored] private Color _defaultColor;
    [Authored] private Color _capacityReachedColor;
    [Authored] private Color _maxLevelReachedColor;
    [Authored] private Color _lockIconCapacityReachedColor;
    [Authored] private Color _lockIconBackgroundMaxLevelReachedColor;

    private BattlepassModel Story => World.BattlepassSystem.BattlepassStory.BattlepassModel;

    protected override void OnInit()
    {
        Listen(Hero, nameof(CharacterModel.OnLevelChanged), OnLevelChanged);
        Listen(Player, nameof(Player.OnLevelProgressionChanged), () => UpdateView(animate: true));
        Listen(Story, nameof(BattlepassModel.OnChanged), () => UpdateView(animate: false));
        // Comes before any animated update, because the view reads its own Player to find the
        // speed.
        _view?.Init(Manager);
        _lockPanelTooltipProvider.Setup(new PlayerLevelTooltipModel());
        UpdateView(animate: false);
    }

    protected override void OnDispose() => _view?.Dispose();

    private void OnLevelChanged(int oldLevel, int newLevel)
    {
        // Progress may start anew with the level, so the bar is set: from 0.9 to 0.1 it would
        // otherwise run backwards.
        UpdateView(animate: false);
        // The sound below doesn't depend on this; it plays while the bar is hidden too.
        if (Owner.ActiveInTree)
            _levelUpAnimator?.SetTrigger("level_up");
        Manager.SoundManager.PlaySound(UiSounds.LevelUp);
    }

    private void UpdateView(bool animate)
    {
        // With a story level of 10 and a highest defined level of 30, a player at 10 is capped but
        // not at the maximum; at 30 both hold.
        var (isCapped, isMax) = (Player.Level >= Story.Level, Player.Level >= Story.Levels.MaxDefinedLevel.Level);
        _levelLabel.ShowNumber(Player.Level);
        _levelCapacityLabel.ShowNumber(Story.Level);
        _delimiterLabel.Owner.SetActive(!isMax);
        _levelCapacityLabel.Owner.SetActive(!isMax);
        _view?.UpdateView(Player.CurrentLevelProgression, animate);

        // The maximum is tested first, since a player there can be capped as well and would get
        // the wrong colour.
        var color = isMax ? _maxLevelReachedColor : isCapped ? _capacityReachedColor : _defaultColor;
        _levelLabel.Color = _levelCapacityLabel.Color = _delimiterLabel.Color = color;
        _levelTextLabel?.Color = color;
        _lockPanel.SetActive(isCapped);
        _lockIconBackgroundOuter.Enabled = !isMax;
        _lockIcon.Color = isMax ? _maxLevelReachedColor : _lockIconCapacityReachedColor;
        _lockIconBackgroundInner.Color = isMax ? _lockIconBackgroundMaxLevelReachedColor : _capacityReachedColor;
    }
}
