using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Tells that the story sets the limit of the player's level, and leads there.</summary>
public sealed class PlayerLevelTooltipController : TooltipView<PlayerLevelTooltipModel>
{
    [Authored] private Button _storyBattlepassOpenButton;

    public override bool Interactable => true;

    private BattlepassModel Story => World.BattlepassSystem.BattlepassStory.BattlepassModel;

    /// <summary>While the story's level is a hidden one there is nothing to tell.</summary>
    public override void Show()
    {
        if (!Story.Levels.GetLevel(Story.Level).IsHidden)
            base.Show();
    }

    protected override void OnInit() => Listen(_storyBattlepassOpenButton, nameof(Button.Clicked), OpenStory);

    protected override void Build(PlayerLevelTooltipModel model) =>
        _storyBattlepassOpenButton.Owner.SetActive(!model.FromBattlePass && World.Player.Level < Story.Levels.MaxDefinedLevel.Level);

    private void OpenStory()
    {
        Manager.DialogsManager.ShowFullscreenDialog(new BattlepassDialogContext(Story.Description.Id));
        Manager.SoundManager.PlayClickSound();
    }
}
